/*
 * Tests the conversation between a professional and a patient: sending, confirming, loading older
 * messages, starting a call and inviting again. Each test builds its own clinic, opens the list of
 * patients as Amira and goes into a conversation from there. Faults that delay or refuse a request
 * are set just before the action they should meet. The last two tests measure the layout, once
 * under a phone's bars and once with larger text.
 */
import {type APIRequestContext, expect, type Locator, type Page, test} from '@playwright/test'
import {addScenario, control, failOnce, makeScenario, textsSentTo} from './people'
import {openPatients, signIn} from './steps'

/** Amira has written with Elsa, and much more with Karim. Sam hasn't opened the app yet. */
const makeClinic = async (request: APIRequestContext) => {
  // The const keeps the workspace's name as a literal type, so that it can match the key of the
  // workspace declared below.
  const patient = {lastName: 'Patient', patientOf: ['Harbour' as const]}
  const {Harbour, Amira, Elsa, Karim, Sam} = await makeScenario(request)(
    {Harbour: {}},
    {
      Amira: {lastName: 'Haddad', worksIn: ['Harbour']},
      Elsa: patient,
      Karim: patient,
      Sam: {...patient, pin: ''},
    },
    {
      conversations: [
        {workspace: 'Harbour', patient: 'Elsa', messages: 1},
        {workspace: 'Harbour', patient: 'Karim', messages: 120},
      ],
    },
  )
  // Karim also gets the workspace's id, which is needed later to add a message to his
  // conversation.
  return {amira: Amira, elsa: Elsa, karim: {...Karim, workspaceId: Harbour.uuid}, sam: Sam}
}

const openChat = (page: Page, name: string) => page.getByRole('button', {name}).click()
const field = (page: Page) => page.getByRole('textbox', {name: 'Type in your message...'})

test('a patient confirms what a professional has written', async ({page, browser, request}) => {
  const {amira, elsa} = await makeClinic(request)
  const phone = await browser.newPage({viewport: {width: 390, height: 844}})
  await signIn(phone, elsa)
  await openPatients(page, amira)
  await openChat(page, 'Elsa Patient')

  // Enter in the empty field must send nothing. A blank message would also upset the number of
  // groups counted at the end.
  await field(page).press('Enter')
  await field(page).fill('Only for walks.')
  await page.getByRole('checkbox', {name: 'Ask for confirmation'}).click()
  // Shift and Enter begin a new line, while Enter alone sends. Both lines therefore arrive as one
  // message.
  await page.keyboard.press('Shift+Enter')
  await page.keyboard.type('Stop if it hurts.')
  await page.keyboard.press('Enter')
  await expect(page.getByText('Confirmation requested')).toBeVisible()
  await expect(field(page)).toBeFocused()

  await expect(phone.getByText('Stop if it hurts.')).toBeVisible()
  // Pressed by keyboard, so the focus is on the button when the confirmation takes its place. It
  // must move on to the text that is read out, or a screen reader would lose its position.
  await phone.getByRole('button', {name: 'Confirm'}).press('Enter')
  // Read out there, where one goes on.
  await expect(phone.locator('[aria-live]:focus')).toContainText('Confirmed')
  await expect(page.getByText(/confirmed by Elsa/)).toBeVisible()
  await expect(page.getByRole('group')).toHaveCount(3)
})

test('whoever opens two conversations quickly sees each as it is', async ({page, request}) => {
  const {amira, elsa, karim} = await makeClinic(request)
  await openPatients(page, amira)
  const path = '/chat/groups/messages$'
  // Holds back one request by two seconds, the first that Amira's page makes for messages. That is
  // Elsa's, and Karim's then overtakes it.
  await control(request, 'faults', {
    path,
    method: 'GET',
    person: amira.id,
    times: 1,
    delayMs: 2_000,
  })
  // The wait begins before the conversation is opened. It is tied to Elsa's id, so Karim's faster
  // answer can't end it.
  const late = page.waitForResponse(
    response => response.url().includes(elsa.individualId) && response.url().includes('toTime'),
  )
  await openChat(page, 'Elsa Patient')
  await field(page).fill('For Elsa only')
  await page.goBack()
  await openChat(page, 'Karim Patient')
  await expect(page.getByText(/^120\./)).toBeVisible()
  // Screen readers, too, come to the newest last.
  await expect(page.getByRole('group').last()).toContainText('120.')
  // The text meant for Elsa must not follow into Karim's field.
  await expect(field(page)).toBeEmpty()
  // Only now Elsa's messages arrive. They don't end Karim's.
  await late
  // At the first attempt, older ones can't be had.
  await failOnce(request, amira, {path, method: 'GET'})
  // The wheel scrolls what lies under the pointer, so the pointer is first put over the messages.
  await page.getByText(/^120\./).hover()
  // Older messages come in after scrolling, and the first request for them fails. The block
  // therefore repeats, and its short wait of 100 ms lets it soon scroll again.
  await expect(async () => {
    await page.mouse.wheel(0, -5_000)
    // Without the exact match, "11." or "21." would fit as well and end the scrolling too early.
    await expect(page.getByText('1.', {exact: true})).toBeInViewport({timeout: 100})
  }).toPass()

  const messages = [{workspace: karim.workspaceId, patient: karim.id, text: 'One more thing'}]
  await addScenario(request, {messages})
  // The reader is far up at the first message, so the new one is announced by a button and the
  // list doesn't jump. Pressing it leads down to the message.
  await page.getByRole('button', {name: '1 unread'}).click()
  await expect(page.getByText('One more thing')).toBeInViewport()
})

