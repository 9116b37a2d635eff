/*
 * Sends one message from a professional to several patients and checks who receives it and how
 * often. The first attempt is made to fail and the second is a double click, so the patients' own
 * pages at the end show whether anything was lost or sent twice.
 */
import {expect, test} from '@playwright/test'
import {failOnce, makeScenario} from './people'
import {openPatients, seen, signIn} from './steps'

test('a message to many reaches each of them once, though it fails at first', async ({
  page,
  browser,
  request,
}) => {
  const {amira, elsa, sam} = await makeScenario(request)(
    {harbour: {}},
    {
      amira: {worksIn: ['harbour']},
      elsa: {patientOf: ['harbour']},
      karim: {patientOf: ['harbour']},
      sam: {patientOf: ['harbour']},
    },
  )
  await openPatients(page, amira)
  await page.getByRole('button', {name: 'Add', exact: true}).click()
  await page.getByRole('dialog').getByRole('button', {name: 'Broadcast message'}).click()
  await page.getByRole('button', {name: 'Select all'}).click()
  await page.getByRole('searchbox').fill('sam')
  // Everybody was selected before, so this click takes Sam out and leaves two.
  await page.getByRole('checkbox', {name: /Sam/}).click()
  await page.getByRole('button', {name: 'Next'}).click()
  // The names may come in either order, but the anchors leave no room for a third one.
  await expect(seen(page, 'Elsa Tester')).toHaveText(
    /^(Elsa Tester, Karim Tester|Karim Tester, Elsa Tester)$/,
  )

  const text = page.getByRole('textbox', {name: 'Write a message'})
  await failOnce(request, amira, {path: 'broadcast', method: 'POST'})
  // The return key belongs to the letter, and sends nothing.
  await text.pressSequentially('Closed on Monday.\nTake 2 mg as before.')
  await page.getByRole('button', {name: 'Send'}).click()
  await expect(seen(page, /could not be sent/)).toBeVisible()
  await expect(text).toHaveValue('Closed on Monday.\nTake 2 mg as before.')
  // Two clicks in a row must still give one message, which the count of 1 for Elsa proves below.
  await page.getByRole('button', {name: 'Send'}).dblclick()
  await expect(page.getByText('sent out to 2 patients')).toBeVisible()

  for (const [patient, count] of [
    [elsa, 1],
    [sam, 0],
  ] as const) {
    const phone = await browser.newPage({viewport: {width: 390, height: 844}})
    await signIn(phone, patient)
    // A page that is still loading shows no message either, so Sam's count of 0 means something
    // only once the chat is there.
    await expect(phone.getByRole('textbox', {name: 'Type in your message'})).toBeVisible()
    await expect(phone.getByText('Closed on Monday.')).toHaveCount(count)
  }
})
