/*
 * Calls submit for the Enter key if the form can be sent, and ignores other keys.
 */
import type {TextInputKeyPressEvent} from 'react-native'

export const submitOnEnterKey = (
  {nativeEvent}: TextInputKeyPressEvent,
  submit: () => void,
  canSubmit: boolean,
) => {
  if (canSubmit && nativeEvent.key === 'Enter') submit()
}
