import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useRef, useState} from 'react'
import {type StyleProp, StyleSheet, TextInput, View, type ViewStyle} from 'react-native'

import {DravonelBlack, PlaceholderGrey, Transparent} from '@/core/theme/colors'
import {NoOutlineInWeb} from '@/core/theme/sizes'
import {FieldText} from '@/core/theme/text'
import {afterPress} from './after-press'
import {FieldLabel} from './FieldLabel'
import {InputStyle} from './InputStyle'
import {Tag, tagGaps} from './Tag'
import {longestTag, useInlineTagInput} from './useInlineTagInput'

interface Props {
  initialTags?: string[]
  /** Whether an empty list that arrives later empties the field too. */
  takesEmptyList?: boolean
  onChange?: (tags: string[]) => void
  /** For an owner that also takes what is typed, but not added yet. */
  onTextChange?: (text: string) => void
  editable?: boolean
  /** What the tags are for, where a heading above says it. */
  label?: string
  style?: StyleProp<ViewStyle>
}

/** Tags, and after the last one a field for the next. */
export function InlineTagField({editable = true, label, style, ...list}: Props) {
  const {translate, theme, text, onChangeText, onSubmitText, tags, removeTag} =
    useInlineTagInput(list)
  const [isFocused, setFocused] = useState(false)

  // The browser's "back" leaves the page without leaving the field.
  const navigation = useContext(NavigationContext)
  const submitText = useRef(onSubmitText)
  submitText.current = onSubmitText
  useEffect(() => navigation?.addListener('beforeRemove', () => submitText.current()), [navigation])
  const placeholder = translate('GENERIC_ADD_TAGS')

  return (
    <View style={[styles.tags, style, isFocused && InputStyle.focused]}>
      {tags.map(tag => (
        <Tag
          key={tag}
          tag={tag}
          style={{backgroundColor: theme.LighterColor3}}
          onRemove={removeTag}
        />
      ))}
      <TextInput
        aria-label={label || placeholder}
        value={text}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmitText}
        blurOnSubmit={false}
        returnKeyType="done"
        // The blank after the last letter ends the tag.
        maxLength={longestTag + 1}
        editable={editable}
        placeholder={placeholder}
        placeholderTextColor={PlaceholderGrey}
        onFocus={() => setFocused(true)}
        onBlur={() => {
          setFocused(false)
          // Whoever goes on to the next field means the tag as it stands.
          afterPress(onSubmitText)
        }}
        style={styles.field}
      />
    </View>
  )
}

export const InlineTagInput = (props: Omit<Props, 'style'>) => (
  <View style={InputStyle.container}>
    <FieldLabel label={props.label} />
    <InlineTagField {...props} style={InputStyle.line} />
  </View>
)

const styles = StyleSheet.create({
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    ...tagGaps,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderBottomColor: Transparent,
  },
  field: {
    flexGrow: 1,
    flexBasis: 120,
    minWidth: 120,
    minHeight: 32,
    padding: 0,
    ...FieldText,
    color: DravonelBlack,
    ...NoOutlineInWeb,
  },
})
