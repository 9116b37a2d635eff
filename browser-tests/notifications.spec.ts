/*
 * Checks where a pressed notification leads the app, and that it ends a running call and leaves no
 * way back into it. A CDP session and the service worker stand in for the push service and the
 * browser: one function delivers a push message through the worker, another shows a notification
 * directly, and the others list and press what is on display. Sign-in comes first, since the
 * worker is registered from the page it leaves open. The tests then judge by the address and by
 * the number of video elements.
 */
import {expect, type Page, test} from '@playwright/test'

import {addPatient, addScenario, makePerson, type Person} from './people'
import {signIn, typePin} from './steps'

/** Plays the push service and the browser's notifications, with the app's own service worker. */
const playPush = async (page: Page) => {
  const context = page.context()
  await context.grantPermissions(['notifications'])
  const devtools = await context.newCDPSession(page)
  // The listener is attached before the ServiceWorker domain is enabled, so that the first report
  // can't slip past. Updates with an empty list are skipped, and once an id has settled the
  // promise, later updates change nothing.
  const registered = new Promise<string>(resolve => {
    devtools.on('ServiceWorker.workerRegistrationUpdated', ({registrations: [registration]}) => {
      if (registration) resolve(registration.registrationId)
    })
  })
  await devtools.send('ServiceWorker.enable')
  // Elsewhere than the pages, as the push service's library does.
  await page.evaluate(() =>
    navigator.serviceWorker.register('/firebase-messaging-sw.js', {scope: '/push'}),
  )
  const registrationId = await registered
  // The worker may already be running or may still be starting, so the list is read first and the
  // event awaited only if the list is empty.
  const worker = context.serviceWorkers()[0] ?? (await context.waitForEvent('serviceworker'))
  return {
    // Goes through the worker's own push handling, which decides whether anything is shown. The
    // registration id says which worker gets the message.
    send: (title: string, data: object) =>
      devtools.send('ServiceWorker.deliverPushMessage', {
        origin: new URL(page.url()).origin,
        registrationId,
        data: JSON.stringify({notification: {title}, data}),
      }),
    /** As while nobody looks. */
    show: (data: object) =>
      worker.evaluate(
        async message => {
          const {registration} = globalThis as unknown as {registration: ServiceWorkerRegistration}
          await registration.showNotification('News', {data: message})
        },
        {data},
      ),
    shown: () =>
      worker.evaluate(async () => {
        const {registration} = globalThis as unknown as {registration: ServiceWorkerRegistration}
        return (await registration.getNotifications()).map(({title}) => title)
      }),
    press: () =>
      worker.evaluate(async () => {
        const scope = globalThis as unknown as {
          registration: ServiceWorkerRegistration
          WindowClient: {prototype: object}
          NotificationEvent: new (type: string, details: object) => Event
        }
        // Browsers let only a real press bring a page to the front.
        Object.assign(scope.WindowClient.prototype, {focus: async () => {}})
        const [notification] = await scope.registration.getNotifications()
        // The event reaches the worker's click handler, but its asynchronous work isn't awaited
        // here, so callers poll for the outcome. One notification must be on display, or there is
        // nothing to build the event from.
        dispatchEvent(new scope.NotificationEvent('notificationclick', {notification}))
      }),
  }
}

const signInWithPush = async (page: Page, professional: Person) => {
  await signIn(page, professional)
  await expect(page).toHaveURL(/\/pro\/home/)
  return playPush(page)
}

test('a page that asks for the PIN keeps no notification back, and leads to its call afterwards', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  const push = await signInWithPush(page, professional)
  const {representativeId} = professional
  const data = {representativeId, meetingId: 'abcd-efgh-ijkl'}
  // Sent while the page is open and unlocked. Its title must not turn up in the list read later,
  // which holds just the second one.
  await push.send('Seen on the page', data)

  // Eight hours are 28,800,000 ms. The reload lets the app start at that later time, and it asks
  // for the PIN.
  await page.clock.install({time: Date.now() + 8 * 3_600_000})
  await page.reload()
  await expect(page.getByText(/Welcome back Elsa/)).toBeVisible()
  await push.send('Your call begins', data)
  await expect.poll(push.shown).toEqual(['Your call begins'])
  await push.press()
  // The notification goes away at the press, while the PIN is still being asked. The call's
  // address has to outlast that step.
  await expect.poll(push.shown).toEqual([])
  await typePin(page)
  await expect(page).toHaveURL('/meetings/abcd-efgh-ijkl/call')
})

test('a notification leads to its screen also when the app was updated since the page was opened', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  const push = await signInWithPush(page, professional)
  // Scripts that are already loaded go on working, but whatever the page requests from here on
  // answers 404, as when an update has replaced the files.
  await page.route('**/_expo/static/js/**', route => route.fulfill({status: 404}))
  await push.show({representativeId: professional.representativeId})
  await push.press()
  await expect(page).toHaveURL(/\/pro\/colleagues/)
})

test('a notification that leads away from a call ends it, also where a link had opened it', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  const {id: owner, workspaceId: workspace, representativeId} = professional
  const {id: patient} = await addPatient(request, workspace, {firstName: 'Per', lastName: 'Ek'})
  const visit = {title: 'Visit', startDateTime: new Date().toISOString()}
  const {appointments} = await addScenario(request, {
    appointments: [{workspace, owner, patient, ...visit}],
  })
  const push = await signInWithPush(page, professional)
  // A full page load, not a step within the app, so the call has no screen of the running app
  // before it.
  await page.goto(`/meetings/${appointments[0]?.id}/call`)
  await expect(page.locator('video')).toHaveCount(1)
  await push.show({representativeId})
  await push.press()
  await expect(page).toHaveURL(/\/pro\/colleagues/)
  await expect(page.locator('video')).toHaveCount(0)
})

test('Back leads into no call that notifications have led away from', async ({page, request}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  const {id: owner, workspaceId: workspace, representativeId} = professional
  const {id: patient} = await addPatient(request, workspace, {firstName: 'Per', lastName: 'Ek'})
  const visit = {workspace, owner, patient, title: 'Visit', startDateTime: new Date().toISOString()}
  // Both appointments have the same content, so they are told apart by their position in the
  // answer.
  const {appointments} = await addScenario(request, {appointments: [visit, visit]})
  const push = await signInWithPush(page, professional)
  await page.goto(`/meetings/${appointments[0]?.id}/call`)
  await expect(page.locator('video')).toHaveCount(1)
  await push.show({representativeId})
  await push.press()
  await expect(page).toHaveURL(/\/pro\/colleagues/)
  await push.show({representativeId, meetingId: appointments[1]?.id})
  await push.press()
  await expect(page).toHaveURL(`/meetings/${appointments[1]?.id}/call`)
  await expect(page.locator('video')).toHaveCount(1)
  // Visited were home, the first call, colleagues and the second call. Going back from the second
  // call must give colleagues and then home, so the first call may not have kept its place in the
  // history.
  for (const address of [/\/pro\/colleagues/, /\/pro\/home/]) {
    await page.goBack()
    await expect(page).toHaveURL(address)
    await expect(page.locator('video')).toHaveCount(0)
  }
})
