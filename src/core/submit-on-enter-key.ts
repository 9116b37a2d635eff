import type {TextInputKeyPressEvent} from 'react-native'

/** Lets Enter in a form's field do what the form's button does. */
export const submitOnEnterKey = (
  {nativeEvent}: TextInputKeyPressEvent,
  submit: () => void,
  canSubmit: boolean,
) => {
  if (nativeEvent.key === 'Enter' && canSubmit) submit()
}
