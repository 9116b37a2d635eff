/*
 * Presses the professional button on the real role screen, with a test backend behind it and a
 * fake navigation object. One test follows a sign-up through two failures to success; the other
 * has the screen out of focus and expects neither a session nor a navigation.
 */
import {fireEvent, waitFor} from '@testing-library/react'

import {addFault, control, forgetEverybody} from '@/backend/test-backend'
import {renderInApp} from '@/components/render-in-app'
import {REPRESENTATIVES_ONBOARDING_WELCOME} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectSession} from '@/state/login-state'
import {updatePhoneNumberValue} from '@/state/phone-number'
import {AppOnboardingSelectRole} from './AppOnboardingSelectRole'

beforeEach(forgetEverybody)

/**
 * The cast is needed because the fake has just the two navigation methods that these tests rely
 * on.
 */
const show = (navigation: {navigate: () => void; isFocused: () => boolean}) =>
  renderInApp(<AppOnboardingSelectRole {...({navigation} as unknown as ScreenProps)} />)

test('professionals sign up with the number that they typed before, also when it fails at first', async () => {
  // The last seven digits of the clock make a number that earlier runs are unlikely to have used.
  const phoneNumber = `+4670${Date.now().toString().slice(-7)}`
  const navigate = vi.fn()
  const {store, getByRole, findByText, queryByRole} = await show({
    navigate,
    isFocused: () => true,
  })
  // Each call presses the button, waits until the spinner has gone and answers with the requests
  // for this number so far, not just the newest one.
  const signUp = async () => {
    fireEvent.click(getByRole('button', {name: 'I’m a healthcare professional'}))
    await waitFor(() => expect(queryByRole('progressbar')).toBeNull())
    const requests = await control<{status: number; body: {phoneNumber: string}}[]>(
      'requests?path=/v1/care-givers',
    )
    return requests
      .filter(({body}) => body.phoneNumber === phoneNumber)
      .map(({status, body}) => [status, body])
  }

  // No number is in the store yet, so the hook throws before it sends a request, and the banner
  // appears.
  expect(await signUp()).toEqual([])
  await findByText('Error. Try again.')

  store.dispatch(updatePhoneNumberValue(phoneNumber))
  // With times at 1 the next request fails with 503 and the one after that goes through.
  await addFault({path: '/v1/care-givers', status: 503, times: 1})
  await signUp()
  expect(navigate).not.toHaveBeenCalled()

  const professional = {phoneNumber, country: 'SE', gRecaptchaResponse: 'hidden', version: 'v2'}
  // The earlier 503 is still in the list, so two entries prove one request per press. The country
  // SE was derived from +46.
  expect(await signUp()).toEqual([
    [503, professional],
    [200, professional],
  ])
  expect(navigate).toHaveBeenCalledWith(REPRESENTATIVES_ONBOARDING_WELCOME)
})

test('whoever has gone back to correct the number is not let in with the old one', async () => {
  const navigate = vi.fn()
  // Unfocused from the start, so the sign-up stops at its first focus check after the captcha.
  const {store, getByRole, queryByRole} = await show({navigate, isFocused: () => false})
  store.dispatch(updatePhoneNumberValue(`+4671${Date.now().toString().slice(-7)}`))
  fireEvent.click(getByRole('button', {name: 'I’m a healthcare professional'}))
  await waitFor(() => expect(queryByRole('progressbar')).toBeNull())
  expect(selectSession(store.getState())).toBeUndefined()
  expect(navigate).not.toHaveBeenCalled()
})
