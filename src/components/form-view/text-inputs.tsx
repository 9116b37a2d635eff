import {Input, type InputProps} from './Input'

export const CodeInput = (props: InputProps) => (
  <Input autoComplete="one-time-code" {...props} keyboardType="phone-pad" />
)

export const NumberInput = (props: InputProps) => <Input {...props} keyboardType="numeric" />
