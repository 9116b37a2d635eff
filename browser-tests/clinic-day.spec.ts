/*
 * Plays one working day through two professionals and a new patient, from the invitation by text
 * message to the patient's logout. The steps share their pages and build on each other: the phone
 * number made at the start leads to the links for the first login and the call, and the note
 * written by one professional is read by the other. A step that fails therefore ends the whole
 * test.
 */
import {type APIRequestContext, expect, type Page, test} from '@playwright/test'
import {addScenario, makeScenario, textsSentTo} from './people'
import {acceptInvitation, framesIn, openPatient, openPatients, picture, seen} from './steps'

/**
 * Screens left behind can stay in the page, so hidden buttons are filtered out. A click still
 * fails if two visible buttons match, which is why some names are anchored with ^.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', {name}).filter({visible: true}).click()
const field = (page: Page) => page.getByRole('textbox', {name: 'Type in your message'})
/**
 * Joins the texts sent to a number and takes the first link that directly follows the given words.
 * The call needs 'Join here: ' because the invitation link was sent to the same number earlier.
 * Without a match the result is an empty string.
 */
const findLink = async (request: APIRequestContext, to: string, before = '') =>
  new RegExp(`${before}(http\\S+)`).exec((await textsSentTo(request, to)).join(' '))?.[1] ?? ''

