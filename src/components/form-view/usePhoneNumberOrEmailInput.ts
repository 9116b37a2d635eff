import {isValidEmail} from '@/core/text/is-valid-email'
import {usePhoneNumberInput} from './usePhoneNumberInput'

/** One field for both: whatever holds an "@" is an e-mail address, the rest a phone number of the chosen country. */
export const usePhoneNumberOrEmailInput = () => {
  const {enteredPhoneNumber, isValidPhoneNumber, ...input} = usePhoneNumberInput()
  return {
    ...input,
    phoneNumberOrEmail: enteredPhoneNumber,
    validPhoneNumber: isValidPhoneNumber,
    inputType: isValidEmail(enteredPhoneNumber) ? ('email' as const) : ('number' as const),
  }
}
