import {act, renderHook} from '@testing-library/react'

import {usePhoneNumberOrEmailInput} from './usePhoneNumberOrEmailInput'

const type = (...texts: string[]) => {
  const {result} = renderHook(usePhoneNumberOrEmailInput)
  act(() => result.current.onChangeCountry('Norway'))
  for (const text of texts) act(() => result.current.onChangePhoneNumber(text))
  const {country, phoneNumberOrEmail, parsedPhoneNumber, inputType} = result.current
  return [country, phoneNumberOrEmail, parsedPhoneNumber?.number, inputType]
}

test.each([
  [
    'a number of the chosen country',
    ['406 12 345'],
    ['Norway', '406 12 345', '+4740612345', 'number'],
  ],
  // The rest is typed after the calling code has left the field.
  [
    'another calling code, by hand',
    ['+46', '70 174 06 35'],
    ['Sweden', '70 174 06 35', '+46701740635', 'number'],
  ],
  [
    'a pasted number',
    ['0046 (0)70-174 06 35'],
    ['Sweden', '(0)70-174 06 35', '+46701740635', 'number'],
  ],
  ['an e-mail address', ['elsa@mail.example'], ['Norway', 'elsa@mail.example', undefined, 'email']],
])('the field understands %s', (_, typed, expected) => {
  expect(type(...typed)).toEqual(expected)
})
