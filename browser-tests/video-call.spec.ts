/*
 * These tests hold video calls between separate browser contexts and judge them by whether the
 * pictures keep moving. People and their workplace are made over HTTP, the participants open the
 * meeting's page, and the host admits whoever waits. Then the call is disturbed by a lost
 * connection, a reload, missing scripts or a logout. Nobody gets past the waiting stage before the
 * host is in the call, so joining runs side by side or the host's answer comes last.
 */
import {expect, type Page, test} from '@playwright/test'

import {addScenario, callAs, control, makeScenario, type Person, textsSentTo} from './people'
import {framesIn, seen, signIn} from './steps'

/** So many pictures, and none stands still. */
const expectMoving = async (page: Page, count: number) => {
  // The count comes first so that `before` holds a number for each picture. If it is [10, 12],
  // then [11, 12] keeps the poll going and [11, 13] ends it. A picture with no earlier number
  // compares with NaN, which is false.
  await expect(page.locator('video')).toHaveCount(count)
  const before = await framesIn(page)
  await expect
    .poll(async () =>
      (await framesIn(page)).every((frames, index) => frames > Number(before[index])),
    )
    .toBe(true)
}

/** Whoever waits first. The next one is asked about some seconds later. */
const admitNext = async (host: Page) => {
  // The text is read before the click, so that the wait below is for this very question to go. The
  // next person's question may match the same pattern and must not hold it up.
  const question = await host.getByRole('heading', {name: /wants to join/}).textContent()
  await host.getByRole('button', {name: 'Admit'}).click()
  await expect(host.getByText(question ?? '')).toHaveCount(0)
}

