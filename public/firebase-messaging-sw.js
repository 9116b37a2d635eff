// Receives push messages for the browser, also while no page of the app is open. The push service's library registers
// this file under this name, and expects these message types on the page.

const getPages = () => self.clients.matchAll({type: 'window', includeUncontrolled: true})

const tell = (page, messageType, message) =>
  page.postMessage({...message, messageType, isFirebaseMessaging: true})

/** Whether somebody is signed in on one of the pages. One that still loads, or asks for the PIN, stays silent. */
const hasReader = pages =>
  new Promise(resolve => {
    setTimeout(resolve, 1_000, false)
    for (const page of pages) {
      const {port1, port2} = new MessageChannel()
      port1.onmessage = () => resolve(true)
      page.postMessage({asksForReader: true}, [port2])
    }
  })

const receive = async message => {
  const pages = await getPages()
  const visible = pages.filter(page => page.visibilityState === 'visible')
  if (visible.length) for (const page of pages) tell(page, 'push-received', message)
  const {title, body} = message.notification ?? {}
  if (!title || (visible.length && (await hasReader(visible)))) return
  await self.registration.showNotification(title, {body, data: message})
}

const open = async message => {
  const [page] = await getPages()
  // A page that only opens now hears nothing of the click, but a call has an address of its own.
  const {meetingId} = message.data ?? {}
  if (!page) return self.clients.openWindow(meetingId ? `/meetings/${meetingId}/call` : '/')
  await page.focus()
  tell(page, 'notification-clicked', message)
}

self.addEventListener('push', event => event.waitUntil(receive(event.data.json())))
self.addEventListener('notificationclick', event => {
  event.notification.close()
  event.waitUntil(open(event.notification.data))
})
