import {act, renderHook} from '@testing-library/react'

import {useNinInput} from './useNinInput'

test.each([
  ['short', ['810724-9289'], '198107249289', '198107249289'],
  ['long', ['19810724-9289'], '198107249289', '198107249289'],
  // "2001011234" is a number too, of a child born in 2020.
  ['digit by digit', ['2001011234', '20010112347', '200101123478'], '200101123478', ''],
  ['of a child', ['2001011234'], '2001011234', '202001011234'],
  ['wrong', ['810724-9288'], '810724-9288', ''],
  ['taken out again', ['810724-9289', ''], '', ''],
])('a number typed %s', (_, typed, shown, parsed) => {
  const {result} = renderHook(useNinInput)
  for (const text of typed) act(() => result.current.onChangeNin(text))
  expect([result.current.ninNumber, result.current.parsedNinNumber]).toEqual([shown, parsed])
})