test('a call that can’t be made says so, and two presses make one', async ({page, request}) => {
  const {amira} = await makeClinic(request)
  await openPatients(page, amira)
  await openChat(page, 'Elsa Patient')
  await failOnce(request, amira, {path: '/meetings$', method: 'POST'})
  const call = page.getByRole('button', {name: 'Call Elsa Patient'})
  await call.click()
  await expect(page.getByText('Error, video call could not connect.')).toBeVisible()

  await call.dblclick()
  await expect(page).toHaveURL(/\/meetings\/.+\/call/)
  // The server's record of requests tells how many meetings were made. The refused first call is
  // in it too, so only posts answered with 200 are counted.
  const asked = await request.get('/controls/requests', {
    params: {path: '/meetings$', person: amira.id},
  })
  const made = (await asked.json()).filter(
    ({method, status}: {method: string; status: number}) => method === 'POST' && status === 200,
  )
  expect(made).toHaveLength(1)
})

test('a professional invites a patient again who has not come', async ({page, request}) => {
  const {amira, sam} = await makeClinic(request)
  await openPatients(page, amira)
  await page.getByRole('searchbox').fill('Sam')
  await openChat(page, 'Sam Patient')
  await page.getByRole('link', {name: 'Resend Invitation'}).click()
  const dialog = page.getByRole('dialog', {name: /Resend invitation to Sam/})
  await failOnce(request, amira, {path: '/send-patient-invitation$'})
  await dialog.getByRole('button', {name: 'Send'}).click()
  await expect(page.getByText('Error. Try again.')).toBeVisible()

  await page.getByRole('link', {name: 'Resend Invitation'}).click()
  await dialog.getByRole('button', {name: 'Send'}).click()
  await expect(page.getByText('We have sent an invitation')).toBeVisible()
  await expect(page.getByRole('link', {name: 'Resend Invitation'})).toBeHidden()
  // Send was pressed twice, but the first request was refused, so the patient may have received
  // one text and no more.
  expect(await textsSentTo(request, sam.phoneNumber)).toHaveLength(1)
})

test('a phone’s own bars lie over nothing that one presses', async ({page, request}) => {
  const {amira} = await makeClinic(request)
  await page.setViewportSize({width: 390, height: 844})
  const devtools = await page.context().newCDPSession(page)
  // Reserves 59 pixels at the top and 34 at the bottom. On a screen 844 high, a control must then
  // lie between 59 and 810.
  await devtools.send('Emulation.setSafeAreaInsetsOverride', {insets: {top: 59, bottom: 34}})
  const expectClear = async (control: Locator) => {
    const box = await control.boundingBox()
    expect(box?.y).toBeGreaterThanOrEqual(59)
    // A control that isn't visible has no box, and the comparison then fails instead of passing
    // unnoticed.
    expect(box && box.y + box.height).toBeLessThanOrEqual(844 - 34)
  }

  await openPatients(page, amira)
  await expectClear(page.getByRole('tab', {name: 'Home'}))
  await openChat(page, 'Elsa Patient')
  await expectClear(page.getByRole('button', {name: 'Back'}))
  await expectClear(field(page))
  await page.getByRole('button', {name: 'Share', exact: true}).click()
  await expectClear(page.getByRole('button', {name: 'Cancel'}))
})

test('with larger text, one still sees two lines of what one writes', async ({page, request}) => {
  const {amira} = await makeClinic(request)
  await openPatients(page, amira)
  await openChat(page, 'Elsa Patient')
  const {line, room} = await field(page).evaluate(element => {
    // Doubles the height of a line within the page, for example from 24 to 48 pixels. Reading
    // clientHeight afterwards makes the browser lay out again, so the room is measured with the
    // larger text.
    const line = 2 * Number.parseFloat(getComputedStyle(element).lineHeight)
    element.style.lineHeight = `${line}px`
    return {line, room: element.clientHeight}
  })
  // Guards the check below: a line height that isn't a number would fail here.
  expect(line).toBeGreaterThan(40)
  expect(room).toBeGreaterThanOrEqual(2 * line)
})
