/*
 * Creates a scheduled message and shares a care plan from a patient's chat, then finds both in the
 * patient's details. The message is changed and deleted there, so the later steps depend on the
 * text and time saved in the first ones.
 */
import {expect, test} from '@playwright/test'
import {addPatient, addScenario, makePerson} from './people'
import {openPatient, seen} from './steps'

test('a scheduled message and a care plan are made from the chat, and changed in the patient’s details', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  const workspace = professional.workspaceId
  await addPatient(request, workspace, {firstName: 'Per', lastName: 'Alm'})
  await addScenario(request, {carePlans: [{workspace, title: 'Back on your feet'}]})
  await openPatient(page, professional, 'Per Alm')
  // Several buttons can be called Share at once: the first one opens the menu, while the care plan
  // step below presses the last one to confirm.
  const share = async (what: string) => {
    await page.getByRole('button', {name: 'Share', exact: true}).first().click()
    await page.getByText(what, {exact: true}).click()
  }

  await share('Schedule a message')
  const text = page.getByRole('textbox', {name: 'Your message..', exact: true})
  const time = page.getByLabel('Date and time')
  const save = page.getByRole('button', {name: 'Save'})
  await text.fill('Take 2*500 mg in the morning.')
  // There is no 31 April, and no other day takes its place.
  await time.fill('2040-05-01T08:00')
  // Focus starts at the month, so typing 0431 turns 1 May into 31 April. Playwright's fill would
  // refuse such a date before the form could see it.
  await time.focus()
  await page.keyboard.type('0431')
  // Forcing the click skips the wait for a clickable button, so saving is tried in any state of
  // the form.
  await save.click({force: true})
  await expect(time).toHaveAttribute('aria-invalid', 'true')
  await time.fill('2040-05-01T08:00')
  await save.click()
  await expect(seen(page, /Your scheduled message has successfully been created/)).toBeVisible()

  await share('Share care plan')
  await page.getByRole('button', {name: 'Back on your feet'}).click()
  await page.getByRole('button', {name: 'Share', exact: true}).last().click()
  await expect(seen(page, 'The care plan has been shared with Per Alm')).toBeVisible()

  await page
    .getByRole('button', {name: /Per Alm/})
    .first()
    .click()
  await expect(seen(page, 'Back on your feet')).toBeVisible()
  await expect(seen(page, '2040-05-01 08:00')).toBeVisible()
  // The button's name goes on with the rest of the date. Matching only the year finds it again
  // after the day has changed.
  await page.getByRole('button', {name: 'Edit: 2040'}).click()
  // Locators are looked up anew at each use, so the ones made for the first form also find the
  // fields of this one.
  await expect(text).toHaveValue('Take 2*500 mg in the morning.')
  await time.fill('2040-05-02T09:30')
  await page.getByRole('button', {name: 'Done'}).click()
  await expect(seen(page, '2040-05-02 09:30')).toBeVisible()
  await page.getByRole('button', {name: 'Edit: 2040'}).click()
  await page.getByRole('button', {name: 'Delete scheduled message'}).click()
  await page.getByRole('button', {name: 'Delete', exact: true}).last().click()
  await expect(seen(page, 'Scheduled message has been removed')).toBeVisible()
  // The notice alone doesn't prove the removal, so the entry itself must go as well.
  await expect(seen(page, '2040-05-02 09:30')).toHaveCount(0)
})
