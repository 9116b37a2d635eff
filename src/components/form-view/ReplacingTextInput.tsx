import type {MouseEvent, Ref} from 'react'
import {TextInput, type TextInputProps} from 'react-native'

import {isNative} from '@/core/device/platform'

/** The browser would put the cursor somewhere in the text after it has given the focus. */
const focusByPress = (event: MouseEvent<HTMLInputElement>) => {
  if (document.activeElement === event.currentTarget) return
  event.preventDefault()
  event.currentTarget.focus()
}

/**
 * A field whose text is marked when it gets the focus: what is typed takes its place. React Native's own way marks it a
 * moment later in browsers, with the first digits of the new text: "45" became "5".
 */
export function ReplacingTextInput({onFocus, ...props}: TextInputProps & {ref?: Ref<TextInput>}) {
  const focus: TextInputProps['onFocus'] = event => {
    onFocus?.(event)
    if (!isNative) (event.currentTarget as unknown as HTMLInputElement).select()
  }
  return (
    <TextInput {...props} selectTextOnFocus={isNative} onMouseDown={focusByPress} onFocus={focus} />
  )
}
