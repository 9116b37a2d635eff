import {Input, type InputProps} from './Input'

/** Codes are read, and copied, with blanks that don't belong to them. */
export const CodeInput = ({onChangeText, ...props}: InputProps) => (
  <Input
    autoComplete="one-time-code"
    {...props}
    onChangeText={text => onChangeText?.(text.replace(/\s/g, ''))}
    keyboardType="phone-pad"
  />
)

export const NumberInput = (props: InputProps) => <Input {...props} keyboardType="numeric" />
