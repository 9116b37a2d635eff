/*
 * Sends files of several kinds from a patient's phone-sized page and then looks at them as a
 * professional of the same workspace. One test runs the whole path: the scenario provides both
 * people and a conversation, the patient shares five files and a link, and the professional's page
 * then checks how they are listed and opened. Each person has a separate browser context, so both
 * stay signed in side by side.
 */
import {type APIRequestContext, expect, test} from '@playwright/test'
import {makeScenario} from './people'
import {openPatients, share, signIn} from './steps'

const files = 'local-backend/files'
/**
 * The same bytes also go out below as a Word document and a HEIC picture, so those differ from the
 * real PDF only in name and MIME type.
 */
const pdf = Buffer.from('%PDF-1.4\n1 0 obj<</Type/Catalog>>endobj\ntrailer<</Root 1 0 R>>\n%%EOF')

const makePeople = (request: APIRequestContext) =>
  makeScenario(request)(
    {Harbour: {}},
    {
      Amira: {lastName: 'Haddad', worksIn: ['Harbour']},
      Elsa: {lastName: 'Nyström', patientOf: ['Harbour']},
    },
    {conversations: [{workspace: 'Harbour', patient: 'Elsa', messages: 1}]},
  )

test('a professional sees and opens what a patient sends', async ({page, browser, request}) => {
  const {Amira: amira, Elsa: elsa} = await makePeople(request)
  const phone = await browser.newPage({viewport: {width: 390, height: 844}})
  await signIn(phone, elsa)
  await phone.getByRole('button', {name: 'Share', exact: true}).click()
  // Hovering waits until the entry is shown but doesn't choose it, so the step back happens while
  // the menu is open.
  await phone.getByText('Share PDF file').hover()
  // Nothing but the start page lies beneath.
  await phone.goBack()
  await share(phone, 'Share photo or video', `${files}/photo-walk.jpg`)
  await share(phone, 'Share photo or video', `${files}/start-film.mp4`)
  // The characters #, : and ? have a meaning of their own in addresses, which makes this name a
  // hard case for opening the file later.
  const result = {name: 'Result #3: ok?.pdf', mimeType: 'application/pdf', buffer: pdf}
  await share(phone, 'Share PDF file', result)
  // The dialog lets people choose other kinds, too.
  const letter = {name: 'Letter.docx', mimeType: 'application/msword', buffer: pdf}
  await share(phone, 'Share PDF file', letter)
  // This browser can't draw it.
  const photo = {name: 'IMG_1.HEIC', mimeType: 'image/heic', buffer: pdf}
  await share(phone, 'Share photo or video', photo)
  await expect(phone.getByRole('button', {name: 'IMG_1.HEIC Misc File'})).toBeVisible()
  // A page about a picture can be called like one.
  const link = new URL('/File:Knee.jpg', phone.url())
  await phone.getByRole('textbox', {name: 'Type in your message...'}).fill(link.href)
  await phone.keyboard.press('Enter')

  await openPatients(page, amira)
  await page.getByRole('button', {name: 'Elsa Nyström'}).click()
  await expect(page.getByRole('button', {name: 'Letter.docx Misc File'})).toBeVisible()
  // The link is expected as text, without its scheme, although its path ends in .jpg.
  await expect(page.getByText(link.host + link.pathname)).toBeVisible()

  await page.getByRole('button', {name: result.name}).click()
  // The wait begins before the click that causes the response, which could otherwise be missed. It
  // listens on the context because the file may open in another tab.
  const opened = page.context().waitForEvent('response', file => /\.pdf\?token=/.test(file.url()))
  await page.getByRole('button', {name: 'Confirm'}).click()
  const response = await opened
  expect([response.status(), response.headers()['content-type']]).toEqual([200, result.mimeType])
  await page.bringToFront()

  await page.getByRole('button', {name: 'start-film.mp4'}).click()
  // This locator matches only while the video fills the screen, so the check after leaving
  // fullscreen needs the plain one.
  const player = page.locator('video:fullscreen')
  await expect(player).toHaveJSProperty('paused', false)
  await page.evaluate(() => document.exitFullscreen())
  await expect(page.locator('video')).toHaveJSProperty('paused', true)

  await page.getByRole('button', {name: 'photo-walk.jpg'}).click()
  // An image has a natural width of 0 until the browser has decoded it, so a broken picture fails
  // here.
  await expect(page.getByRole('dialog').locator('img')).not.toHaveJSProperty('naturalWidth', 0)
  await page.goBack()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page).toHaveURL('/contacts/chat')
})
