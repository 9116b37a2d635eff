/*
 * Takes a new professional from the first sign-in through the profile steps to the home screen.
 * One test makes nearly each step fail once, by bad input, a lost connection or a refused request,
 * and then goes on from the same screen. The other walks back through the steps and checks that
 * typed values remain. Both start with a newcomer of their own, who must choose and confirm a PIN
 * before the profile begins.
 */
import {type APIRequestContext, expect, type Page, test} from '@playwright/test'
import {failOnce, makePerson, type Person} from './people'
import {picture, signIn, typePin} from './steps'

const makeNewcomer = (request: APIRequestContext) =>
  makePerson(request, 'REPRESENTATIVE', {
    clinic: 'NEW_WORKSPACE',
    firstName: '',
    lastName: '',
    email: '',
    pin: '',
    createdAt: new Date().toISOString(),
  })

/**
 * The PIN is typed twice, to choose and to confirm it. Waiting for the second question in between
 * keeps the digits from landing in the first screen.
 */
const signInFirst = async (page: Page, newcomer: Person) => {
  await signIn(page, newcomer)
  await typePin(page)
  await expect(page.getByText('Confirm your personal PIN-code')).toBeVisible()
  await typePin(page)
}

test('a new professional fills in the profile, whatever goes wrong, and reaches the home', async ({
  page,
  request,
}) => {
  const somebody = await makePerson(request, 'INDIVIDUAL')
  const newcomer = await makeNewcomer(request)
  const next = page.getByRole('button', {name: 'Next'})
  const field = (name: string) => page.getByRole('textbox', {name})
  // Next doesn't send the address yet. It brings up a question with its own Confirm button, so
  // each try takes both presses.
  const confirmEmail = async (email: string) => {
    await field('Email').fill(email)
    await next.click()
    await page.getByRole('button', {name: 'Confirm'}).click()
  }

  await signInFirst(page, newcomer)
  await expect(page.getByText('Let’s start by creating your business profile.')).toBeVisible()
  await next.click()

  await field('First name').fill('Amira')
  await field('Last name').fill('Haddad')
  await confirmEmail(somebody.email)
  await expect(page.getByText('This email is already in use.')).toBeVisible()
  await confirmEmail('amira@')
  await expect(page.getByText('Email address is not valid.')).toBeVisible()
  // The newcomer's id makes the address unique, so that it can't collide with one from another
  // run.
  await confirmEmail(`amira-${newcomer.id}@mail.example`)
  await expect(field('Business name')).toBeFocused()

  await field('Business name').fill('Haddad Physio 😀')
  await expect(page.getByText('can not contain emojis')).toBeVisible()
  await expect(next).toBeDisabled()
  await field('Business name').fill('Haddad Physio')
  // Offline, the request fails without any answer. The name stays in its field, so a second press
  // of Next is enough once the connection is back.
  await page.context().setOffline(true)
  await next.click()
  await expect(page.getByText('Could not update details.')).toBeVisible()
  await page.context().setOffline(false)
  await next.click()

  await expect(next).toBeDisabled()
  await page.getByRole('button', {name: 'Add profile image'}).click()
  // The wait begins before the press that opens the chooser, and isn't awaited yet. Begun
  // afterwards, it could miss the event.
  const fileChooser = page.waitForEvent('filechooser')
  await page.getByRole('button', {name: 'Upload from your computer'}).click()
  await (await fileChooser).setFiles(picture)
  await page.getByRole('button', {name: 'Done'}).click()
  // The picture is just 2 by 2 pixels, so the size error has to come from this prepared answer.
  // The page must turn its error code into the sentence about 5mb.
  await failOnce(request, newcomer, {
    path: 'profile-image',
    status: 413,
    body: {errorCode: 'IMAGE_MAXIMUM_SIZE_EXCEEDED'},
  })
  await next.click()
  await expect(page.getByText('exceeds 5mb')).toBeVisible()
  // This fault hits a later request than the image upload, so the next press gets past the image
  // and fails at the end. The press after that must still finish.
  await failOnce(request, newcomer, {path: 'completed-onboarding'})
  await next.click()
  await expect(page.getByText('Could not update details.')).toBeVisible()
  await next.click()

  await expect(page).toHaveURL(/\/pro\/home$/)
  const logo = page.locator('img[src*="/uploads/"]').first()
  // A picture that didn't load has a natural width of 0, so 2 by 2 proves that the uploaded file
  // itself is displayed.
  await expect(logo).toHaveJSProperty('naturalWidth', 2)
  await expect(logo).toHaveJSProperty('naturalHeight', 2)

  await page.goto('/settings')
  await expect(page.getByRole('heading', {name: 'Haddad Physio'})).toBeVisible()
  await expect(page.getByRole('button', {name: 'Your name'})).toContainText('Amira Haddad')
})

test('back leads from step to step, and keeps what was typed', async ({page, request}) => {
  await signInFirst(page, await makeNewcomer(request))
  const next = page.getByRole('button', {name: 'Next'})
  await next.click()
  await page.getByRole('textbox', {name: 'First name'}).fill('Amira')
  await page.getByRole('textbox', {name: 'Last name'}).fill('Haddad')
  await page.getByRole('textbox', {name: 'Email'}).fill(`${Date.now()}@mail.example`)
  await next.click()
  await page.getByRole('button', {name: 'Confirm'}).click()
  await page.getByRole('textbox', {name: 'Business name'}).fill('Haddad Physio')

  // The business name was typed but never sent with Next. It must still be there when the step is
  // reached again.
  await page.goBack()
  await expect(page.getByRole('textbox', {name: 'First name'})).toHaveValue('Amira')
  await next.click()
  await page.getByRole('button', {name: 'Confirm'}).click()
  await expect(page.getByRole('textbox', {name: 'Business name'})).toHaveValue('Haddad Physio')

  await page.getByRole('button', {name: 'Back'}).click()
  await page.getByRole('button', {name: 'Back'}).click()
  await expect(page.getByText('Let’s start by creating your business profile.')).toBeVisible()
  // From the first step the browser's Back leaves the profile altogether and arrives at the login.
  await page.goBack()
  await expect(page.getByRole('button', {name: 'Log In'})).toBeVisible()
})
