import {KeyboardAvoidingView, type KeyboardAvoidingViewProps} from 'react-native'

type Props = Omit<KeyboardAvoidingViewProps, 'behavior'>

/** A screen or sheet in which one types. It ends where the keyboard begins: no phone makes the app's window smaller. */
export const AboveKeyboard = (props: Props) => (
  <KeyboardAvoidingView behavior="padding" {...props} />
)
