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

    const video = () =>
      phone.calls
        .filter(([call]) => /^OpentokReactNative.(initSession|publish|disconnect)/.test(call))
        .map(([call]) => call.replace('OpentokReactNative.', ''))
    const sessionId = phone.calls.find(([call]) => /initSession/.test(call))?.[2]
    const tell = (event: string, data = {}) =>
      phone.tell(`OpentokReactNative.${event}`, {sessionId, ...data})
    const drawn = () => phone.drawn('OTRNSubscriber').map(({streamId}) => streamId)

    /** The service takes its time. Until then, nothing may be published. */
    const connect = async () => {
      await new Promise(done => setTimeout(done, 200))
      expect(video().at(-1)).toBe('initSession')
      tell('onSessionConnected')
      await vi.waitFor(() => expect(video().at(-1)).toBe('publish'))
    }

    tell('onSessionError', {message: 'No connection'})
    await phone.press('Try again')
    await vi.waitFor(() => expect(video()).toEqual(['initSession', 'disconnect', 'initSession']))
    await connect()
    if (os === 'android') phone.goBack()

    tell('onStreamCreated', streamOf('Elsa'))
    tell('onStreamCreated', streamOf('Karim'))
    await phone.see('Karim')
    expect(drawn()).toEqual(['stream of Elsa', 'stream of Karim'])
    tell('onStreamDestroyed', streamOf('Elsa'))
    await vi.waitFor(() => expect(drawn()).toEqual(['stream of Karim']))
    // Whoever comes back to the app by their invitation is still in the call.
    phone.openLink(`https://meet.zuvo.example/${sessionId}`)
    await new Promise(done => setTimeout(done, 200))
    tell('onStreamCreated', streamOf('Elsa'))
    await vi.waitFor(() => expect(drawn()).toEqual(['stream of Karim', 'stream of Elsa']))

    const leave = async () => {
      tell('onSessionDisconnected')
      await phone.see(/^New appointment/)
      expect(phone.drawn('OTRNPublisher')).toEqual([])
    }
    await leave()
    for (const _ of ['again', 'and again']) {
      await phone.press('First visit')
      await phone.see('Waiting for other participants to arrive')
      await connect()
      await leave()
    }
    const joined = ['initSession', 'publish', 'disconnect']
    expect(video()).toEqual(['initSession', 'disconnect', ...joined, ...joined, ...joined])
  },
)

test.each(['android', 'ios'] as const)(
  'links lead a patient on %s back to where they were, and into one call screen',
  async os => {
    const {
      Harbour: harbour,
      Amira: amira,
      Elsa: elsa,
    } = await makeScenario(
      {Harbour: {}},
      {Amira: {worksIn: ['Harbour']}, Elsa: {patientOf: ['Harbour']}},
    )
    const appointment = {workspace: harbour.uuid, title: 'Visit', owner: amira.id, patient: elsa.id}
    const startDateTime = new Date().toISOString()
    const {appointments} = await control('scenario', {
      appointments: [{...appointment, startDateTime}],
    })
    const path = 'joining-requests$'
    const body = {errorCode: 'MEETING_NOT_YET_STARTED'}
    await control('faults', {path, body, status: 400, person: elsa.id, times: 1})

    const phone = await signIn(os, elsa)
    await phone.press('Posts')
    // Invitations hold the app's own address.
    phone.openLink('https://app.zuvo.example/')
    await new Promise(done => setTimeout(done, 1_000))
    await phone.see('No posts added yet')
    const link = `https://meet.zuvo.example/${appointments[0].id}`
    phone.openLink(link)
    await phone.see(/^Your appointment has not started/)
    phone.openLink(link)
    await phone.see(/let you in soon/)
    await phone.press('Close')
    await phone.see('No posts added yet')
  },
)
