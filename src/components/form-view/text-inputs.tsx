import {useState} from 'react'
import type {TextInputContentSizeChangeEvent} from 'react-native'

import {isWeb} from '@/core/device/platform'
import {Input, type InputProps} from './Input'
import {DefaultHeightForMultilineInput} from './InputStyle'

/** A labelled field that, with `autoResize`, grows with its text. */
export const TextInput = (props: InputProps) => {
  const [calculatedHeight, setCalculatedHeight] = useState(DefaultHeightForMultilineInput)

  const onContentSizeChange = ({nativeEvent}: TextInputContentSizeChangeEvent) => {
    const {height} = nativeEvent.contentSize
    // A browser never reports less than the field's own height: that alone must not let it grow.
    if (!props.autoResize || (isWeb && height <= calculatedHeight)) return
    setCalculatedHeight(Math.max(DefaultHeightForMultilineInput, height + 30))
  }

  return (
    <Input
      {...props}
      calculatedHeight={calculatedHeight}
      contentSizeChangeEvent={onContentSizeChange}
    />
  )
}

export const CodeInput = (props: InputProps) => (
  <Input autoComplete="one-time-code" {...props} keyboardType="phone-pad" />
)

export const NumberInput = (props: InputProps) => <Input {...props} keyboardType="numeric" />
