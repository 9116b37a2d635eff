import {expect, type Page, test} from '@playwright/test'

import {control, failOnce, makePerson, type Person} from './people'
import {seen, typePin} from './steps'

const next = (page: Page) =>
  page.getByRole('button', {name: 'Next'}).filter({visible: true}).click()

const typeAddress = async (page: Page, address: string) => {
  await page.getByRole('textbox', {name: /phone number|email/i}).fill(address)
  await next(page)
}
const typeCode = async (page: Page, code = '111111') => {
  await page.getByRole('textbox', {name: /6-digit code/}).fill(code)
  await next(page)
}

const pinScreen = 'Enter your personal PIN-code'

test.beforeEach(async ({page}) => {
  await page.goto('/')
  await page.getByRole('button', {name: 'Log In'}).click()
  await expect(page.getByRole('textbox')).toBeFocused()
})

test('by phone number, with slips on the way', async ({page, request}) => {
  const {phoneNumber} = await makePerson(request, 'INDIVIDUAL')
  await typeAddress(page, '+46 70 000 00 00')
  await expect(seen(page, 'This phone number is not associated with')).toBeVisible()

  await typeAddress(page, phoneNumber)
  await expect(seen(page, `a verification code to ${phoneNumber}`)).toBeVisible()
  await typeCode(page, '222222')
  await expect(seen(page, 'code you’ve entered is incorrect')).toBeVisible()
  await typeCode(page, '111 111')
  await expect(seen(page, pinScreen)).toBeVisible()
})

test('by e-mail address, and back again', async ({page, request}) => {
  const {email} = await makePerson(request, 'INDIVIDUAL')
  await typeAddress(page, 'nobody@mail.example')
  await expect(seen(page, 'This email is not associated with')).toBeVisible()
  await typeAddress(page, email)
  await expect(seen(page, 'a verification code to')).toBeVisible()

  await page.goBack()
  await expect(seen(page, 'Enter your phone number')).toBeVisible()
  await typeAddress(page, email)
  await typeCode(page)
  await expect(seen(page, pinScreen)).toBeVisible()

  // A code that was used opens nothing, so the way back ends the login.
  await page.goBack()
  await expect(seen(page, 'Log In')).toBeVisible()
  await expect(page).toHaveURL('/')
})

test('whatever fails, a text says so, and trying again works', async ({page, context, request}) => {
  const person = await makePerson(request, 'INDIVIDUAL')
  const failed = seen(page, 'Error. Try again.')

  await context.setOffline(true)
  await typeAddress(page, person.phoneNumber)
  await expect(failed).toBeVisible()
  await context.setOffline(false)
  await failOnce(request, person, {path: 'one-time-passwords$'})
  await next(page)
  await expect(failed).toBeVisible()
  await next(page)

  await failOnce(request, person, {path: 'one-time-passwords/tokens$'})
  await typeCode(page)
  await expect(failed).toBeVisible()
  const expired = {status: 400, body: {errorCode: 'EXPIRED_OTP'}}
  await failOnce(request, person, {path: 'one-time-passwords/tokens$', ...expired})
  await next(page)
  await expect(seen(page, 'The verification code has expired.')).toBeVisible()

  // A code whose answer was lost is used up, but not wrong.
  await typeAddress(page, person.phoneNumber)
  const lost = {path: 'one-time-passwords/tokens$', isLost: true, times: 1, person: person.id}
  await control(request, 'faults', lost)
  await typeCode(page)
  await expect(failed).toBeVisible()
  await next(page)
  await expect(seen(page, 'The verification code has expired.')).toBeVisible()

  await typeAddress(page, person.phoneNumber)
  await typeCode(page)
  await expect(seen(page, pinScreen)).toBeVisible()
})

test('after a start that failed, "Log In" asks who it is', async ({page, request}) => {
  const first = await makePerson(request, 'INDIVIDUAL', {passCodeOptional: true, pin: ''})
  const second = await makePerson(request, 'INDIVIDUAL')
  await typeAddress(page, first.phoneNumber)
  await failOnce(request, first, {path: 'me/passcode/tokens$'})
  await typeCode(page)
  await expect(seen(page, 'Error. Try again.')).toBeVisible()
  await next(page)
  await expect(page).toHaveURL(/\/patient\//)

  const openInVain = async (person: Person) => {
    await failOnce(request, person, {path: 'tokens/refreshed$'})
    await page.goto('/')
    await expect(seen(page, 'Something went wrong when validating your account')).toBeVisible()
    await page.getByRole('button', {name: 'Log In'}).click()
  }
  await openInVain(first)
  await typeAddress(page, second.phoneNumber)
  await expect(seen(page, `a verification code to ${second.phoneNumber}`)).toBeVisible()
  await typeCode(page)
  await typePin(page)
  await expect(page).toHaveURL(/\/patient\//)

  // Whoever is known here needs no code,
  await openInVain(second)
  await typeAddress(page, second.phoneNumber)
  await expect(seen(page, pinScreen)).toBeVisible()

  // but a login without a PIN must not open by its number alone.
  await page.goBack()
  await page.getByRole('button', {name: 'Log In'}).click()
  await typeAddress(page, first.phoneNumber)
  await expect(seen(page, `a verification code to ${first.phoneNumber}`)).toBeVisible()
})
