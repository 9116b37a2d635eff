/*
 * Plays video calls through on both systems, with the test in the part of the video service and of
 * whoever opens links. Each test plans its appointments on the backend, then signs a phone in or
 * starts one with a link. Prepared faults decide how the backend answers a request to join, and
 * native events told to the phone decide what happens in the call. The calls the app has made to
 * its native side are the proof that sessions begin and end in the right order. Where something
 * must not happen, a test waits for a fixed time and looks again.
 */
import {startPhone} from './device/start-phone'
import {control, makeScenario, signIn} from './steps'

/** Another one's stream, as the video service tells of it. */
const streamOf = (participantName: string) => ({
  streamId: `stream of ${participantName}`,
  connectionId: `connection of ${participantName}`,
  connection: {data: JSON.stringify({participantName})},
})

test.each(['android', 'ios'] as const)(
  'a call on %s shows the others, and ends when the server ends it',
  async os => {
    const startDateTime = new Date().toISOString()
    const {Amira: amira} = await makeScenario(
      {Harbour: {}},
      {Amira: {worksIn: ['Harbour']}, Elsa: {patientOf: ['Harbour']}},
      {
        appointments: [
          {
            workspace: 'Harbour',
            title: 'First visit',
            owner: 'Amira',
            patient: 'Elsa',
            startDateTime,
          },
        ],
      },
    )
    const phone = await signIn(os, amira)
    await phone.press(/^Appointments/)
    await phone.press('First visit')
    await phone.see('Waiting for other participants to arrive')

    // The session calls in the order the app made them, without the module's prefix, so that a
    // whole course can be compared as one list.
    const video = () =>
      phone.calls
        .filter(([call]) => /^OpentokReactNative.(initSession|publish|disconnect)/.test(call))
        .map(([call]) => call.replace('OpentokReactNative.', ''))
    // A recorded call has its name first, so this is the second argument of `initSession`. It is
    // read once, after the waiting text has shown that the call screen is there, and all later
    // events and the link below use it.
    const sessionId = phone.calls.find(([call]) => /initSession/.test(call))?.[2]
    const tell = (event: string, data = {}) =>
      phone.tell(`OpentokReactNative.${event}`, {sessionId, ...data})
    const drawn = () => phone.drawn('OTRNSubscriber').map(({streamId}) => streamId)

    /** The service takes its time. Until then, nothing may be published. */
    const connect = async () => {
      // A `publish` that comes too early has 200 ms to show itself. Only then is the app told that
      // it is connected.
      await new Promise(done => setTimeout(done, 200))
      expect(video().at(-1)).toBe('initSession')
      tell('onSessionConnected')
      await vi.waitFor(() => expect(video().at(-1)).toBe('publish'))
    }

    // The failed session must be closed before another one begins, hence the `disconnect` between
    // the two `initSession`.
    tell('onSessionError', {message: 'No connection'})
    await phone.press('Try again')
    await vi.waitFor(() => expect(video()).toEqual(['initSession', 'disconnect', 'initSession']))
    await connect()
    // Going back must not end the call: a further `disconnect` would show up in the list at the
    // end.
    if (os === 'android') phone.goBack()

    tell('onStreamCreated', streamOf('Elsa'))
    tell('onStreamCreated', streamOf('Karim'))
    await phone.see('Karim')
    expect(drawn()).toEqual(['stream of Elsa', 'stream of Karim'])
    tell('onStreamDestroyed', streamOf('Elsa'))
    await vi.waitFor(() => expect(drawn()).toEqual(['stream of Karim']))
    // Whoever comes back to the app by their invitation is still in the call.
    phone.openLink(`https://meet.zuvo.example/${sessionId}`)
    // Gives the link time to disturb the call, for instance by joining anew, before the streams
    // are checked.
    await new Promise(done => setTimeout(done, 200))
    tell('onStreamCreated', streamOf('Elsa'))
    // Streams stand in the order they came, so Elsa is now behind Karim.
    await vi.waitFor(() => expect(drawn()).toEqual(['stream of Karim', 'stream of Elsa']))

    // The server ends the call here, not the user. The app must return to its appointments and
    // take down its own picture too.
    const leave = async () => {
      tell('onSessionDisconnected')
      await phone.see(/^New appointment/)
      expect(phone.drawn('OTRNPublisher')).toEqual([])
    }
    await leave()
    // Two more rounds in the same running app show that nothing of an ended call hinders the next.
    for (const _ of ['again', 'and again']) {
      await phone.press('First visit')
      await phone.see('Waiting for other participants to arrive')
      await connect()
      await leave()
    }
    const joined = ['initSession', 'publish', 'disconnect']
    // The failed try gives the first two entries, then come three full rounds, one after the retry
    // and two from the loop: 2 + 3 × 3 = 11 calls.
    expect(video()).toEqual(['initSession', 'disconnect', ...joined, ...joined, ...joined])
  },
)

