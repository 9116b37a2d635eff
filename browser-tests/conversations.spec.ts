/*
 * Follows chat messages between colleagues, and between a patient and a clinic, through live
 * delivery, unread counts, failures and resending. Most tests start from the same small clinic,
 * write through the real text box and check the other person's page or the same page after a
 * reload. Failures come from going offline or from faults prepared in the backend, which must be
 * in place before the message is written.
 */
import {type APIRequestContext, expect, type Page, test} from '@playwright/test'
import {control, failOnce, makeScenario, type Person} from './people'
import {openPatients, share, signIn, typePin} from './steps'

/**
 * The number of messages already in Elsa's conversation is 1 by default; the test about turning
 * the phone asks for more so that the list can scroll.
 */
const makeClinic = async (request: APIRequestContext, messages = 1) => {
  const {Amira, Jonas, Elsa} = await makeScenario(request)(
    {Harbour: {}},
    {
      Amira: {lastName: 'Haddad', worksIn: ['Harbour']},
      Jonas: {lastName: 'Berg', worksIn: ['Harbour']},
      Elsa: {lastName: 'Nyström', patientOf: ['Harbour']},
    },
    {conversations: [{workspace: 'Harbour', patient: 'Elsa', messages}]},
  )
  return {amira: Amira, jonas: Jonas, elsa: Elsa}
}

/**
 * Enter reaches the text box because filling it also gives it the focus. The function doesn't wait
 * for the message to be sent, so callers that depend on this must check for it.
 */
const write = async (page: Page, text: string) => {
  await page.getByRole('textbox', {name: 'Type in your message...'}).fill(text)
  await page.keyboard.press('Enter')
}
/**
 * Finds a message by any part of its text, ignoring case. If the part fits several messages,
 * checks that expect a single one fail.
 */
const message = (page: Page, text: string) => page.getByRole('group').filter({hasText: text})
const openTeamChat = async (page: Page, person: Person) => {
  await signIn(page, person)
  await page.getByRole('tab', {name: 'Colleagues'}).click()
}
/**
 * Goes through the list of patients, so this is for professionals; patients see their conversation
 * right after signing in.
 */
const openPatientChat = async (page: Page, person: Person) => {
  await openPatients(page, person)
  await page.getByRole('button', {name: 'Elsa Nyström'}).click()
}

test('colleagues see each other’s messages at once', async ({page, browser, request}) => {
  const {amira, jonas} = await makeClinic(request)
  const other = await browser.newPage()
  await openTeamChat(page, amira)
  await openTeamChat(other, jonas)
  // The empty chat has to be there first. Otherwise the message could arrive with the first load
  // and prove nothing about live delivery.
  await expect(other.getByText('Add the first message')).toBeVisible()

  await write(page, 'Could somebody take my 15:00?')
  // One second is the point of this check: a message fetched by a slow refresh would come too
  // late.
  await expect(message(other, 'my 15:00?')).toContainText('Amira Haddad', {timeout: 1_000})
  await write(other, 'I can.')
  await expect(message(page, 'I can.')).toContainText('Jonas Berg', {timeout: 1_000})
})

// Each row holds the title, the kind of membership, the tab with the chat and a tab to leave it
// for. As constants the memberships keep their literal types, so they can serve as a key below.
for (const [who, roles, chat, elsewhere] of [
  ['a professional', 'worksIn', 'Colleagues', 'Home'],
  ['a patient', 'patientOf', 'Messages', 'Posts'],
] as const) {
  test(`${who} finds the messages again after a look into another clinic`, async ({
    page,
    request,
  }) => {
    const {Lucie} = await makeScenario(request)(
      {Harbour: {}, Meadow: {}},
      {Lucie: {[roles]: ['Harbour', 'Meadow']}},
    )
    await signIn(page, Lucie)
    await page.getByRole('tab', {name: chat}).click()
    await write(page, 'The key is at the desk')
    // The time behind the text, such as 14:05, is the sign that the message was sent. Leaving
    // earlier could test an unsent one.
    await expect(message(page, 'The key')).toContainText(/desk.*\d+:\d\d/)
    await page.getByRole('tab', {name: elsewhere}).click()
    for (const clinic of ['Meadow', 'Harbour']) {
      await page.getByRole('button', {name: 'Workspaces'}).click()
      await page.getByRole('button', {name: clinic}).click()
      // The heading shows that the switch is complete before the next one starts.
      await expect(page.getByRole('heading', {name: clinic}).first()).toBeVisible()
    }
    await page.getByRole('tab', {name: chat}).click()
    await expect(message(page, 'The key')).toBeVisible()
  })
}

