import {startTestBackend} from './testing'

const {url, send, signIn, makeClinic} = startTestBackend()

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
  await Promise.all([join('Marta'), join('Elsa')])
  expect(await status()).toBe('MEETING_FULL')
  // The ids are known to the hosts, and must not open the room.
  expect(await enter(id, first.participantId).closed).toBe(1008)

  const annika = enter(id, first.videoToken)
  await vi.waitFor(() => expect(annika.messages).toEqual([{type: 'welcome', others: []}]))
  const karim = enter(id, second.videoToken)
  const stream = {connection: {data: '{"participantName":"Karim"}'}}
  await vi.waitFor(() => expect(annika.messages[1]).toMatchObject({type: 'joined', stream}))
  karim.socket.close(1000)
  await vi.waitFor(() => expect(annika.messages[2]).toMatchObject({type: 'left'}))
  expect(await status()).toBe('MEETING_AVAILABLE_FOR_JOINING')
})
