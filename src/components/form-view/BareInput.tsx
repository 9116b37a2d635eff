import {useState} from 'react'
import {TextInput, type TextInputProps} from 'react-native'

import {Cerulean} from '@/core/theme/colors'
import {NoOutlineInWeb} from '@/core/theme/sizes'
import {useCursorAtEnd} from './useCursorAtEnd'

/** A field that is part of a page, without a line of its own until somebody writes in it. */
export function BareInput({style, ...props}: TextInputProps) {
  const field = useCursorAtEnd()
  const [isFocused, setFocused] = useState(false)
  return (
    <TextInput
      {...props}
      ref={field}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={[style, NoOutlineInWeb, isFocused && {boxShadow: `inset 0 -2px 0 ${Cerulean}`}]}
    />
  )
}
