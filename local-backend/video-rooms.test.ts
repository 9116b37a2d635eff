/*
 * Tests video rooms from the outside: people ask to join a meeting over HTTP, a host admits them,
 * and the video token they then receive opens a WebSocket to the room. The first test follows the
 * places in a room and the messages between those inside. The second repeats requests and
 * connections of the same guest. What a socket receives gathers in an array, so the tests wait for
 * its content to change before they take the next step.
 */
import {startTestBackend} from './testing'

const {url, send, signIn, makeClinic} = startTestBackend()

/**
 * Opens a connection without waiting for it. Messages are kept in order of arrival, and closed
 * resolves with the close code, also when the server turns the caller away.
 */
const enter = (sessionId: string, token: string) => {
  const address = `${url()?.replace('http', 'ws')}/video-rooms/${sessionId}?token=${token}`
  const socket = new WebSocket(address)
  const messages: {type: string}[] = []
  socket.onmessage = ({data}) => messages.push(JSON.parse(data))
  const closed = new Promise<number>(resolve => {
    socket.onclose = ({code}) => resolve(code)
  })
  return {socket, messages, closed}
}

test('a video room lets in who is admitted, introduces them, and frees their place when they leave', async () => {
  const {organizationId, professional} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const {id} = (
    await send('/meetings', {
      token,
      headers: {tokenSubject: professional.id, organizationUuid: organizationId},
      body: {
        title: 'Talk',
        startDateTime: new Date().toISOString(),
        expectedDurationMinutes: 30,
        guests: [],
      },
    })
  ).body
  // Goes the whole way of a guest: ask, be accepted by the host, then fetch the answer with the
  // secret of the request. The video token is read last because it comes with the acceptance.
  const join = async (name: string) => {
    const requests = `/meetings/${id}/joining-requests`
    const {participantId, joiningRequestToken} = (await send(requests, {body: {name}})).body
    const path = `${requests}/${participantId}`
    await send(path, {method: 'PATCH', token, body: {accepted: true}})
    const answer = await send(`${path}?joiningRequestToken=${joiningRequestToken}`)
    return {participantId, videoToken: answer.body.videoSession.videoToken}
  }
  const status = async () => (await send(`/meetings/${id}/public`)).body.status

  const [first, second] = [await join('Annika'), await join('Karim')]
  // With the two above this makes four admitted guests. That fills the meeting although nobody has
  // opened a socket yet.
  await Promise.all([join('Marta'), join('Elsa')])
  expect(await status()).toBe('MEETING_FULL')
  // The ids are known to the hosts, and must not open the room.
  expect(await enter(id, first.participantId).closed).toBe(1008)

  const annika = enter(id, first.videoToken)
  // Annika must be inside before Karim enters, or her list of others and the positions of her
  // later messages would differ.
  await vi.waitFor(() => expect(annika.messages).toEqual([{type: 'welcome', others: []}]))
  const karim = enter(id, second.videoToken)
  const stream = {connection: {data: '{"participantName":"Karim"}'}}
  await vi.waitFor(() => expect(annika.messages[1]).toMatchObject({type: 'joined', stream}))
  karim.socket.close(1000)
  await vi.waitFor(() => expect(annika.messages[2]).toMatchObject({type: 'left'}))
  expect(await status()).toBe('MEETING_AVAILABLE_FOR_JOINING')
})

test('whoever reloads the page, or joins on a second device, gets in on both and comes back after a break', async () => {
  const {organizationId, professional, patient} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const startDateTime = new Date().toISOString()
  const appointment = {workspace: organizationId, owner: professional.id, patient: patient.id}
  const {body} = await send('/controls/scenario', {
    body: {appointments: [{...appointment, title: 'Talk', startDateTime}]},
  })
  const [{id}] = body.appointments
  const requests = `/meetings/${id}/joining-requests`
  const ask = async (request: object = {name: 'Per', personalInvitationId: 'his link'}) => {
    const {participantId, joiningRequestToken} = (await send(requests, {body: request})).body
    const path = `${requests}/${participantId}`
    return {
      admit: () => send(path, {method: 'PATCH', token, body: {accepted: true}}),
      poll: async () => (await send(`${path}?joiningRequestToken=${joiningRequestToken}`)).body,
    }
  }

  // For undefined, ask falls back to Per with his personal link; Annika has just a name. Either
  // way, admitting the first request must also let in the second, made after a reload.
  for (const guest of [undefined, {name: 'Annika'}]) {
    const [closed, reloaded] = [await ask(guest), await ask(guest)]
    await closed.admit()
    expect(await reloaded.poll()).toMatchObject({status: 'ACCEPTED'})
  }

  const [phone, computer] = [await ask(), await ask()]
  // Per was admitted in the loop, yet a new request waits again. This poll also shows that the
  // phone is still there, unlike the closed page above, which never polled.
  expect(await phone.poll()).toMatchObject({status: 'PENDING'})
  await phone.admit()
  const {videoToken} = (await phone.poll()).videoSession
  expect(await computer.poll()).toMatchObject({status: 'PENDING'})

  const call = enter(id, videoToken)
  await vi.waitFor(() => expect(call.messages).toHaveLength(1))
  // Another request by the same link, made during the call, must not spoil the video token that is
  // used again below.
  await ask()
  call.socket.close(4000)
  await call.closed
  const back = enter(id, videoToken)
  await vi.waitFor(() => expect(back.messages).toHaveLength(1))
  // By another network, while the old connection still looks open.
  const again = enter(id, videoToken)
  await vi.waitFor(() => expect(again.messages[0]).toEqual({type: 'welcome', others: []}))
})
