/*
 * Runs a backend for the tests of a file and gives them helpers that speak to it over HTTP. Hooks
 * start it before the first test, with a temporary folder as its web root, and close it after the
 * last, so the helpers work only while tests or later hooks run. Most helpers go through send,
 * while upload writes its own multipart body. Signing in is a chain: a one-time password gives a
 * token, and that token with a pass code gives a token for each role.
 */
import {mkdtemp, rm, writeFile} from 'node:fs/promises'
import {tmpdir} from 'node:os'
import path from 'node:path'
import {scenarioMaker} from './controls/scenario-maker'
import {startBackend} from './server'

export interface Call {
  method?: string
  body?: unknown
  token?: string
  headers?: Record<string, string>
}

// biome-ignore lint/suspicious/noExplicitAny: tests read answers freely.
const read = (text: string): any => {
  // JSON comes back parsed and other text as it is: a page stays a string, and an empty answer,
  // which JSON.parse refuses, becomes ''.
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** Starts a backend for the tests of a file, and gives them the calls that they all need. */
export const startTestBackend = () => {
  let backend: Awaited<ReturnType<typeof startBackend>> | undefined
  let webRoot = ''
  beforeAll(async () => {
    webRoot = await mkdtemp(path.join(tmpdir(), 'zuvo-web-'))
    await writeFile(path.join(webRoot, 'index.html'), '<title>The app</title>')
    // Port 0 lets the system choose a free port, so test files that run side by side don't
    // collide.
    backend = await startBackend({port: 0, controls: true, webRoot})
  })
  afterAll(async () => {
    await backend?.close()
    await rm(webRoot, {recursive: true})
  })

  // A body turns the call into a POST unless a method is named, and null counts as a body. The
  // caller's headers come last and win over those set here.
  const send = async (path: string, {body, token, headers, method}: Call = {}) => {
    const response = await fetch(`${backend?.url}${path}`, {
      method: method ?? (body === undefined ? 'GET' : 'POST'),
      headers: {
        ...(body !== undefined && {'content-type': 'application/json'}),
        ...(token && {authorization: `Bearer ${token}`}),
        ...headers,
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    const text = await response.text()
    return {status: response.status, type: response.headers.get('content-type'), body: read(text)}
  }

  /** Sends a form as a browser does, with a file and whatever else is named. */
  const upload = async (
    path: string,
    token: string | undefined,
    file: {name: string; isEncoded?: boolean; type: string; content: string},
    fields: Record<string, string> = {},
  ) => {
    // Each field becomes four lines: boundary, header, an empty line that ends the headers, and
    // the value. The fields go before the file.
    const parts = Object.entries(fields).map(([name, value]) => [
      '--part',
      `content-disposition: form-data; name="${name}"`,
      '',
      value,
    ])
    const response = await fetch(`${backend?.url}${path}`, {
      method: 'POST',
      headers: {
        authorization: `Bearer ${token}`,
        'content-type': 'multipart/form-data; boundary=part',
      },
      body: [
        ...parts.flat(),
        '--part',
        `content-disposition: form-data; name="file"; ${file.isEncoded ? `filename*=${file.name}` : `filename="${file.name}"`}`,
        `content-type: ${file.type}`,
        '',
        file.content,
        '--part--',
      ].join('\r\n'),
    })
    return response.json()
  }

  const authenticate = (path: string, body: unknown, token?: string) =>
    send(`/authentication${path}`, {body, token})

  const proveAddress = async (phoneNumberOrEmail: string) => {
    await authenticate('/one-time-passwords', {phoneNumberOrEmail})
    const code = {phoneNumberOrEmail, oneTimePassword: '111111'}
    return (await authenticate('/one-time-passwords/tokens', code)).body
  }

  const signIn = async (phoneNumberOrEmail: string, passCode = '123456') => {
    const otpToken = (await proveAddress(phoneNumberOrEmail)).otpToken.token
    const session = (await authenticate('/users/me/passcode/tokens', {passCode}, otpToken)).body
    // Turns the list by role into a lookup: [{role: 'A', passCodeToken: {token: 'x'}}] becomes {A:
    // 'x'}. A role that the person lacks gives undefined, whatever the type says.
    const tokens = session.passCodeTokensByRole.map(
      ({role, passCodeToken}: {role: string; passCodeToken: {token: string}}) => [
        role,
        passCodeToken.token,
      ],
    )
    return {otpToken, session, tokens: Object.fromEntries(tokens) as Record<string, string>}
  }

  const makeScenario = scenarioMaker(
    async (path, body) => (await send(`/controls/${path}`, {body})).body,
  )

  /** A clinic of the test's own, with one professional and one patient. */
  const makeClinic = async () => {
    const {Clinic, Ida, Per} = await makeScenario(
      {Clinic: {}},
      {Ida: {lastName: 'Ek', worksIn: ['Clinic']}, Per: {lastName: 'Alm', patientOf: ['Clinic']}},
    )
    return {organizationId: Clinic.uuid, professional: Ida, patient: Per}
  }

  const moveClock = (offsetMs: number) => send('/controls/clock', {body: {offsetMs}})

  // A function, because tests take the helpers apart while their file loads, before the backend
  // has an address.
  const url = () => backend?.url
  return {url, send, upload, authenticate, proveAddress, signIn, makeClinic, moveClock}
}