test('a patient hears of a message while reading something else', async ({
  page,
  browser,
  request,
}) => {
  const {amira, elsa} = await makeClinic(request)
  await signIn(page, elsa)
  // The name must match as a whole: 'Messages' doesn't find 'Messages, 1 unread', so finding it
  // later means that nothing is unread.
  const tab = (name: string) => page.getByRole('tab', {name, exact: true})
  await tab('Posts').click()
  const other = await browser.newPage()
  await openPatientChat(other, amira)
  await write(other, 'Only for walks.')
  await tab('Messages, 1 unread').click()
  await expect(message(page, 'Only for walks.')).toBeVisible()
  await tab('Posts').click()
  await expect(tab('Messages')).toBeVisible()
})

test('whoever comes back to the page sees what came while another tab was in front', async ({
  page,
  browser,
  request,
}) => {
  const {amira, elsa} = await makeClinic(request)
  // Opening another page doesn't hide this one for Playwright, so the state is overridden and its
  // event sent by hand. The property must stay configurable, or the second call couldn't change it
  // back.
  const show = (on: Page, visibilityState: 'visible' | 'hidden') =>
    on.evaluate(value => {
      Object.defineProperty(document, 'visibilityState', {value, configurable: true})
      document.dispatchEvent(new Event('visibilitychange'))
    }, visibilityState)
  const tab = (on: Page, name: string) => on.getByRole('tab', {name, exact: true})
  // Waits for the time on each message, so all of them have been sent when the other page is shown
  // again.
  const send = async (on: Page, ...texts: string[]) => {
    for (const text of texts) {
      await write(on, text)
      await expect(message(on, text)).toContainText(/\d+:\d\d/)
    }
  }

  await signIn(page, elsa)
  await tab(page, 'Posts').click()
  const other = await browser.newPage()
  await openPatientChat(other, amira)
  await show(page, 'hidden')
  await send(other, 'Only for walks.', 'Take it off at night.')
  // Both messages have been sent, yet the hidden page still shows no count. It has to catch up
  // once it is visible.
  await expect(tab(page, 'Messages')).toBeVisible()
  await show(page, 'visible')
  await tab(page, 'Messages, 2 unread').click()

  await other.goto('/')
  // An open conversation counts as one, also when all of it has been read.
  await expect(tab(other, 'Patients, 1 unread')).toBeVisible()
  await show(other, 'hidden')
  await send(page, 'I will.', 'Thank you!')
  await show(other, 'visible')
  // The two new messages make 2 and not 3, so the one counted for the open conversation isn't
  // added to them.
  await expect(tab(other, 'Patients, 2 unread')).toBeVisible()
})

test('without push messages an answer comes within seconds', async ({page, browser, request}) => {
  const {amira, elsa} = await makeClinic(request)
  // Must come before signing in, because only sockets opened afterwards are caught. Each is closed
  // at once, so messages have to arrive in another way.
  await page.routeWebSocket(/push\/events/, socket => socket.close())
  await signIn(page, elsa)
  const other = await browser.newPage()
  await openPatientChat(other, amira)
  // The second message shows that the page keeps looking after it has found the first.
  for (const text of ['Only for walks.', 'Take it off at night.']) {
    await write(other, text)
    await expect(message(page, text)).toBeVisible()
  }
})

test('a message that failed goes out once, on the tap', async ({page, request}) => {
  const {elsa} = await makeClinic(request)
  await signIn(page, elsa)
  await expect(message(page, '1.')).toBeVisible()
  await page.context().setOffline(true)
  await write(page, 'I am late')
  await expect(page.getByText('Error. Tap to resend.')).toBeVisible()
  await page.context().setOffline(false)
  // It is there again when the page is.
  await page.reload()
  // The second click of the pair comes while the first may still be sending, and must not send the
  // message again.
  await page.getByText('Error. Tap to resend.').dblclick()
  // The time must follow the text directly, with no error left between them.
  await expect(message(page, 'I am late')).toContainText(/late\d+:\d\d/)

  // After a reload the list no longer rests on what the page remembered, so a message sent twice
  // would show up here.
  await page.reload()
  await expect(message(page, 'I am late')).toHaveCount(1)
})

test('a message that fails once its conversation is left is told, and waits there', async ({
  page,
  request,
}) => {
  const {amira} = await makeClinic(request)
  // The clock has to be replaced before the app loads, or its timers would keep to real time.
  await page.clock.install()
  await openPatientChat(page, amira)
  const path = '/messages$'
  // Both messages fail, each after two seconds, which leaves time to go back before the first
  // failure is known.
  await control(request, 'faults', {
    path,
    method: 'POST',
    person: amira.id,
    times: 2,
    status: 500,
    delayMs: 2_000,
  })
  await write(page, 'Stop warfarin today')
  await write(page, 'Call me')
  await page.getByRole('button', {name: 'Back'}).click()
  // One dialog stands for both failed messages and names the patient, since the conversation is no
  // longer open.
  const dialog = page.getByRole('dialog', {name: 'Elsa Nyström. Error. Try again.'})
  // Whoever still types is left alone.
  await page.clock.fastForward('00:10')
  await expect(dialog).toBeVisible()
  // Nobody is there to read it before the PIN lock.
  await page.clock.fastForward('04:00:10')
  // The jumps are ten seconds and then four hours and ten seconds. The second one passes the PIN
  // lock, so the PIN is needed before the dialog can be answered.
  await typePin(page)
  await page.clock.fastForward('00:10')
  await dialog.getByRole('button', {name: 'OK'}).click()
  await page.getByRole('tab', {name: /^Patients/}).click()
  await page.getByRole('button', {name: 'Elsa Nyström'}).click()
  // Closing the dialog doesn't discard anything: both messages wait in the conversation to be sent
  // again.
  await expect(page.getByText('Error. Tap to resend.')).toHaveCount(2)
  await expect(dialog).toBeHidden()
})

