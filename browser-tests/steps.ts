import {expect, type Page} from '@playwright/test'
import type {Person} from './people'

/** Screens beneath the one in front stay in the page. */
export const seen = (page: Page, text: string | RegExp) =>
  page.getByText(text).and(page.locator(':not(#root [inert] *)')).filter({visible: true})

/** From the phone number to the step after the one-time code. */
export const typeNumberAndCode = async (page: Page, {phoneNumber}: Pick<Person, 'phoneNumber'>) => {
  await page.getByRole('textbox', {name: 'Phone number'}).fill(phoneNumber)
  await page.keyboard.press('Enter')
  await page.getByRole('textbox', {name: /6-digit code/}).fill('111111')
  await page.keyboard.press('Enter')
}

/** The same from the start screen. */
export const proveAddress = async (page: Page, person: Pick<Person, 'phoneNumber'>) => {
  await page.getByRole('button', {name: 'Log In'}).click()
  await typeNumberAndCode(page, person)
}

export const typePin = async (page: Page, pin = '123456') => {
  await expect(page.getByRole('textbox', {name: 'Digit 1 of 6'})).toBeFocused()
  await page.keyboard.type(pin)
}

export const signIn = async (page: Page, person: Person) => {
  await page.goto('/')
  await proveAddress(page, person)
  if (person.pin) await typePin(page, person.pin)
}

/** From the page of an invitation to the conversation with who invited. */
export const acceptInvitation = async (
  page: Page,
  patient: Pick<Person, 'firstName' | 'lastName' | 'phoneNumber'>,
) => {
  await page.getByRole('link', {name: 'Open Zuvo'}).click()
  await proveAddress(page, patient)
  for (const title of ['Create your personal PIN', 'Confirm your personal PIN']) {
    await expect(page.getByText(title)).toBeVisible()
    await typePin(page)
  }
  await page.getByRole('textbox', {name: 'First name'}).fill(patient.firstName)
  await page.getByRole('textbox', {name: 'Last name'}).fill(patient.lastName)
  await page.keyboard.press('Enter')
  const email = `${patient.phoneNumber}@mail.example`
  await page.getByRole('textbox', {name: 'Email address'}).fill(email)
  await page.keyboard.press('Enter')
  await page.getByRole('button', {name: 'Confirm'}).click()
}

/** From the start screen to the list of a professional's patients. */
export const openPatients = async (page: Page, professional: Person) => {
  await signIn(page, professional)
  await page.getByRole('tab', {name: /^Patients/}).click()
}

/** From the start screen to the conversation with one patient, whoever looks after them. */
export const openPatient = async (page: Page, professional: Person, name: string) => {
  await openPatients(page, professional)
  await page.getByRole('searchbox', {name: 'Name, number or tag...'}).fill(name)
  await seen(page, name).click()
}

/** How many pictures each film on the page has shown. */
export const framesIn = (page: Page) =>
  page
    .locator('video')
    .evaluateAll(videos =>
      (videos as HTMLVideoElement[]).map(video => video.getVideoPlaybackQuality().totalVideoFrames),
    )

export const picture = {
  name: 'walk.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAQAAAACCAAAAABawyK/AAAAEklEQVR4nGNgiNryn+H/ligGABSMBBsz+Dn2AAAAAElFTkSuQmCC',
    'base64',
  ),
}

/** Sends a file by the share menu. */
export const share = async (
  page: Page,
  option: string,
  file: Parameters<Page['setInputFiles']>[1],
) => {
  await page.getByRole('button', {name: 'Share', exact: true}).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByText(option).click()
  await (await chooser).setFiles(file)
}
