import {readFile} from 'node:fs/promises'
import {type APIRequestContext, type Browser, expect, type Page, test} from '@playwright/test'
import {addScenario, failOnce, makeScenario} from './people'
import {openPatients, seen, signIn} from './steps'

/** Amira has opened a sheet of the conversation with Elsa, who looks at it on her phone. */
const openSheet = async (
  {page, browser, request}: {page: Page; browser: Browser; request: APIRequestContext},
  sheet: string,
) => {
  const {Harbour, Amira, Elsa} = await makeScenario(request)(
    {Harbour: {}},
    {Amira: {worksIn: ['Harbour']}, Elsa: {patientOf: ['Harbour']}},
  )
  const workspace = Harbour.uuid
  await addScenario(request, {
    conversations: [{workspace, patient: Elsa.id, messages: 1}],
    forms: [{workspace, title: 'Knee check-up', questions: ['Which knee?', 'Since?', 'Why?']}],
    messageTemplates: [{workspace, title: 'Your appointment'}],
  })
  const phone = await browser.newPage({viewport: {width: 390, height: 844}})
  await signIn(phone, Elsa)
  await openPatients(page, Amira)
  await page.getByRole('button', {name: 'Elsa'}).click()
  await page.getByRole('button', {name: 'Share', exact: true}).click()
  await page.getByText(sheet).click()
  return {phone, elsa: Elsa}
}

test('a patient answers a form that a professional shares, reads and exports', async ({
  page,
  browser,
  request,
}) => {
  const {phone, elsa} = await openSheet({page, browser, request}, 'Share form')
  await page.getByRole('button', {name: 'Knee check-up'}).click()

  await phone.getByRole('button', {name: 'See form'}).click()
  const field = phone.getByRole('textbox', {name: 'Add your answer...'})
  await failOnce(request, elsa, {path: '/individualForms/', method: 'PUT'})
  await field.fill('The left')
  await field.press('Enter')
  await expect(phone.getByText('The answer could not be sent.')).toBeVisible()
  await expect(field).toHaveValue('The left')
  await field.press('Enter')
  await expect(phone.getByText('Question 2 (3)')).toBeVisible()

  // Another day.
  await field.fill('Since Mon')
  await phone.reload()
  await phone.getByRole('button', {name: 'See form'}).click()
  await expect(field).toHaveValue('Since Mon')
  await field.fill('Since May')
  await field.press('Enter')
  // Whoever has no answer leaves the question blank.
  await field.fill(' ')
  await field.press('Enter')
  await expect(phone.getByText('Epilogue')).toBeVisible()

  await page.getByRole('button', {name: 'See form'}).last().click()
  await expect(page.getByText('The left')).toBeVisible()
  await expect(page.getByText('Since May')).toBeVisible()
  await page.getByRole('button', {name: 'Export'}).click()
  const download = page.waitForEvent('download')
  await page.getByRole('button', {name: 'Confirm'}).click()
  const file = await readFile(await (await download).path())
  expect(file.subarray(0, 5).toString()).toBe('%PDF-')
})

test('a patient reads a template that a professional has filled in', async ({
  page,
  browser,
  request,
}) => {
  const {phone} = await openSheet({page, browser, request}, 'Share template')
  await page.getByRole('button', {name: 'Your appointment'}).click()
  await page.getByLabel('Date and time').fill('2030-05-02T14:30')
  await page.getByLabel('Location').selectOption('Room 2')
  await page.getByRole('textbox', {name: 'Reason'}).fill('A stiff knee')
  // A sheet that is closed by mistake keeps it all.
  await page.keyboard.press('Escape')
  await page.getByRole('button', {name: 'Share', exact: true}).click()
  await page.getByText('Share template').click()
  await page.getByRole('button', {name: 'Next'}).click()
  await page.getByRole('dialog').getByRole('button', {name: 'Share'}).click()
  await expect(page.getByRole('dialog')).toBeHidden()

  await phone.getByRole('link', {name: /Your appointment.*2030-05-02 14:30.*Room 2/}).click()
  await expect(seen(phone, 'Reason: A stiff knee')).toBeVisible()
  await expect(seen(phone, 'Please come ten minutes early.')).toBeVisible()
})

test('a template’s form stands still when its first letter is typed', async ({
  page,
  browser,
  request,
}) => {
  await openSheet({page, browser, request}, 'Share template')
  await page.getByRole('button', {name: 'Your appointment'}).click()
  const field = page.getByRole('textbox', {name: 'Reason'})
  await expect(field).toBeFocused()
  // The sheet slides in.
  await page.waitForTimeout(400)
  const before = await field.boundingBox()
  await page.keyboard.type('K')
  await expect(page.getByRole('button', {name: 'Next'})).toBeEnabled()
  expect(await field.boundingBox()).toEqual(before)
  // It keeps the room of a note that has gone.
  await expect(page.getByText('This field is required')).toBeHidden()
})
