/*
 * Runs the request functions against a real HTTP server on this machine. A test sets `answer`,
 * makes a call, and then looks at the result or at `received`, which holds what the server got
 * last. Both are shared by all tests here, so the tests must run one after another.
 */
import {createServer, type IncomingMessage} from 'node:http'
import type {AddressInfo} from 'node:net'
import {text} from 'node:stream/consumers'

import {device} from '@/core/device/device'
import {forgetEverybody} from '../test-backend'
import {joinPath, toQueryParameters} from './address'
import {getExtraHeaders} from './headers'
import {HttpClientError, HttpServerError} from './http-error'
import {options} from './options'
import {createRequest, deleteRequest, getRequest, postRequest} from './request'

/** What the server answers next. */
let answer: {status?: number; type?: string; body?: string} = {}
let received: {headers: IncomingMessage['headers']; body: string}

/**
 * The body is read to its end before the answer goes out, so `received` is complete once a call
 * has settled.
 */
const server = createServer(async (request, response) => {
  received = {headers: request.headers, body: await text(request)}
  const {status = 200, type, body} = answer
  response.writeHead(status, type ? {'content-type': type} : {}).end(body)
})
let url = ''
beforeAll(async () => {
  // Port 0 lets the system pick a free one, so the address is known only after listening has
  // begun.
  await new Promise<void>(resolve => server.listen(0, resolve))
  url = `http://localhost:${(server.address() as AddressInfo).port}`
})
afterAll(() => {
  server.close()
})

const json = 'application/json'
/**
 * Compared to the letter: a body of this type stays text, while the same type spelled with a space
 * and small letters is parsed as JSON.
 */
const plainText = 'text/plain;charset=UTF-8'

test.each([
  ['JSON', {type: json, body: '{"a":1}'}, {a: 1}],
  ['nothing', {}, null],
  ['text', {type: plainText, body: '{"a":1}'}, '{"a":1}'],
  ['JSON under another name for text', {type: 'text/plain; charset=utf-8', body: '[1]'}, [1]],
])('an answer with %s is read', async (_, next, expected) => {
  answer = next
  expect(await getRequest(url)).toEqual(expected)
})

// The last two columns are the failure with `options` and without. The hooks throw the server's
// reason in place of the error, written anew as JSON: {"a": 1} arrives as {"a":1}. A body of null
// or plain text gives no reason, so the error itself comes through.
test.each([
  ['a reason', {status: 409, type: json, body: '{"a": 1}'}, '{"a":1}', HttpClientError],
  ['an empty reason', {status: 500, type: json, body: 'null'}, HttpServerError, HttpServerError],
  ['a text', {status: 404, type: plainText, body: 'gone'}, HttpClientError, HttpClientError],
  ['no body, even if it is a success', {status: 204}, SyntaxError, SyntaxError],
])('a call fails with %s', async (_, next, withOptions, without) => {
  answer = next
  const reason = await getRequest(url, null, options).catch(error => error)
  if (typeof withOptions === 'string') expect(reason).toBe(withOptions)
  else expect(reason).toBeInstanceOf(withOptions)
  await expect(getRequest(url)).rejects.toBeInstanceOf(without)
})

test('only calls that change something have a body, and an upload is sent as it is', async () => {
  answer = {}
  await deleteRequest(url, {a: 1})
  expect(received.body).toBe('')
  // Data left out counts as null, which is still written as JSON.
  await postRequest(url)
  expect(received.body).toBe('null')
  await createRequest({method: 'POST', headers: {}})(url, 'a form')
  expect(received.body).toBe('a form')
})

test('a phone may have a name in any language', async () => {
  await forgetEverybody()
  vi.spyOn(device, 'deviceName', 'get').mockReturnValue('Åsas 📱')
  expect(getExtraHeaders()['X-Forwarded-device-model']).toBe('?sas ?')
  await getRequest(url, null, options)
  expect(received.headers['x-forwarded-device-model']).toBe('?sas ?')
  // Nobody is signed in, so there is no token and the hook leaves the header out.
  expect(received.headers).not.toHaveProperty('authorization')
})

test('addresses are put together', () => {
  expect(joinPath('https://api', 'chat', '', 'groups', '?id=1')).toBe(
    'https://api/chat/groups?id=1',
  )
  expect(toQueryParameters({q: 'a b&c', page: 2})).toBe('q=a%20b%26c&page=2')
})