test('a day in a clinic: a new patient is invited, cared for and handed to a colleague', async ({
  page,
  browser,
  request,
}) => {
  // All steps count as one test, which gets four minutes in place of the configured limit.
  test.setTimeout(240_000)
  const {Harbour, Amira, Noor} = await makeScenario(request)(
    {Harbour: {}},
    {Amira: {worksIn: ['Harbour']}, Noor: {worksIn: ['Harbour']}},
  )
  await addScenario(request, {
    forms: [{workspace: Harbour.uuid, title: 'Knee check-up', questions: ['Which knee?']}],
  })
  // The slice drops the leading '0.' and keeps up to seven digits: 0.7312345678 gives 7312345, and
  // so +46727312345. A fresh number keeps the texts of other runs out of the search for links.
  const phoneNumber = `+4672${String(Math.random()).slice(2, 9)}`
  const phone = await browser.newPage({viewport: {width: 390, height: 844}})

  await test.step('invited', async () => {
    await openPatients(page, Amira)
    await press(page, 'Add')
    await page.getByRole('dialog').getByRole('button', {name: 'New patient'}).click()
    await press(page, /Enter manually/)
    await page.getByRole('textbox', {name: 'Phone number'}).fill(phoneNumber)
    await press(page, 'Add 1 patient')
    await press(page, 'Next')
    await press(page, /^Send invite/)
    await press(page, 'Ok, sounds good!')
  })

  await test.step('first login', async () => {
    await phone.goto(await findLink(request, phoneNumber))
    await acceptInvitation(phone, {firstName: 'Ada', lastName: 'Alm', phoneNumber})
  })

  await test.step('chat', async () => {
    // The browser may drop a page while somebody writes.
    await field(phone).fill('My knee hurts.')
    await phone.reload()
    await expect(field(phone)).toHaveValue('My knee hurts.')
    await field(phone).press('Enter')
    // The professional's page isn't reloaded here, so the new message has to reach its list by
    // itself.
    await press(page, /Ada Alm.*1 unread/)
    await expect(seen(page, 'My knee hurts.')).toBeVisible()
    await field(page).fill('Please answer some questions first.')
    await field(page).press('Enter')
    await expect(seen(phone, 'Please answer some questions first.')).toBeVisible()
  })

  await test.step('form', async () => {
    await press(page, 'Share')
    await page.getByText('Share form').click()
    await press(page, 'Knee check-up')
    await press(phone, 'See form')
    await phone.getByRole('textbox', {name: 'Add your answer...'}).fill('The left')
    await phone.keyboard.press('Enter')
    await expect(phone.getByText('Epilogue')).toBeVisible()
    // The patient's answers are announced below the form.
    const forms = page.getByRole('button', {name: 'See form'})
    // With only one button there, last() would pick the form itself. Waiting for two makes sure
    // that it picks the answers.
    await expect(forms).toHaveCount(2)
    await forms.last().click()
    await expect(seen(page, 'The left')).toBeVisible()
  })

  await test.step('appointment', async () => {
    await page.goto('/pro/meetings')
    await press(page, 'New appointment')
    await page.getByRole('textbox', {name: 'Title'}).fill('Look at the knee')
    // Not over when the minute turns, and so close that its call is open.
    const soon = new Date(Date.now() + 5 * 60_000)
    // The Swedish locale writes a local time as '2040-05-01 08:00:00'. Its first 16 characters
    // with a T in the gap, '2040-05-01T08:00', are what the field takes. An ISO string would be in
    // UTC and could be hours off.
    const localTime = soon.toLocaleString('sv').slice(0, 16).replace(' ', 'T')
    await page.getByLabel('Start Time').fill(localTime)
    await press(page, /^Participants/)
    await page.getByRole('checkbox', {name: 'Ada Alm'}).click()
    await press(page, 'Done')
    await press(page, 'Next')
    // The screens before and after this point both have a Next button. Without the wait, the
    // second click could land on the first screen again.
    await expect(page).toHaveURL(/invite\/message/)
    await press(page, 'Next')
    await press(page, /^Send invite/)
    await press(page, 'Ok, sounds good!')
  })

  await test.step('call', async () => {
    // By now the number has received more than one link, so the words in front of it choose the
    // one for the call.
    await phone.goto(await findLink(request, phoneNumber, 'Join here: '))
    await page.goto('/pro/meetings')
    await press(page, 'Next')
    await press(page, 'Ok!')
    await press(page, /^Look at the knee/)
    await press(page, 'Admit')
    for (const person of [page, phone]) {
      // This count has to come first: the minimum of an empty list is Infinity, which would pass
      // the next check with no video at all. Taking the minimum means that a single video without
      // frames is enough to fail.
      await expect(person.locator('video')).toHaveCount(2)
      await expect.poll(async () => Math.min(...(await framesIn(person)))).toBeGreaterThan(0)
    }
    await press(phone, 'end')
    await press(page, 'end')
    for (const person of [phone, page]) await press(person, 'Close')
  })

  await test.step('note and post', async () => {
    await page.getByRole('tab', {name: /^Patients/}).click()
    await press(page, /^Ada Alm/)
    await press(page, 'Notes')
    await press(page, 'New note')
    await page.getByRole('textbox', {name: 'Write your note here...'}).fill('Rest for 2*3 days.')
    await press(page, 'Done')
    await expect(seen(page, 'Rest for 2*3 days.')).toBeVisible()
    // The way back in the browser's history takes a moment, and would lead away from the next page.
    await expect(page).toHaveURL(/case-notes$/)

    await page.goto('/library/new')
    await page.getByRole('textbox', {name: 'Title'}).fill('Kind to your knees')
    await page.getByRole('textbox', {name: 'Add body text...'}).fill('Take the stairs slowly.')
    await press(page, 'Add image or video')
    // The wait begins before the click that opens the chooser, and is resolved after it.
    const chooser = page.waitForEvent('filechooser')
    await press(page, 'Upload image or video')
    await (await chooser).setFiles(picture)
    await press(page, 'Done')
    await press(page, 'Publish')
    // The dialog has a Publish button of the same name as the one that opened it, so the search is
    // limited to the dialog.
    await page.getByRole('dialog').getByRole('button', {name: 'Publish'}).click()
    await phone.getByRole('tab', {name: 'Posts'}).click()
    await phone.getByRole('link', {name: /^Kind to your knees/}).click()
    await expect(seen(phone, 'Take the stairs slowly.')).toBeVisible()
  })

  await test.step('resolved by a colleague', async () => {
    // A page made from the browser has its own context, so Noor's login doesn't replace Amira's.
    const colleague = await browser.newPage()
    await openPatient(colleague, Noor, 'Ada Alm')
    await press(colleague, 'Notes')
    await expect(seen(colleague, 'Rest for 2*3 days.')).toBeVisible()
    await press(colleague, 'Back')
    await press(colleague, 'Mark resolved')
    await page.goto('/pro/contacts')
    await press(page, /^Ada Alm/)
    // Amira's page is loaded anew above and must name the colleague who resolved the conversation.
    await expect(seen(page, /^By Noor/)).toBeVisible()
  })

  await test.step('logout', async () => {
    await phone.goto('/patient/more')
    await press(phone, 'Logout')
    await expect(phone.getByRole('button', {name: 'Log In'})).toBeVisible()
  })
})
