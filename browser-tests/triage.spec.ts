/*
 * The test gives the browser a cookie holding a patient's tokens and checks that `/triage` puts
 * the patient in place of the professional who is signed in. The tokens are fetched over HTTP
 * first, then the professional signs in through the page, and only then is the cookie set. After a
 * logout, a second visit has to end at the login button.
 */
import {expect, test} from '@playwright/test'

import {failOnce, makePerson} from './people'
import {signIn} from './steps'

test('the triage page hands a patient over, whoever was signed in, and only once', async ({
  page,
  context,
  request,
}) => {
  const patient = await makePerson(request, 'INDIVIDUAL', {passCodeOptional: true})
  const phoneNumberOrEmail = patient.phoneNumber
  // Returns the body as plain text, because one caller parses it as JSON while another uses it as
  // the token itself.
  const authenticate = async (path: string, data: object, token = '') => {
    const headers = {authorization: `Bearer ${token}`}
    return (await request.post(`/authentication/${path}`, {data, headers})).text()
  }
  await authenticate('one-time-passwords', {phoneNumberOrEmail})
  const code = {phoneNumberOrEmail, oneTimePassword: '111111'}
  const {otpToken} = JSON.parse(await authenticate('one-time-passwords/tokens', code))
  const passcodeToken = await authenticate(
    'users/me/passcode/tokens',
    {passCode: ''},
    otpToken.token,
  )
  const patientToken = {otpToken: otpToken.token, passcodeToken}
  // Semicolons would end a cookie's value, so the whole string goes into base64 below.
  const handOver = `${phoneNumberOrEmail};;${JSON.stringify({patientToken})}`

  await signIn(page, await makePerson(request, 'REPRESENTATIVE'))
  await expect(page.getByRole('tab', {name: 'Patients'})).toBeVisible()

  // The first try fails, and the start screen goes on: the cookie is still there.
  await failOnce(request, patient, {path: '/organizations/users/'})
  const value = Buffer.from(handOver).toString('base64')
  await context.addCookies([{name: 'zuvo-triage', value, domain: 'localhost', path: '/'}])
  await page.goto('/triage')
  await expect(page.getByRole('tab', {name: 'Messages'})).toBeVisible()

  await page.goto('/logout')
  await page.getByRole('button', {name: 'Log out'}).click()
  await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
  await page.goto('/triage')
  await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
  expect((await context.cookies()).map(({name}) => name)).not.toContain('zuvo-triage')
})
