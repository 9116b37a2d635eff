/*
 * Checks the name that the field has for screen readers: the given placeholder for a number, but
 * the translated e-mail prompt for an address, even though a placeholder is passed.
 */
import {screen} from '@testing-library/react'

import {renderInApp} from '@/components/render-in-app'
import {PhoneNumberInput} from './PhoneNumberInput'

test.each([
  ['number', 'Phone number'],
  ['email', 'Enter Email'],
] as const)('screen readers hear that the field holds a %s', async (inputType, name) => {
  await renderInApp(
    <PhoneNumberInput inputType={inputType} placeholder="Phone number" hideCountryPicker />,
  )
  expect(screen.getByRole('textbox', {name})).toBeDefined()
})
