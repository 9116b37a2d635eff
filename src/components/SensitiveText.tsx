import {Text, type TextProps} from 'react-native'

/** A text that recordings of the browser session mask: names, numbers and whatever else concerns a person. */
export const SensitiveText = ({onPress, ...props}: TextProps) => (
  <Text
    role={onPress ? 'link' : undefined}
    {...props}
    onPress={onPress}
    onKeyDown={onPress && (event => event.key === 'Enter' && onPress(event as never))}
    dataSet={{recordingSensitive: 'true'}}
  />
)