/** Appointments of a patient that begin now, or in so many days, by their links. */
const planVisits = async (...days: number[]) => {
  const {Harbour, Amira, Elsa} = await makeScenario(
    {Harbour: {}},
    {Amira: {worksIn: ['Harbour']}, Elsa: {patientOf: ['Harbour']}},
    {conversations: [{workspace: 'Harbour', patient: 'Elsa', messages: 1}]},
  )
  const visit = {workspace: Harbour.uuid, title: 'Visit', owner: Amira.id, patient: Elsa.id}
  // This takes a second request, since the visits need the ids that the first one has given out. A
  // day has 86,400,000 ms: 0 begins now, 1 in 24 hours.
  const {appointments} = await control('scenario', {
    appointments: days.map(later => ({
      ...visit,
      startDateTime: new Date(Date.now() + later * 86_400_000).toISOString(),
    })),
  })
  // Callers take the links by position, so they rely on the appointments coming back in the order
  // of `days`.
  const links = appointments.map(({id}: {id: string}) => `https://meet.zuvo.example/${id}`)
  return {Amira, Elsa, links}
}

/** Lets a patient in without anybody at the other end. */
const admitTo = (link: string) => {
  const videoSession = {videoSessionId: 'talk', videoToken: 'token'}
  const body = {status: 'ACCEPTED', participantId: 'elsa', videoSession}
  // The path holds the appointment's own id, so other links are still answered as usual.
  const path = `${new URL(link).pathname}/joining-requests$`
  return control('faults', {path, method: 'POST', body})
}

/**
 * For checks that something stays as it is. There is no event to wait for then, and a look taken
 * at once would pass before the link has had its effect.
 */
const aMoment = () => new Promise(done => setTimeout(done, 1_000))

test.each(['android', 'ios'] as const)(
  'links lead a patient on %s back to where they were, and into one call screen',
  async os => {
    const {Elsa, links} = await planVisits(0)
    const path = 'joining-requests$'
    const body = {errorCode: 'MEETING_NOT_YET_STARTED'}
    // Holds for one request only: the first press of the link is refused, the second gets the
    // backend's ordinary answer.
    await control('faults', {path, body, status: 400, person: Elsa.id, times: 1})

    const phone = await signIn(os, Elsa)
    await phone.press('Posts')
    // Invitations hold the app's own address.
    phone.openLink('https://app.zuvo.example/')
    await aMoment()
    await phone.see('No posts added yet')
    phone.openLink(links[0])
    await phone.see(/^Your appointment has not started/)
    phone.openLink(links[0])
    await phone.see(/let you in soon/)
    // One press is enough although the link was opened twice, so both times must have shared a
    // call screen.
    await phone.press('Close')
    await phone.see('No posts added yet')
  },
)

test.each(['android', 'ios'] as const)(
  'a link that is pressed on %s during a call leads back to it, unless one gets into the next',
  async os => {
    const {Elsa, links} = await planVisits(0, 1, 0)
    const [today, tomorrow, next] = links
    // The visit of tomorrow is left out, so its link is refused and the call of today has to be
    // there again behind the refusal.
    for (const link of [today, next]) await admitTo(link)

    const phone = await signIn(os, Elsa)
    await phone.press('Posts')
    phone.openLink(today)
    await phone.see('Waiting for other participants to arrive')
    phone.openLink(tomorrow)
    await phone.see(/^Your appointment has not started/)
    await phone.press('Close')
    await phone.see('Waiting for other participants to arrive')
    phone.openLink(next)
    await aMoment()
    // Ending one call and closing one rating leads to the posts, so the next call has replaced the
    // first and not covered it.
    await phone.press('end')
    await phone.see(/How was the audio and video quality/)
    await phone.press('Close')
    await phone.see('No posts added yet')
  },
)

