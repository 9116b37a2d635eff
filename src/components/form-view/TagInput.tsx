/*
 * Puts a text field, an add button and a list of removable tags around useTagInput, which holds
 * the text and the tags. The return key and the button, which is there only while there is text,
 * both end in the hook's handleSubmitText. The tags it gives back are drawn below, and a press on
 * one goes to removeTag. As long as there are none, examples can stand in their place.
 */
import {type RefObject, useId, useState} from 'react'
import {StyleSheet, Text, TextInput, View} from 'react-native'
import {Pressable} from '@/components/controls/Pressable'
import {isNative} from '@/core/device/platform'
import {Cerulean, GraphiteGrey, PlaceholderGrey} from '@/core/theme/colors'
import {ButtonText, NoteText} from '@/core/theme/text'
import {FieldLabel} from './FieldLabel'
import {FieldNotes} from './FieldNotes'
import {fieldSemantics} from './field-semantics'
import {InputStyle} from './InputStyle'
import {Tag, tagGaps} from './Tag'
import {type TagInputOptions, useTagInput} from './useTagInput'

/**
 * What is not named here belongs to the hook, and is passed on to it untouched.
 */
interface Props extends TagInputOptions {
  label?: string
  noTopMargin?: boolean
  /**
   * Also names the field for screen readers if there is no label.
   */
  placeholder?: string
  /** Shown while there is no tag. */
  sampleTags?: string[]
  /**
   * Marks the line, shows in the notes below, and is tied to the field for screen readers.
   */
  error?: string
  /**
   * Gives the owner the field itself, for instance to focus it.
   */
  textInputRef?: RefObject<TextInput | null>
}

/** A field for tags of one or more words, which are listed below it. */
export function TagInput({
  label,
  noTopMargin,
  placeholder,
  sampleTags,
  error,
  textInputRef,
  ...options
}: Props) {
  // The handlers stay together in handle. The tags serve as React keys below, so the list must not
  // hold one twice; the hook sees to that for typed text, where " back" beside "back" adds
  // nothing.
  const {translate, text, tags, removeTag, ...handle} = useTagInput(options)
  // Ties the notes under the field to the field, and must reach both.
  const notesId = useId()
  const [isFocused, setFocused] = useState(false)

  return (
    <View style={[InputStyle.container, noTopMargin && styles.noTopMargin]}>
      <FieldLabel label={label} />
      <View
        style={[
          InputStyle.line,
          styles.row,
          isFocused && InputStyle.focused,
          !!error && InputStyle.wrong,
        ]}
      >
        <TextInput
          {...fieldSemantics({label: label || placeholder, error, notesId})}
          ref={textInputRef}
          value={text}
          onChangeText={handle.handleTextChange}
          onSubmitEditing={handle.handleSubmitText}
          blurOnSubmit={isNative}
          returnKeyType="done"
          maxLength={50}
          placeholder={placeholder}
          placeholderTextColor={PlaceholderGrey}
          onFocus={() => {
            // This state is for the line's highlight alone; the hook is told separately.
            setFocused(true)
            handle.handleInputFocus()
          }}
          onBlur={() => {
            // Both have to hear of the blur as well, or the line would stay highlighted and the
            // hook would take the field for focused.
            setFocused(false)
            handle.handleInputBlur()
          }}
          style={[InputStyle.text, styles.field]}
        />
        {!!text && (
          <Pressable style={styles.add} onPress={handle.handleSubmitText}>
            <Text style={styles.addText}>{translate('GENERIC_ADD')}</Text>
          </Pressable>
        )}
      </View>
      <FieldNotes id={notesId} error={error} />
      {tags.length > 0 && (
        <View style={styles.tags}>
          {tags.map(tag => (
            <Tag key={tag} tag={tag} onRemove={removeTag} />
          ))}
        </View>
      )}
      {!!sampleTags && tags.length === 0 && (
        <View style={styles.tags}>
          <Text style={styles.example}>{translate('GENERIC_FOR_EXAMPLE')} </Text>
          {sampleTags.map(tag => (
            <Tag key={tag} tag={tag} />
          ))}
        </View>
      )}
    </View>
  )
}

/**
 * The add button is at least 44 wide for fingers, with its word at the right, where the line ends.
 * The field takes the remaining width and can shrink below its natural one. Tags and examples
 * share one style, so that the rows keep the distance tagGaps works out.
 */
const styles = StyleSheet.create({
  noTopMargin: {marginTop: 0},
  row: {flexDirection: 'row', alignItems: 'stretch'},
  field: {flex: 1, minWidth: 0, padding: 0},
  add: {minWidth: 44, paddingLeft: 12, justifyContent: 'center', alignItems: 'flex-end'},
  addText: {...ButtonText, color: Cerulean},
  tags: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', ...tagGaps, marginTop: 12},
  example: {...NoteText, color: GraphiteGrey},
})