test('a professional, a patient and a guest see each other until they leave', async ({
  browser,
  request,
}) => {
  const {
    Harbour: harbour,
    Amira: amira,
    Elsa: elsa,
  } = await makeScenario(request)(
    {Harbour: {}},
    {Amira: {worksIn: ['Harbour']}, Elsa: {lastName: 'Nyström', patientOf: ['Harbour']}},
  )
  // Taken from the clock, so that the text looked up later belongs to this run: at 1700001234567
  // ms the remainder is 1234567, which follows the prefix.
  const phoneNumber = `+4670${Date.now() % 10_000_000}`
  const plan = await callAs(request, amira)
  const {id} = await plan(
    '/meetings',
    {
      title: 'First visit',
      startDateTime: new Date().toISOString(),
      expectedDurationMinutes: 30,
      guests: [
        {individualUuid: elsa.individualId},
        {firstName: 'Karim', lastName: '', phoneNumber},
      ],
    },
    {tokenSubject: amira.id, organizationUuid: harbour.uuid},
  )
  const [sms = ''] = await textsSentTo(request, phoneNumber)

  // Each context has its own cookies and storage, so three people can be in the call from one
  // browser.
  const newPage = async () => (await browser.newContext()).newPage()
  const [host, patient, guest] = await Promise.all([newPage(), newPage(), newPage()])
  // This has to be registered before the guest's first navigation, as it must replace the socket
  // class before the page's own scripts use it.
  await guest.addInitScript(() => {
    const Original = window.WebSocket
    window.WebSocket = class extends Original {
      constructor(...address: ConstructorParameters<typeof Original>) {
        super(...address)
        // Called bare, this listens on the window and not on the socket, so one event reaches each
        // socket the page has made. Codes from 4000 to 4999 are left to applications.
        addEventListener('network-lost', () => this.close(4000))
        // Another network takes its place: it looks open, but nothing comes any more.
        addEventListener('offline', () => {
          this.onmessage = null
        })
      }
    }
  })
  // Waiting for the patient's address lets the login finish before the next navigation would cut
  // it off.
  const joinAsPatient = async () => {
    await signIn(patient, elsa)
    await expect(patient).toHaveURL(/\/patient\//)
    await patient.goto(`/meetings/${id}/call`)
  }
  const joinAsHost = async () => {
    await signIn(host, amira)
    await host.getByRole('tab', {name: /^Appointments/}).click()
    await host.getByRole('button', {name: 'Next'}).click()
    await host.getByRole('button', {name: 'Ok!'}).click()
    await host.getByRole('button', {name: /First visit/}).click()
    // The question leaves the call's own buttons free.
    await expect(host.getByRole('heading', {name: /wants to join/})).toBeVisible()
    // Two presses leave the microphone as it was. They would fail if the question covered the
    // button.
    await host.getByRole('button', {name: 'Microphone'}).click()
    await host.getByRole('button', {name: 'Microphone'}).click()
    // Only the answer to the first admission gets lost.
    const lost = {path: 'joining-requests/', method: 'PATCH', isLost: true, times: 1}
    // Set just before the first admission, and for one request only. The second `admitNext` gets
    // its answer as usual, and no error may be left on the screen after both.
    await control(request, 'faults', {...lost, person: amira.id})
    await admitNext(host)
    await admitNext(host)
    await expect(host.getByText('Could not respond to the joining request')).toHaveCount(0)
  }
  // These have to run together: the host waits for a question that comes up only once somebody
  // else has asked to join.
  await Promise.all([guest.goto(/http\S+/.exec(sms)?.[0] ?? ''), joinAsPatient(), joinAsHost()])
  const expectAllMoving = () =>
    Promise.all([host, patient, guest].map(page => expectMoving(page, 3)))
  await expectAllMoving()
  // Screen readers tell whoever is let in who is there.
  await expect(patient.locator('[aria-live]').getByText(/^Amira/)).toBeVisible()
  await guest.evaluate(() => dispatchEvent(new Event('network-lost')))
  await expect(guest.getByText('Reconnecting')).toBeVisible()
  await expect(guest.getByText('Reconnecting')).toBeHidden()
  await expectAllMoving()
  // Going offline sets off the `offline` listener above, which leaves the guest's sockets open but
  // deaf. That the guest later counts two pictures shows that news of the patient's departure
  // still got through.
  await guest.context().setOffline(true)
  await guest.context().setOffline(false)

  // Stated here so that the host has to notice a departure within five seconds, whatever limit the
  // configuration sets.
  const atOnce = {timeout: 5_000}
  await patient.getByRole('button', {name: 'end'}).click()
  await expect(seen(host, 'Elsa Nyström')).toHaveCount(0, atOnce)
  await expectMoving(guest, 2)
  await expect(patient.getByText(/How was the audio and video quality/)).toBeVisible()
  // Unlike the patient, the guest goes without pressing `end`, so the host has to learn of it from
  // the lost connection.
  await guest.close()
  await expect(host.getByText('Waiting for other participants')).toBeVisible(atOnce)

  // Whoever has left comes back by a reload, but neither seen nor heard.
  await patient.reload()
  await admitNext(host)
  await expect(patient.getByText('Your camera is off')).toBeVisible()
})

test('whoever waits while the app is updated gets into the call, and out of it', async ({
  page,
  browser,
  request,
}) => {
  const {Harbour, Amira, Elsa} = await makeScenario(request)(
    {Harbour: {}},
    {Amira: {worksIn: ['Harbour']}, Elsa: {patientOf: ['Harbour']}},
  )
  const plan = await callAs(request, Amira)
  const visit = {title: 'Visit', startDateTime: new Date().toISOString()}
  const {id} = await plan(
    '/meetings',
    {...visit, expectedDurationMinutes: 30, guests: [{individualUuid: Elsa.individualId}]},
    {tokenSubject: Amira.id, organizationUuid: Harbour.uuid},
  )
  // From the call's first request on, what the page hasn't fetched yet is gone.
  let isUpdated = false
  await page.route(`**/meetings/${id}/public`, route => {
    isUpdated = true
    return route.continue()
  })
  // Both routes have to be in place before `goto`. Scripts asked for before the first `public`
  // request pass through and later ones get a 404, so the call and the feedback form must manage
  // with what is loaded by then.
  await page.route('**/_expo/static/js/**', route =>
    isUpdated ? route.fulfill({status: 404}) : route.continue(),
  )
  await page.goto(`/meetings/${id}/call`)
  await expect(page.getByText('Enter your name')).toBeVisible()
  await page.keyboard.type('Karim')
  await page.keyboard.press('Enter')
  await expect(page.getByText(/The host of this call will let you in/)).toBeVisible()

  const host = await browser.newPage()
  await signIn(host, Amira)
  await expect(host).toHaveURL(/\/pro\/home/)
  await host.goto(`/meetings/${id}/call`)
  await admitNext(host)
  await expectMoving(page, 2)
  await page.getByRole('button', {name: 'end'}).click()
  await page.getByRole('radio').last().click()
  await page.getByRole('button', {name: 'Submit'}).click()
  await expect(page.getByText('Thank you, we appreciate your feedback!')).toBeVisible()
})

test('a call ends with the login; before, it tells of a lost network and keeps the camera off', async ({
  browser,
  request,
}) => {
  const {Harbour, Amira, Elsa} = await makeScenario(request)(
    {Harbour: {}},
    {Amira: {worksIn: ['Harbour']}, Elsa: {patientOf: ['Harbour']}},
  )
  const startDateTime = new Date().toISOString()
  const {appointments} = await addScenario(request, {
    appointments: [
      {workspace: Harbour.uuid, owner: Amira.id, patient: Elsa.id, title: 'Talk', startDateTime},
    ],
  })
  // Waits for either home address, as the professional and the patient land on different ones, and
  // hands back the page for the steps that follow.
  const join = async (person: Person) => {
    const page = await (await browser.newContext()).newPage()
    await signIn(page, person)
    await expect(page).toHaveURL(/\/(pro|patient)\//)
    await page.goto(`/meetings/${appointments[0]?.id}/call`)
    return page
  }
  const [host, patient] = await Promise.all([join(Amira), join(Elsa)])
  const admit = host.getByRole('button', {name: 'Admit'})
  // The question is answered by keyboard alone. The focused button then vanishes, and the next Tab
  // still has to land on `Share` instead of starting somewhere else on the page.
  await admit.press('Enter')
  await host.keyboard.press('Tab')
  await expect(host.getByRole('button', {name: 'Share'})).toBeFocused()
  await expectMoving(patient, 2)

  await patient.context().setOffline(true)
  await expect(patient.getByText('Reconnecting')).toBeVisible({timeout: 2_000})
  await patient.context().setOffline(false)
  await expect(patient.getByText('Reconnecting')).toBeHidden()

  // The camera is switched off before the reload, so the text after the second admission shows
  // that the choice outlived the page.
  await patient.getByRole('button', {name: 'Camera'}).click()
  await patient.reload()
  await admit.click()
  await expect(patient.getByText('Your camera is off')).toBeVisible()

  // A tab in the host's own context shares the login, so logging out there has to end the call in
  // the first tab too. The patient has another context and stays behind alone.
  const otherTab = await host.context().newPage()
  await otherTab.goto('/logout')
  await otherTab.getByRole('button', {name: 'Log out'}).click()
  await expect(patient.getByText('Waiting for other participants')).toBeVisible()
  await expect(host.getByRole('button', {name: 'Log In'})).toBeVisible()
})
