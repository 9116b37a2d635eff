import {useState} from 'react'

import {
  findCountryByCallingCode,
  getCallingCodeFromCountryName,
  getDeviceCountry,
  parsePhoneNumber,
} from '@/core/text/phone-numbers'

/** What the phone-number field of a form needs. A typed or pasted calling code chooses its country. */
export const usePhoneNumberInput = () => {
  const [country, setCountry] = useState(() => getDeviceCountry()?.name ?? '')
  const [enteredPhoneNumber, setText] = useState('')

  const callingCode = getCallingCodeFromCountryName(country)
  const parsedPhoneNumber = parsePhoneNumber(callingCode + enteredPhoneNumber)

  return {
    country,
    callingCode,
    enteredPhoneNumber,
    parsedPhoneNumber,
    isValidPhoneNumber: parsedPhoneNumber?.isValid ?? false,
    onChangeCountry: setCountry,
    onChangePhoneNumber(text: string) {
      const international = findCountryByCallingCode(text)
      if (international) setCountry(international.name)
      // Whoever types "+46 70" has the space behind the calling code.
      setText((international?.number ?? text).trimStart())
    },
  }
}
