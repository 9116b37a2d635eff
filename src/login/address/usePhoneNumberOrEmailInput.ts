/*
 * Keeps the text and the country of the address field and derives the rest on each render, so
 * type, calling code and validity can't drift apart from them. The type is 'email' once the whole
 * text is a valid address; until then it counts as a number.
 */
import {useState} from 'react'

import {isValidEmail} from '@/core/text/is-valid-email'
import {
  findCountryByCallingCode,
  getCallingCodeFromCountryName,
  getDeviceCountry,
  parsePhoneNumber,
} from '@/core/text/phone-numbers'

/** One field for both: whatever holds an "@" is an e-mail address, the rest a phone number of the chosen country. */
export const usePhoneNumberOrEmailInput = () => {
  const [country, setCountry] = useState(() => getDeviceCountry()?.name ?? '')
  const [phoneNumberOrEmail, setText] = useState('')

  const callingCode = getCallingCodeFromCountryName(country)
  const parsedPhoneNumber = parsePhoneNumber(callingCode + phoneNumberOrEmail)

  return {
    phoneNumberOrEmail,
    inputType: isValidEmail(phoneNumberOrEmail) ? ('email' as const) : ('number' as const),
    country,
    callingCode,
    parsedPhoneNumber,
    validPhoneNumber: parsedPhoneNumber?.isValid ?? false,
    onChangeCountry: setCountry,
    onChangePhoneNumber(text: string) {
      // The calling code is put in front of the text for parsing. A pasted international number
      // therefore has to lose its own, or it would be there twice.
      const international = findCountryByCallingCode(text)
      if (international) setCountry(international.name)
      setText(international ? international.number : text)
    },
  }
}
