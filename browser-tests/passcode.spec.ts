/*
 * Follows the PIN through its life: choosing, confirming, typing it after a reload or hours away,
 * mistyping it until it locks, and resetting it. Prepared faults, set before the step they should
 * hit, make the server refuse or lose answers, and the tests check the message and the screen that
 * follow. Moved clocks stand for the hours away. The last tests make sure that people who share a
 * device or a browser don't see each other's data.
 */
import {expect, test} from '@playwright/test'

import {addPatient, control, failOnce, makePerson} from './people'
import {openPatient, proveAddress, seen, signIn, typeNumberAndCode, typePin} from './steps'

test('a new patient makes a PIN', async ({page, request}) => {
  const patient = await makePerson(request, 'INDIVIDUAL', {pin: ''})
  await signIn(page, patient)
  await expect(seen(page, 'Create your personal PIN-code')).toBeVisible()
  await typePin(page, '246810')

  await expect(seen(page, 'Confirm your personal PIN-code')).toBeVisible()
  // Differs from the first PIN in its last digit, 246811 against 246810, so the page has to
  // compare all six.
  await typePin(page, '246811')
  await expect(page.getByText('The PIN-code do not match. Try again.')).toBeVisible()

  // The PIN is made, but nobody hears of it.
  const lost = {path: 'me/passcode$', isLost: true, times: 1, person: patient.id}
  await control(request, 'faults', lost)
  await typePin(page, '246810')
  await expect(page.getByText('Error. Try again.')).toBeVisible()
  // Typed straight into whatever has the focus, so after the error the fields must take digits
  // again without a click. The PIN already exists on the server, and the same digits must now
  // count as success.
  await page.keyboard.type('246810')
  await expect(page).toHaveURL(/\/patient\//)
})

test('whoever chooses another PIN after an answer was lost gets to make it', async ({
  page,
  request,
}) => {
  const patient = await makePerson(request, 'INDIVIDUAL', {pin: ''})
  // Chooses and confirms in one go. The pattern fits both wordings, since the question says "new"
  // once a reset has taken place.
  const choose = async (pin: string) => {
    await typePin(page, pin)
    await expect(seen(page, /^Confirm your (new )?personal PIN-code/)).toBeVisible()
    await typePin(page, pin)
  }
  await signIn(page, patient)
  const lost = {path: 'me/passcode$', isLost: true, times: 1, person: patient.id}
  await control(request, 'faults', lost)
  await choose('246810')
  await expect(page.getByText('Error. Try again.')).toBeVisible()
  await page.getByRole('button', {name: 'Back'}).click()
  await expect(seen(page, 'Create your personal PIN-code')).toBeVisible()
  // Six presses for six digits, so that the fields are empty whether or not they kept the earlier
  // PIN.
  for (let digit = 0; digit < 6; digit++) await page.keyboard.press('Backspace')
  // The server still holds 246810 from the lost answer, so 135791 can't simply be taken as a
  // repeat. The person has to prove the phone number again and then choose.
  await choose('135791')
  await expect(seen(page, 'Please login below to reset your PIN-code.')).toBeVisible()
  await proveAddress(page, patient)
  await choose('135791')
  await expect(page).toHaveURL(/\/patient\//)
})

test('above the keyboard of a small phone one sees why a code or a PIN was refused', async ({
  page,
  request,
}) => {
  // A height of 350 stands for the room that is left above the keyboard, as no keyboard appears in
  // the test browser.
  await page.setViewportSize({width: 360, height: 350})
  await page.goto('/')
  await page.getByRole('button', {name: 'Log In'}).click()
  const {phoneNumber} = await makePerson(request, 'INDIVIDUAL', {pin: ''})
  await page.getByRole('textbox', {name: 'Phone number'}).fill(phoneNumber)
  await page.keyboard.press('Enter')
  const code = page.getByRole('textbox', {name: /6-digit code/})
  await code.fill('222222')
  await code.press('Enter')
  // A ratio of 1 asks for the whole message to be in view. One that is cut off at the edge would
  // not pass.
  await expect(page.getByText(/code you’ve entered is incorrect/)).toBeInViewport({ratio: 1})
  await code.fill('111111')
  await code.press('Enter')
  await typePin(page, '246810')
  await expect(seen(page, 'Confirm your personal PIN-code')).toBeVisible()
  await typePin(page, '246811')
  await expect(page.getByText('The PIN-code do not match.')).toBeInViewport({ratio: 1})
})

test('a returning professional types the PIN, and a reload asks nothing', async ({
  page,
  request,
}) => {
  await signIn(page, await makePerson(request, 'REPRESENTATIVE'))
  await expect(page).toHaveURL(/\/pro\/home/)
  await page.reload()
  await expect(page.getByRole('tab', {name: 'Patients'})).toBeVisible()
  await expect(page).toHaveURL(/\/pro\/home/)
})

test('whoever comes back to a closed page after hours types the PIN, and gets to a call from there', async ({
  page,
  context,
  request,
}) => {
  await signIn(page, await makePerson(request, 'REPRESENTATIVE'))
  await expect(page).toHaveURL(/\/pro\/home/)
  await page.close()

  // The new page shares the context's storage with the closed one. The clock is set before the
  // address is opened, so the app reads the later time from its first moment.
  const openAfter = async (hours: number, path: string) => {
    const later = await context.newPage()
    await later.clock.install({time: Date.now() + hours * 3_600_000})
    await later.goto(path)
    return later
  }
  // After three hours the app opens without a PIN, after eight it asks. The limit lies somewhere
  // between.
  await expect((await openAfter(3, '/pro/contacts')).getByText('New patient')).toBeVisible()
  const later = await openAfter(8, '/pro/contacts')
  await expect(seen(later, 'Welcome back Elsa')).toBeVisible()
  // The locked page is left for the short address of a call. The PIN must then lead to that call
  // and not to the contacts opened before.
  await later.goto('/abcd-efgh-ijkl')
  await typePin(later)
  await expect(later).toHaveURL('/meetings/abcd-efgh-ijkl/call')
})

test('whoever logs out a locked page leaves no words about patients behind', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  await addPatient(request, professional.workspaceId, {firstName: 'Per', lastName: 'Alm'})
  // Installed before the app loads, so that its timers run on the clock that is moved forward
  // below.
  await page.clock.install()
  await openPatient(page, professional, 'Per Alm')
  const drafts = () => page.evaluate(() => sessionStorage.getItem('drafts'))
  await page.getByRole('textbox', {name: 'Type in your message...'}).fill('Your result')
  await expect.poll(drafts).toContain('Your result')
  // Four hours and ten seconds pass at once, and the page must lock by itself, without a reload.
  await page.clock.fastForward('04:00:10')
  await expect(seen(page, 'Welcome back Elsa')).toBeVisible()
  // Locking keeps the draft, so that its writer can go on after the PIN. Logging out must remove
  // it, as somebody else may come next.
  expect(await drafts()).toContain('Your result')
  await page.getByRole('button', {name: 'Logout'}).click()
  await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
  expect(await drafts()).toBeNull()
})

test('five wrong PINs lock the account for a while', async ({page, request}) => {
  // Signing in already types the first wrong PIN, which leaves 4 attempts. The loop types four
  // more, and the fifth in all brings the lock.
  await signIn(page, {...(await makePerson(request, 'INDIVIDUAL')), pin: '000000'})
  for (const attemptsLeft of [4, 3, 2, 1]) {
    await expect(seen(page, `incorrect PIN-code. ${attemptsLeft} attempts left`)).toBeVisible()
    await typePin(page, '000000')
  }
  await expect(seen(page, 'Your account has been temporarily locked')).toBeVisible()
  // Near midnight the lock may end on the next day, so both words are accepted.
  await expect(seen(page, /^Try again (today|tomorrow) at \d+:\d\d [ap]m$/)).toBeVisible()
  await expect(page.getByRole('textbox', {name: 'Digit 1 of 6'})).not.toBeEditable()
  await expect(seen(page, 'Forgot your PIN-code?')).toBeVisible()
})

test('a locked PIN can be typed again when its time has come', async ({page, request}) => {
  const patient = await makePerson(request, 'INDIVIDUAL')
  await signIn(page, {...patient, pin: ''})
  await expect(page.getByRole('textbox', {name: 'Digit 1 of 6'})).toBeEditable()
  // Ten real seconds, as no clock is replaced here. Just one request is refused, so what holds up
  // the second PIN is the page, which must open its fields again when the time has come.
  const cannotRetryUntil = new Date(Date.now() + 10_000)
  await failOnce(request, patient, {
    path: 'passcode/tokens$',
    status: 429,
    body: {errorCode: 'EXCEEDED_MAX_PASSCODE_ATTEMPTS', cannotRetryUntil},
  })
  await typePin(page)
  await expect(seen(page, 'Your account has been temporarily locked')).toBeVisible()
  await typePin(page)
  await expect(page).toHaveURL(/\/patient\//)
})

test('a forgotten PIN gives way to a new one', async ({page, request}) => {
  const patient = await makePerson(request, 'INDIVIDUAL')
  // Presses the link and answers the question that follows. Unless told otherwise, it agrees to
  // the reset.
  const reset = async (answer = 'Reset PIN-code') => {
    await page.getByRole('button', {name: 'Forgot your PIN-code?'}).click()
    await page.getByRole('dialog').getByRole('button', {name: answer}).click()
  }
  await signIn(page, {...patient, pin: ''})
  await reset('Cancel')
  // After Cancel the focus is back on the first digit, so that one can type on without a click.
  await expect(page.getByRole('textbox', {name: 'Digit 1 of 6'})).toBeFocused()
  // A reset that fails must leave the person on the same screen, where the second try gets
  // through.
  await failOnce(request, patient, {path: 'passcode/reset'})
  await reset()
  await expect(seen(page, 'Something went wrong')).toBeVisible()
  await reset()
  await expect(seen(page, 'Please login below to reset your PIN-code.')).toBeVisible()

  await proveAddress(page, patient)
  await expect(seen(page, 'Almost done. Enter your new personal PIN-code.')).toBeVisible()
  await typePin(page, '246810')
  await expect(seen(page, 'Confirm your new personal PIN-code')).toBeVisible()
  await typePin(page, '246810')
  await expect(page).toHaveURL(/\/patient\//)
})

const general = 'Something went wrong when validating your account. Try again.'

for (const [problem, path] of [
  ['the PIN can not be checked', 'passcode/tokens'],
  ['the workspace can not be loaded', '^/organizations/[^/]+$'],
] as const) {
  // The fault is in place before signing in, so the first PIN meets it. The second PIN, typed on
  // the same screen, must be enough, with no new login.
  test(`when ${problem}, the next try may work`, async ({page, request}) => {
    const professional = await makePerson(request, 'REPRESENTATIVE')
    await failOnce(request, professional, {path})
    await signIn(page, professional)
    await expect(seen(page, general)).toBeVisible()
    await typePin(page)
    await expect(page).toHaveURL(/\/pro\//)
  })
}

/**
 * Builds a fault in which the PIN is answered with a given status and error code. The path is a
 * pattern, and its $ ties it to the end of the address.
 */
const refusal = (status: number, errorCode: string) => ({
  path: 'passcode/tokens$',
  status,
  body: {errorCode},
})

// Each row holds the cause, the fault, the message and the screen one ends on. An expired login
// leads straight to the phone number, while the other two lead back to the start.
for (const [problem, fault, text, screen] of [
  ['the profile can not be loaded', {path: '/organizations/users/'}, general, 'Log In'],
  ['the login has expired', refusal(401, 'INVALID_OTP_TOKEN'), general, 'Enter your phone number'],
  [
    'the clinic has closed',
    refusal(403, 'USER_NOT_PART_OF_ANY_ACTIVE_ORGANIZATION'),
    'Your healthcare professional is no longer using Zuvo.',
    'Log In',
  ],
] as const) {
  test(`when ${problem}, the login ends and says why`, async ({page, request}) => {
    const patient = await makePerson(request, 'INDIVIDUAL')
    await failOnce(request, patient, fault)
    await signIn(page, patient)
    await expect(seen(page, text)).toBeVisible()
    await expect(seen(page, screen)).toBeVisible()
  })
}

test('the next person on the device finds nothing of the one before', async ({page, request}) => {
  const amira = await makePerson(request, 'REPRESENTATIVE', {firstName: 'Amira'})
  await signIn(page, amira)
  await expect(page).toHaveURL(/\/pro\/home/)
  // The path after the spread replaces the one from the helper, so the refusal hits the renewal of
  // tokens. No number of times is given, unlike in the faults meant for a single request.
  await control(request, 'faults', {
    ...refusal(401, 'INVALID_PASSCODE_REFRESH_TOKEN'),
    path: 'tokens/refreshed',
    person: amira.id,
  })
  await page.reload()
  await expect(page.getByText('Welcome back Amira')).toBeVisible()
  // This refusal ends Amira's login at the PIN. The next person can then begin with the phone
  // number.
  await failOnce(request, amira, refusal(401, 'INVALID_OTP_TOKEN'))
  await typePin(page)

  await typeNumberAndCode(page, await makePerson(request, 'INDIVIDUAL'))
  await expect(seen(page, 'Enter your personal PIN-code')).toBeVisible()
  await expect(page.getByText('Amira')).toHaveCount(0)
})

test('two people at one computer stay themselves, each in a tab', async ({
  page,
  context,
  request,
}) => {
  // The clinics have different names, so that a mix-up of the two logins shows on the screen.
  const amira = await makePerson(request, 'REPRESENTATIVE', {clinic: 'Harbour Clinic'})
  const bo = await makePerson(request, 'REPRESENTATIVE', {clinic: 'Forest Clinic'})
  await signIn(page, amira)
  await expect(page).toHaveURL(/\/pro\/home/)

  const other = await context.newPage()
  // Both tabs belong to one context and share its storage, so logging out here also brings the
  // first tab to the login.
  await other.goto('/logout')
  await other.getByRole('button', {name: 'Log out'}).click()
  await proveAddress(other, bo)
  await typePin(other)
  await expect(other).toHaveURL(/\/pro\/home/)

  await page.getByRole('button', {name: 'Log In'}).click()
  // After the number the PIN follows at once, with no code typed in between.
  await page.getByRole('textbox', {name: 'Phone number'}).fill(amira.phoneNumber)
  await page.keyboard.press('Enter')
  await typePin(page)
  await expect(page).toHaveURL(/\/pro\/home/)
  // Amira has logged in last. The reload makes the other tab read its login anew, and it must
  // still find Bo's and not hers.
  await other.reload()
  await expect(seen(other, 'Forest Clinic').first()).toBeVisible()
  await expect(other.getByText('Harbour Clinic')).toHaveCount(0)
})