test('a message sent again from further up stays in sight', async ({page, request}) => {
  const {elsa} = await makeClinic(request)
  // Only the first message meets this failure; the twenty that follow go through.
  await failOnce(request, elsa, {path: '/messages', method: 'POST'})
  await signIn(page, elsa)
  await write(page, 'I am late')
  await expect(page.getByText('Error. Tap to resend.')).toBeVisible()
  // Twenty short messages, from a to t, push the failed one out of sight.
  for (const stop of 'abcdefghijklmnopqrst') await write(page, stop)
  await page.getByRole('region', {name: 'Messages'}).press('Home')
  await page.getByText('Error. Tap to resend.').click()
  await expect(message(page, 'I am late')).toContainText(/late\d+:\d\d/)
  // Sending could move the list to its newest end, so being sent isn't enough: the message must
  // also still be on the screen.
  await expect(message(page, 'I am late')).toBeInViewport()
})

test('whoever logs out leaves nothing unsent behind', async ({page, request}) => {
  const {elsa} = await makeClinic(request)
  await failOnce(request, elsa, {path: '/messages', method: 'POST'})
  await signIn(page, elsa)
  await write(page, 'Not for others')
  await expect(page.getByText('Error. Tap to resend.')).toBeVisible()
  // The failure is on the screen before this, so there is an unsent message that the logout has to
  // clear.
  await page.goto('/logout')
  await page.getByRole('button', {name: 'Log out'}).click()
  await page.getByRole('button', {name: 'Log In'}).click()
  await page.getByRole('textbox', {name: 'Phone number'}).fill(elsa.phoneNumber)
  await page.keyboard.press('Enter')
  await typePin(page)
  // The older message shows that the conversation has loaded. Without it, the next check would
  // pass on an empty page.
  await expect(message(page, '1.')).toBeVisible()
  await expect(message(page, 'Not for others')).toBeHidden()
})

test('a picture survives the closing of its tab', async ({page, context, request}) => {
  const {elsa} = await makeClinic(request)
  await signIn(page, elsa)
  // The same path and person choose the request that fails and then find it in the backend's
  // record.
  const upload = {path: '/attachments$', person: elsa.id}
  await control(request, 'faults', {...upload, status: 500, isHeld: true, times: 1})
  await share(page, 'Share photo or video', 'local-backend/files/photo-walk.jpg')
  // Closed any earlier, the tab would leave the failure to the next one's upload.
  await expect
    .poll(async () => (await request.get('/controls/requests', {params: upload})).json())
    .toHaveLength(1)
  await page.close()

  // A page of the same context shares the closed tab's login and storage; one made from the
  // browser would start with neither.
  const next = await context.newPage()
  await next.goto('/')
  await next.getByText('Error. Tap to resend.').click()
  // The tap sends the picture without choosing the file again, so its content must have been kept
  // too.
  await expect(next.getByRole('button', {name: 'photo-walk.jpg'})).toBeVisible()
  await expect(next.getByText('Error. Tap to resend.')).toBeHidden()
})

test('what a patient sends with the phone on its side is in sight when it is turned back', async ({
  page,
  request,
}) => {
  const {elsa} = await makeClinic(request, 8)
  await page.setViewportSize({width: 390, height: 844})
  await signIn(page, elsa)
  // Until somebody reads in it, the list only opens.
  await page.getByRole('region', {name: 'Messages'}).click()
  await page.getByRole('textbox', {name: 'Type in your message...'}).click()
  // The keyboard leaves little room.
  await page.setViewportSize({width: 844, height: 215})
  await page.keyboard.type('Until tomorrow')
  await page.getByRole('button', {name: 'Send'}).click()
  await expect(message(page, 'Until tomorrow')).toContainText(/\d+:\d\d/)
  // Scrolling after the message was sent should come to rest before the phone is turned, and
  // nothing on the page tells when it has.
  await page.waitForTimeout(500)
  // The width is upright again, but the height is 500 and not 844, since the keyboard would still
  // take its part.
  await page.setViewportSize({width: 390, height: 500})
  // The next check passes as soon as it is met once, so without this pause it could accept a
  // position that the list is about to leave.
  await page.waitForTimeout(500)
  // A ratio of 1 asks for the whole message; without it, a visible edge would be enough.
  await expect(message(page, 'Until tomorrow')).toBeInViewport({ratio: 1})
})
