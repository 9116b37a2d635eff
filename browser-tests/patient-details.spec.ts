/*
 * Works through the panel with a patient's details: tags, assigned colleagues, export and
 * deletion. The long test keeps a second browser page open as Jonas, whose list shows what has
 * really been saved while Amira moves between two patients. Its steps build on each other, as the
 * tags typed at the start are checked again before the export. The short test covers a press just
 * beside a tag on a phone.
 */
import {readFile} from 'node:fs/promises'
import {type APIRequestContext, devices, expect, type Page, test} from '@playwright/test'

import {addScenario, control, failOnce, makeScenario} from './people'
import {openPatients, seen} from './steps'

/** Amira and Jonas work together. Elsa and Karim are their patients. */
const makeClinic = async (request: APIRequestContext) => {
  const {Amira, Jonas, Elsa, Harbour} = await makeScenario(request)(
    {Harbour: {}},
    {
      Amira: {lastName: 'Haddad', worksIn: ['Harbour']},
      Jonas: {lastName: 'Berg', worksIn: ['Harbour']},
      Elsa: {lastName: 'Nyström', patientOf: ['Harbour']},
      Karim: {lastName: 'Lindqvist', patientOf: ['Harbour']},
    },
  )
  const conversation = {workspace: Harbour.uuid, patient: Elsa.id, messages: 30}
  await addScenario(request, {conversations: [conversation]})
  return {amira: Amira, jonas: Jonas}
}

const openDetails = async (page: Page, name: string) => {
  // Narrows the list to the patient, opens the conversation and from there the details. The list
  // of patients must be on screen when this starts.
  await page.getByRole('searchbox').fill(name)
  await page.getByRole('button', {name}).first().click()
  // The conversation's header leads on.
  await expect(page.getByRole('textbox', {name: 'Type in your message...'})).toBeVisible()
  // The name has to stand at the start, which leaves out a button such as "Call Elsa". The last
  // match is taken, as the patient's button in the list may fit too.
  await page
    .getByRole('button', {name: new RegExp(`^${name}`)})
    .last()
    .click()
  await expect(page.getByText('Assigned to')).toBeVisible()
}
const tags = (page: Page) => page.getByRole('button', {name: /^Remove /})

test('tags, colleagues, export and deletion belong to the patient on screen', async ({
  page,
  browser,
  request,
}) => {
  const {amira, jonas} = await makeClinic(request)
  const colleague = await browser.newPage()
  await openPatients(colleague, jonas)
  await openPatients(page, amira)
  await openDetails(page, 'Elsa Nyström')

  // Whoever types on still reads that a tag was not saved.
  const field = page.getByRole('textbox', {name: 'Tags'})
  await failOnce(request, amira, {path: 'individuals/', method: 'PATCH'})
  // The space ends a tag and saves it. This first one is refused, so "nuts" must not stay among
  // the tags.
  await field.pressSequentially('nuts ')
  await expect(seen(page, 'Error. Try again.')).toBeVisible()
  await field.pressSequentially('knee ')
  await expect(tags(page)).toHaveText(['knee'])
  // Saving "knee" has worked, yet the message about "nuts" must still be there.
  await expect(seen(page, 'Error. Try again.')).toBeVisible()

  // Slower than the typing, and after two of them she has gone on to somebody else.
  await control(request, 'faults', {
    path: 'individuals/',
    method: 'PATCH',
    person: amira.id,
    delayMs: 300,
  })
  // Adds two tags and removes the first of them at once, while each request takes 300 ms longer.
  // The changes must reach the server in this order, though the page is left before they are
  // through.
  await field.pressSequentially('hip swims ')
  await tags(page).filter({hasText: 'hip'}).click()
  await page.goBack()
  await page.goBack()
  await openDetails(page, 'Karim Lindqvist')
  await expect(colleague.getByRole('button', {name: 'Elsa Nyström'})).toBeVisible()
  // Jonas finds Elsa by "swims" but not by "hip", so both the late addition and the removal have
  // been saved.
  await colleague.getByRole('searchbox').fill('swims')
  await expect(colleague.getByText(/^1 of 2 patients/)).toBeVisible()
  // Answers for Elsa may still come in while Karim is on screen. None of her tags may appear with
  // him.
  await expect(tags(page)).toHaveCount(0)
  await colleague.getByRole('searchbox').fill('hip')
  await expect(colleague.getByRole('button', {name: 'Elsa Nyström'})).toBeHidden()

  // Nobody looks after Karim yet.
  await page.getByRole('button', {name: 'Assign / Unassign'}).click()
  await page.getByRole('checkbox', {name: /Jonas/}).click()
  await failOnce(request, amira, {path: '/representatives$', method: 'POST'})
  await page.getByRole('button', {name: 'Done'}).click()
  await expect(page.getByText('Something went wrong').filter({visible: true}).first()).toBeVisible()
  // The choice has survived the failed try. The second of the two quick presses must neither undo
  // the assignment nor lead away from the details.
  await page.getByRole('button', {name: 'Done'}).dblclick()
  await expect(page.getByText('Assigned to')).toBeVisible()
  await expect(page.getByText('Jonas Berg').filter({visible: true}).first()).toBeVisible()
  await colleague.getByRole('searchbox').fill('')
  await expect(colleague.getByRole('button', {name: 'Karim Lindqvist'})).toBeVisible()

  await page.goBack()
  await page.goBack()
  await openDetails(page, 'Elsa Nyström')
  // Of the four tags typed, "nuts" was refused and "hip" removed, which leaves these two in their
  // order.
  await expect(tags(page)).toHaveText(['knee', 'swims'])
  await page.getByRole('button', {name: 'Export conversation'}).click()
  const download = page.waitForEvent('download')
  await page.getByRole('button', {name: 'Export', exact: true}).click()
  // Latin-1 turns each byte into one character, so a binary file can be read as text and its
  // opening %PDF compared.
  const file = await readFile(await (await download).path(), 'latin1')
  expect(file).toMatch(/^%PDF/)

  // The server has deleted her, though the answer is lost.
  await control(request, 'faults', {path: '_deactivate$', person: amira.id, isLost: true, times: 1})
  await page.getByRole('button', {name: 'Delete from Harbour'}).click()
  await page.getByRole('dialog').getByRole('button', {name: 'Delete', exact: true}).click()
  await expect(page.getByText('Elsa Nyström has been deleted from Harbour.')).toBeVisible()
})

test('a finger that just misses a tag still takes it away', async ({browser, request}) => {
  const {amira} = await makeClinic(request)
  // Takes the phone's browser name and screen size but not its touch input, so the press below is
  // a plain click at an exact point.
  const {userAgent, viewport} = devices['Pixel 7']
  const phone = await browser.newPage({userAgent, viewport})
  await openPatients(phone, amira)
  await openDetails(phone, 'Elsa Nyström')
  await phone.getByRole('textbox', {name: 'Tags'}).pressSequentially('knee ')
  // Chromium would move a tap to what can be pressed nearby. Not every browser does.
  await tags(phone).click({position: {x: 20, y: -5}})
  // The click was 5 pixels above the tag's upper edge. It counts because the area that reacts is
  // larger than the tag's own box.
  await expect(tags(phone)).toHaveCount(0)
})
