import {View, type ViewProps} from 'react-native'

/** A part of the screen that recordings of the browser session mask. */
export const SensitiveView = (props: ViewProps) => (
  <View {...props} dataSet={{recordingSensitive: 'true'}} />
)
