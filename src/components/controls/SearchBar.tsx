import CircleX from 'lucide-react-native/icons/circle-x'
import Search from 'lucide-react-native/icons/search'
import {useRef, useState} from 'react'
import {StyleSheet, TextInput, type TextInputProps, View} from 'react-native'
import {Icon} from '@/components/controls/Icon'
import {Cerulean, GraphiteGrey} from '@/core/theme/colors'
import {ContentColumn, NoOutlineInWeb} from '@/core/theme/sizes'
import {FieldText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {Pressable} from './Pressable'

interface Props extends Pick<TextInputProps, 'placeholder' | 'onSubmitEditing' | 'blurOnSubmit'> {
  query?: string
  /** Called at every change, and with "" to clear the field. */
  setQuery: (query: string) => void
  backgroundColor?: string
}

export function SearchBar({
  placeholder,
  query = '',
  setQuery,
  backgroundColor = '#eeeeef',
  onSubmitEditing,
  blurOnSubmit,
}: Props) {
  const translate = useTranslate()
  const [isFocused, setFocused] = useState(false)
  const field = useRef<TextInput>(null)

  /** Whoever clears the search types the next one. */
  const clear = () => {
    setQuery('')
    field.current?.focus()
  }

  return (
    <View style={styles.column}>
      <View style={[styles.bar, {backgroundColor}, isFocused && styles.focused]}>
        <Icon of={Search} aria-hidden size={18} />
        <TextInput
          ref={field}
          role="searchbox"
          aria-label={placeholder}
          value={query}
          onChangeText={setQuery}
          onSubmitEditing={onSubmitEditing}
          blurOnSubmit={blurOnSubmit}
          placeholder={placeholder}
          placeholderTextColor={GraphiteGrey}
          returnKeyType="search"
          maxLength={100}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[styles.input, {backgroundColor}]}
        />
        {query !== '' && (
          <Pressable
            aria-label={translate('GENERIC_CLEAR_SEARCH')}
            hitSlop={10}
            onPress={clear}
            style={({pressed}) => [styles.clear, pressed && styles.pressed]}
          >
            <Icon of={CircleX} size={18} />
          </Pressable>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  column: {...ContentColumn, paddingHorizontal: 16},
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 36,
    marginTop: 8,
    paddingLeft: 10,
    borderRadius: 10,
    overflow: 'hidden',
  },
  focused: {boxShadow: `0 0 0 2px ${Cerulean}`},
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    padding: 0,
    paddingRight: 10,
    ...FieldText,
    color: GraphiteGrey,
    ...NoOutlineInWeb,
  },
  clear: {
    alignSelf: 'stretch',
    width: 38,
    marginLeft: -8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: {opacity: 0.7},
})
