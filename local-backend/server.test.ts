/*
 * Tests the backend over HTTP and WebSocket as a whole: push messages, strict request bodies, the
 * controls for tests, and the choice between a page and a JSON error. All tests share one backend,
 * and those that need people get them from makeClinic.
 */
import {startTestBackend} from './testing'

const {url, send, authenticate, signIn, makeClinic} = startTestBackend()

test('a push message reaches the open app of the person whose token it is', async () => {
  const {professional, patient} = await makeClinic()
  const {tokens} = await signIn(patient.phoneNumber)
  // The backend's address starts with http, so replacing its first occurrence gives the ws address
  // of the same host and port.
  const socket = new WebSocket(`${url()?.replace('http', 'ws')}/push/events?token=my-device`)
  const received: string[] = []
  socket.onmessage = ({data}) => received.push(data)
  // Without this wait, a push could be sent before the socket is there to receive it.
  await vi.waitFor(() => expect(socket.readyState).toBe(WebSocket.OPEN))

  const register = (individualId: string) =>
    send('/pushToken', {
      token: tokens.ORGANIZATION_INDIVIDUAL,
      body: {individualId, pushToken: 'my-device'},
    })
  // The token belongs to the patient, so it may not register a device for the professional.
  expect((await register(professional.id)).status).toBe(403)
  await register(patient.individualId)
  // The order carries the proof: the push for the wrong person goes first, so if it were delivered
  // it would normally stand before 'for me' and the exact comparison below would fail.
  for (const [person, text] of [
    [professional, 'not for me'],
    [patient, 'for me'],
  ] as const) {
    await send('/controls/push', {body: {person: person.id, data: {text}}})
  }
  await vi.waitFor(() => expect(received).toEqual(['{"data":{"text":"for me"}}']))
  socket.close()
})

test('a field that no server knows is refused, not dropped', async () => {
  const {patient} = await makeClinic()
  const {tokens} = await signIn(patient.phoneNumber)
  // The unknown field is pushTokn, beside a valid pushToken. Fastify's own default would strip
  // such a field; the server sets removeAdditional to false, so the request fails instead.
  const body = {individualId: patient.individualId, pushToken: 'a', pushTokn: 'b'}
  expect((await send('/pushToken', {token: tokens.ORGANIZATION_INDIVIDUAL, body})).status).toBe(400)
})

describe('the controls', () => {
  test('a fault meets the calls of one person, as often as told', async () => {
    const {patient, professional} = await makeClinic()
    const ask = async ({phoneNumber}: {phoneNumber: string}) =>
      (await authenticate('/one-time-passwords', {phoneNumberOrEmail: phoneNumber})).status
    const fault = {path: 'one-time-passwords$', person: patient.phoneNumber, status: 503, times: 2}
    await send('/controls/faults', {body: fault})
    // The calls run one after another. The professional's gets 200 and uses up none of the two
    // faults; the patient meets both, and the third call passes again.
    expect([
      await ask(professional),
      await ask(patient),
      await ask(patient),
      await ask(patient),
    ]).toEqual([200, 503, 503, 200])
  })

  test('the log tells what was asked, without tokens and PINs', async () => {
    const {patient} = await makeClinic()
    const {otpToken} = await signIn(patient.phoneNumber)
    const {body} = await send(`/controls/requests?path=passcode&person=${patient.id}`)
    // toMatchObject compares the length of arrays too, so exactly one request may match the path
    // and the person.
    expect(body).toMatchObject([
      {method: 'POST', path: '/authentication/users/me/passcode/tokens', status: 200},
    ])
    // The token is base64url text, which has no characters that need escaping in a pattern. 123456
    // is the PIN used to sign in.
    expect(JSON.stringify(body)).not.toMatch(new RegExp(`123456|${otpToken}`))
  })

  test('pages of other sites cannot reach them', async () => {
    const origin = {origin: 'https://elsewhere.example'}
    expect((await send('/controls/requests', {headers: origin})).status).toBe(403)
  })
})

// The columns are title, path, Accept header, expected status and expected content type. The same
// kind of address answers differently by Accept: a browser that asks for text/html gets a page,
// while other calls to unknown paths get a JSON 404.
test.each([
  ['an address of the app', '/meetings/abcd-efgh-ijkl/call', 'text/html', 200, /html/],
  ['the same address asked by the app', '/meetings/abcd-efgh-ijkl/public', '*/*', 404, /json/],
  ['an address that is no valid URL', '//', 'text/html', 200, /html/],
  ['the page by its file name', '/index.html', '*/*', 200, /html/],
  ['a page of the backend', '/outbox', 'text/html', 200, /html/],
  ['a page of the backend that is not there', '/invitation/old', 'text/html', 404, /html/],
  ['a missing script', '/_expo/static/js/web/old.js', '*/*', 404, /json/],
  ['a way out of the folder', '/..%2fpackage.json', '*/*', 404, /json/],
])('answers %s', async (_, path, accept, status, type) => {
  const answer = await send(path, {headers: {accept}})
  expect(answer.status).toBe(status)
  expect(answer.type).toMatch(type)
})
