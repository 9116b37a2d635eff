import {Text, type TextProps} from 'react-native'

/** A text that recordings of the browser session mask: names, numbers and whatever else concerns a person. */
export const SensitiveText = (props: TextProps) => (
  <Text {...props} dataSet={{recordingSensitive: 'true'}} />
)