test.each(['android', 'ios'] as const)(
  'the address of the app leaves a guest on %s at their call',
  async os => {
    const {links} = await planVisits(0)
    // Without storage or secrets from an earlier phone nobody is signed in, which makes this a
    // guest.
    const phone = startPhone(os, {link: links[0]})
    await phone.see('Enter your name')
    await aMoment()
    phone.openLink('https://app.zuvo.example/')
    await aMoment()
    await phone.see('Enter your name')
  },
)

test.each(['android', 'ios'] as const)(
  'a call on %s whose rating was left by a link does not end the next one',
  async os => {
    const {Amira, links} = await planVisits(0)
    const {see, storage, secrets} = await signIn(os, Amira)
    await see(/^Appointments/)
    // Takes over what the first phone has stored, so the app starts signed in and directly from
    // the link.
    const phone = startPhone(os, {storage, secrets, link: links[0]})
    await phone.see('Waiting for other participants to arrive')
    await phone.press('end')
    await phone.see(/How was the audio and video quality/)
    // Leaves the rating open behind the contacts. The call that follows must not be closed along
    // with it.
    phone.openLink('https://app.zuvo.example/pro/contacts')
    await phone.press(/^Elsa/)
    await phone.press(/^Call/)
    await phone.see('Waiting for other participants to arrive')
    // The call has to be there still after a second, when a late ending of the old one would have
    // shown.
    await aMoment()
    await phone.see('Waiting for other participants to arrive')
  },
)

test.each(['android', 'ios'] as const)(
  'a call on %s goes on when the app has loaded its home, and leads there',
  async os => {
    const {Elsa, links} = await planVisits(0)
    await admitTo(links[0])
    const {see, storage, secrets} = await signIn(os, Elsa)
    await see('Posts')
    // Holds back what the home asks for by three seconds, so that the link, opened after one,
    // comes while the home is still loading.
    await control('faults', {path: '/meetings$', method: 'GET', person: Elsa.id, delayMs: 3_000})
    const phone = startPhone(os, {storage, secrets})
    await aMoment()
    phone.openLink(links[0])
    await phone.see('Waiting for other participants to arrive')
    // With the second before it this makes at least four since the start, so the delayed answer
    // has come in during the call.
    await new Promise(done => setTimeout(done, 3_000))
    await phone.press('end')
    await phone.see(/How was the audio and video quality/)
    await phone.press('Close')
    await phone.press('Posts')
    await phone.see('No posts added yet')
  },
)

test.each(['android', 'ios'] as const)(
  'a link that brings the app on %s back after a while leads to its call, whose host is asked once',
  async os => {
    const {Elsa, links} = await planVisits(0)
    const phone = await signIn(os, Elsa)
    await phone.see('Posts')
    phone.bring('background')
    // The link finds a session whose tokens have run out, and the app must renew them before it
    // can ask to join.
    await control('expire-tokens', {person: Elsa.id})
    phone.openLink(links[0])
    await new Promise(done => setTimeout(done, 200))
    phone.bring('active')
    await phone.see(/let you in soon/)
    // Leaving and returning once more must not send a second request to the host.
    phone.bring('background')
    phone.bring('active')
    await new Promise(done => setTimeout(done, 3_000))
    await phone.see(/let you in soon/)
    const requests = await control(`requests?path=joining-requests$&person=${Elsa.id}`)
    // Counts only what the backend has accepted, so a try refused for its old token does no harm
    // to the count.
    const accepted = ({method, status}: {method: string; status: number}) =>
      method === 'POST' && status < 300
    expect(requests.filter(accepted)).toHaveLength(1)
  },
)
