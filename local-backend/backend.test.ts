/*
 * Tests the local backend from outside, by HTTP calls to one instance that is started before the
 * tests and closed after them. That instance keeps its people, clock and outbox from test to test,
 * so most tests create a clinic of their own and those that move the clock set it back. The
 * helpers build on each other: send makes a call, proveAddress obtains a one-time token with it,
 * and signIn trades that token for one token per role.
 */
import {mkdtemp, writeFile} from 'node:fs/promises'
import {tmpdir} from 'node:os'
import path from 'node:path'
import {startBackend} from './server'

interface Call {
  /**
   * Left out, it follows from the body: GET without one, POST with one.
   */
  method?: string
  /**
   * Undefined means no body, whereas null is sent as JSON and makes the call a POST.
   */
  body?: unknown
  token?: string
  /**
   * Spread last, so an entry here replaces a default header written with the same name.
   */
  headers?: Record<string, string>
}

/**
 * Set in beforeAll, so it can be read inside tests and helpers, but not while the tests are being
 * declared, as in the table of test.each.
 */
let backend: Awaited<ReturnType<typeof startBackend>>
beforeAll(async () => {
  // A folder with a single page stands for the built app, so the tests need no real build.
  const webRoot = await mkdtemp(path.join(tmpdir(), 'web-'))
  await writeFile(path.join(webRoot, 'index.html'), '<title>The app</title>')
  // Port 0 lets the system choose a free port, which is why calls start from backend.url. The
  // controls option opens the /controls paths that many tests depend on.
  backend = await startBackend({port: 0, controls: true, webRoot})
})
afterAll(() => backend.close())

/**
 * Does not throw on a refusal: a 403 comes back as a normal answer, and the test has to check the
 * status itself.
 */
const send = async (path: string, {body, token, headers, method}: Call = {}) => {
  const response = await fetch(`${backend.url}${path}`, {
    method: method ?? (body === undefined ? 'GET' : 'POST'),
    headers: {
      ...(body !== undefined && {'content-type': 'application/json'}),
      ...(token && {authorization: `Bearer ${token}`}),
      ...headers,
    },
    body: body === undefined ? undefined : JSON.stringify(body),
  })
  // Read as text first, since a response body can be consumed once and some answers are HTML or
  // plain text.
  const text = await response.text()
  return {status: response.status, type: response.headers.get('content-type'), body: read(text)}
}
// biome-ignore lint/suspicious/noExplicitAny: tests read answers freely.
const read = (text: string): any => {
  try {
    // Plain text that happens to be valid JSON is converted too: "12" would come back as the
    // number 12.
    return JSON.parse(text)
  } catch {
    return text
  }
}

const authenticate = (path: string, body: unknown, token?: string) =>
  send(`/authentication${path}`, {body, token})

/**
 * Asks for a code and then redeems it. The answer holds otpToken as an object, next to facts about
 * the user such as newUser.
 */
const proveAddress = async (phoneNumberOrEmail: string) => {
  await authenticate('/one-time-passwords', {phoneNumberOrEmail})
  // The code is the same for every address here, so no test has to look it up in the outbox.
  const code = {phoneNumberOrEmail, oneTimePassword: '111111'}
  return (await authenticate('/one-time-passwords/tokens', code)).body
}

/**
 * The default PIN is the one that people made by makeClinic can sign in with. Here otpToken is the
 * bare string, unlike in the answer of proveAddress.
 */
const signIn = async (phoneNumberOrEmail: string, passCode = '123456') => {
  const otpToken = (await proveAddress(phoneNumberOrEmail)).otpToken.token
  const session = (await authenticate('/users/me/passcode/tokens', {passCode}, otpToken)).body
  // Turns the list into a lookup by role: [{role: 'ANONYMOUS_INVITED', passCodeToken: {token:
  // 't'}}] becomes {ANONYMOUS_INVITED: 't'}. Should a role occur twice, the later token would win.
  const tokens = session.passCodeTokensByRole.map(
    ({role, passCodeToken}: {role: string; passCodeToken: {token: string}}) => [
      role,
      passCodeToken.token,
    ],
  )
  return {otpToken, session, tokens: Object.fromEntries(tokens) as Record<string, string>}
}

/** A clinic of the test's own, with one professional and one patient. */
const makeClinic = async (name = 'Clinic') => {
  // Roles refer to the workspace by name, so the same name must stand in all three places. Phone
  // numbers and ids are not given here but read from the answer.
  const {body} = await send('/controls/scenario', {
    body: {
      workspaces: [{name}],
      people: [
        {
          firstName: 'Ida',
          lastName: 'Ek',
          roles: [{workspace: name, role: 'ORGANIZATION_REPRESENTATIVE'}],
        },
        {
          firstName: 'Per',
          lastName: 'Alm',
          roles: [{workspace: name, role: 'ORGANIZATION_INDIVIDUAL'}],
        },
      ],
    },
  })
  // Relies on the people coming back in the order in which they were sent.
  const [professional, patient] = body.people
  return {organizationId: body.workspaces[0].id, professional, patient}
}

/**
 * The offset counts from real time and does not add up over calls, so 0 restores the real clock. A
 * test that leaves it moved would disturb the ones after it.
 */
const moveClock = (offsetMs: number) => send('/controls/clock', {body: {offsetMs}})

describe('signing in', () => {
  test('a PIN is locked after five wrong tries, and opens again when the lock ends', async () => {
    const {patient} = await makeClinic()
    const {otpToken} = await proveAddress(patient.phoneNumber)
    const enter = (passCode: string) =>
      authenticate('/users/me/passcode/tokens', {passCode}, otpToken.token)

    // Four wrong tries count down from 4 to 1; the fifth no longer reports a remainder but locks
    // the PIN.
    for (const remainingAttempts of [4, 3, 2, 1]) {
      expect((await enter('000000')).body).toEqual({
        errorCode: 'INVALID_PASSCODE',
        remainingAttempts,
      })
    }
    expect((await enter('000000')).body.errorCode).toBe('EXCEEDED_MAX_PASSCODE_ATTEMPTS')
    // Even the right PIN is refused during the lock, and the answer says when the lock ends.
    const locked = await enter('123456')
    expect(locked.body.errorCode).toBe('EXCEEDED_MAX_PASSCODE_ATTEMPTS')

    // Lands the backend one second past the end of the lock. If that end is 60 seconds away, the
    // offset is 61,000 ms.
    await moveClock(Date.parse(locked.body.cannotRetryUntil) - Date.now() + 1_000)
    expect((await enter('123456')).status).toBe(200)
    await moveClock(0)
  })

  test('a code is refused when it is wrong, old, used or tried too often', async () => {
    const {patient} = await makeClinic()
    const phoneNumberOrEmail = patient.phoneNumber
    const ask = () => authenticate('/one-time-passwords', {phoneNumberOrEmail})
    const enter = async (oneTimePassword: string) =>
      (await authenticate('/one-time-passwords/tokens', {phoneNumberOrEmail, oneTimePassword})).body

    await ask()
    expect((await enter('222222')).errorCode).toBe('INVALID_OTP')
    // Eleven minutes is past the life of the code. Setting the clock back makes the same code
    // valid again, which shows that neither the wrong try nor the late one used it up.
    await moveClock(11 * 60_000)
    expect((await enter('111111')).errorCode).toBe('EXPIRED_OTP')
    await moveClock(0)
    expect((await enter('111111')).otpToken.token).toBeTruthy()
    // The successful try just above spent the code, so the same digits now count as wrong.
    expect((await enter('111111')).errorCode).toBe('INVALID_OTP')

    // The limit is tested on a new code, as the old one is spent. After five wrong tries even the
    // right digits fail.
    await ask()
    for (let tries = 0; tries < 5; tries += 1) await enter('222222')
    expect((await enter('111111')).errorCode).toBe('EXCEEDED_MAX_OTP_ATTEMPTS')
  })

  test('only a new or forgotten PIN can be set', async () => {
    const {patient} = await makeClinic()
    const set = (token: string) => authenticate('/users/me/passcode', {passCode: '654321'}, token)
    const {otpToken} = await proveAddress(patient.email)
    expect((await set(otpToken.token)).status).toBe(403)

    // The null body matters: it makes send use POST.
    await authenticate('/users/me/passcode/reset', null, otpToken.token)
    // A token from before the reset does not allow a new PIN; the address has to be proved again
    // afterwards.
    expect((await set(otpToken.token)).status).toBe(403)
    const fresh = await proveAddress(patient.email)
    expect(fresh).toMatchObject({newUser: false, passCodeResetInProgress: true})
    expect((await set(fresh.otpToken.token)).status).toBe(200)
    // Signing in yields the same user id, so the reset changed the PIN and not the person.
    expect((await signIn(patient.email, '654321')).session.userUuid).toBe(patient.id)
  })

  test('an expired passcode token is refused until the session is refreshed', async () => {
    const {organizationId, professional} = await makeClinic()
    const {otpToken, session, tokens} = await signIn(professional.phoneNumber)
    const load = (token?: string) => send(`/organizations/${organizationId}`, {token})
    expect((await load(tokens.ORGANIZATION_REPRESENTATIVE)).status).toBe(200)

    await send('/controls/expire-tokens', {body: {person: professional.id}})
    expect((await load(tokens.ORGANIZATION_REPRESENTATIVE)).status).toBe(403)

    // Two tabs refresh with the same token.
    const refreshToken = {token: session.passCodeRefreshToken.token}
    // The first refresh must not use up the refresh token, or the second tab would be signed out.
    for (const _ of ['first tab', 'second tab']) {
      const {body} = await authenticate(
        '/users/me/passcode/tokens/refreshed',
        refreshToken,
        otpToken,
      )
      // The professional has a single role, so the first entry is the one to try.
      expect((await load(body.passCodeTokensByRole[0].passCodeToken.token)).status).toBe(200)
    }
  })
})

test('nobody reads or changes another clinic, and patients change nothing in their own', async () => {
  const own = await makeClinic('Own')
  const other = await makeClinic('Other')
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(own.professional.phoneNumber)).tokens
  const {ORGANIZATION_INDIVIDUAL: patientToken} = (await signIn(own.patient.phoneNumber)).tokens
  const rename = {method: 'PATCH', body: {name: 'Mine'}}

  // Each row holds a path, a call and the expected status. The first one really renames the
  // clinic, which does not affect the others because they address it by id.
  const cases: [string, Call, number][] = [
    [`/organizations/${own.organizationId}`, {token, ...rename}, 200],
    [`/organizations/${own.organizationId}`, {token: patientToken}, 200],
    [`/organizations/${own.organizationId}`, {token: patientToken, ...rename}, 403],
    [`/organizations/${other.organizationId}`, {token}, 403],
    [`/organizations/${other.organizationId}`, {token, ...rename}, 403],
    [`/organizations/users/${own.professional.id}`, {token}, 200],
    [`/organizations/users/${other.professional.id}`, {token}, 403],
  ]
  for (const [path, call, status] of cases) {
    // Comparing the whole row, not just the status, makes a failure show which case it was.
    expect([path, call, (await send(path, call)).status]).toEqual([path, call, status])
  }
})

test('a guest waits until the host lets them in, and the meeting cannot be deleted meanwhile', async () => {
  const {organizationId, professional, patient} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const headers = {tokenSubject: professional.id, organizationUuid: organizationId}
  // Start times are relative to now, since whether a meeting can be joined depends on how near its
  // start is.
  const create = (startsInMinutes: number) =>
    send('/meetings', {
      token,
      headers,
      body: {
        title: 'Talk',
        startDateTime: new Date(Date.now() + startsInMinutes * 60_000).toISOString(),
        expectedDurationMinutes: 30,
        guests: [{individualUuid: patient.individualId}],
      },
    })
  // Without a token the caller is a guest. Passing {token} joins as the host with the same body.
  const join = (id: string, call: Call = {}) =>
    send(`/meetings/${id}/joining-requests`, {body: {name: 'Guest'}, ...call})

  // Twenty minutes ahead is too early to join, while the meeting created next, ten minutes ahead,
  // is already open.
  const later = (await create(20)).body
  expect((await join(later.id)).body.errorCode).toBe('MEETING_NOT_YET_STARTED')

  const {id, guests} = (await create(10)).body
  expect((await join(id, {token})).body).toMatchObject({status: 'ACCEPTED', videoSession: {}})
  // The guest is not signed in, so the joiningRequestToken from this answer is what entitles them
  // to poll; a guessed one gets 403.
  const guest = (await join(id)).body
  const requestPath = `/meetings/${id}/joining-requests/${guest.participantId}`
  const poll = () => send(`${requestPath}?joiningRequestToken=${guest.joiningRequestToken}`)
  expect((await poll()).body).toMatchObject({status: 'PENDING'})
  expect((await send(`${requestPath}?joiningRequestToken=guessed`)).status).toBe(403)

  await send(requestPath, {method: 'PATCH', token, body: {accepted: true}})
  expect((await poll()).body).toMatchObject({status: 'ACCEPTED', videoSession: {}})
  // By now host and guest have both been accepted, which is what blocks the deletion.
  const remove = () => send(`/meetings/${id}`, {method: 'DELETE', token, headers})
  expect((await remove()).body.errorCode).toBe('PARTICIPANTS_CURRENTLY_IN_THE_MEETING')

  // The number begins with a plus, which a query string would turn into a space if it were not
  // encoded. The last message belongs to the second meeting, as the patient is a guest of both.
  const sms = await send(`/controls/outbox?to=${encodeURIComponent(patient.phoneNumber)}`)
  expect(sms.body.at(-1).text).toContain(`${id}/${guests[0].personalLink}`)
})

test('a push message reaches the open app of the person whose token it is', async () => {
  const {professional, patient} = await makeClinic()
  const {tokens} = await signIn(patient.phoneNumber)
  const stream = await fetch(`${backend.url}/push/events?token=my-device`)
  const reader = stream.body?.pipeThrough(new TextDecoderStream()).getReader()
  // Takes the first chunk, sent when the stream opens, so that the next read yields the first push
  // message.
  await reader?.read()

  const register = (individualId: string) =>
    send('/pushToken', {
      token: tokens.ORGANIZATION_INDIVIDUAL,
      body: {individualId, pushToken: 'my-device'},
    })
  // The token is the patient's, so registering the device for someone else is refused.
  expect((await register(professional.id)).status).toBe(403)
  await register(patient.individualId)
  // The message for the other person goes first on purpose: if it leaked into this stream, the
  // read below would return it instead of "for me".
  for (const [person, text] of [
    [professional, 'not for me'],
    [patient, 'for me'],
  ]) {
    await send('/controls/push', {body: {person: person.id, data: {text}}})
  }
  expect((await reader?.read())?.value).toBe('data: {"data":{"text":"for me"}}\n\n')
  // Ends the request, which would otherwise stay open after the test.
  await reader?.cancel()
})

describe('the controls', () => {
  test('a fault meets the calls of one person, as often as told', async () => {
    const {patient, professional} = await makeClinic()
    const ask = async ({phoneNumber}: {phoneNumber: string}) =>
      (await authenticate('/one-time-passwords', {phoneNumberOrEmail: phoneNumber})).status
    // The dollar sign ends the pattern, so redeeming a code under /one-time-passwords/tokens is
    // not hit. These calls carry no token, hence the person is given by phone number.
    const fault = {path: 'one-time-passwords$', person: patient.phoneNumber, status: 503, times: 2}
    await send('/controls/faults', {body: fault})
    // The calls run in this order. The professional's does not count towards the two faults, so
    // the patient gets 503 twice and then 200.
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
    // Signing in makes three calls, but just one has "passcode" in its path, and the list must
    // match in length too.
    const {body} = await send(`/controls/requests?path=passcode&person=${patient.id}`)
    expect(body).toMatchObject([
      {method: 'POST', path: '/authentication/users/me/passcode/tokens', status: 200},
    ])
    expect(JSON.stringify(body)).not.toMatch(new RegExp(`123456|${otpToken}`))
  })

  test('pages of other sites cannot reach them', async () => {
    const origin = {origin: 'https://elsewhere.example'}
    expect((await send('/controls/requests', {headers: origin})).status).toBe(403)
  })
})

// The Accept header decides whether an unknown address gets the app's page or a JSON 404. The
// slash in the last path is encoded because fetch would otherwise resolve the two dots before
// sending.
test.each([
  ['an address of the app', '/meetings/abcd-efgh-ijkl/call', 'text/html', 200, /html/],
  ['the same address asked by the app', '/meetings/abcd-efgh-ijkl/public', '*/*', 404, /json/],
  ['a page of the backend', '/outbox', 'text/html', 200, /html/],
  ['a missing script', '/_expo/static/js/web/old.js', '*/*', 404, /json/],
  ['a way out of the folder', '/..%2fpackage.json', '*/*', 404, /json/],
])('answers %s', async (_, path, accept, status, type) => {
  const answer = await send(path, {headers: {accept}})
  expect(answer.status).toBe(status)
  expect(answer.type).toMatch(type)
})

test('an invited patient gets the page by SMS, is in the care of the inviter and cannot be added twice', async () => {
  const {organizationId, professional} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const individuals = `/organizations/${organizationId}/individuals`
  const phoneNumber = '+46701740690'
  const {body} = await send(`${individuals}/invitation-web-page-by-phone`, {
    token,
    body: {inviteType: 'REGULAR', inviteMessage: 'Hi <b>you</b>', phoneNumber},
  })
  // Keeps just the path of the link, so that the call goes to this test's own backend. The markup
  // in the message must arrive escaped.
  expect((await send(new URL(body.patientInviteWebPageUrl).pathname)).body).toContain(
    'Hi &lt;b&gt;you&lt;/b&gt;',
  )

  const add = () => send(individuals, {token, body: {phoneNumber, sendWelcomeSms: true}})
  const patient = (await add()).body
  expect(patient).toMatchObject({invited: true, signedIn: false})
  // The same number a second time is a conflict, answered in plain text and not in JSON.
  expect(await add()).toMatchObject({status: 409, type: 'text/plain;charset=UTF-8'})

  const sms = await send(`/controls/outbox?to=${encodeURIComponent(phoneNumber)}`)
  expect(sms.body[0].text).toContain(body.patientInviteWebPageUrl)
  const groups = await send(`/chat/groups?representativeId=${professional.representativeId}`, {
    token,
  })
  // The middle group belongs to the patient made with the clinic, who has nobody assigned. The
  // newly added patient is assigned to the professional who invited them.
  expect(groups.body).toMatchObject([
    {groupType: 'ORG_TEAM'},
    {groupType: 'ORG_IND', assignedReps: []},
    {individualId: patient.id, assignedReps: [{firstName: 'Ida'}]},
  ])
})

test('an import adds every new person in the background', async () => {
  const {organizationId, professional, patient} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const path = `/organizations/${organizationId}/individuals`
  // One number already belongs to the clinic's patient and one is new, so the import counts 1 and
  // the clinic ends up with two patients.
  const {body} = await send(`${path}/import`, {
    token,
    body: [{phoneNumber: patient.phoneNumber}, {phoneNumber: '+46701740691'}],
  })
  // The import goes on after its call was answered, so the check is repeated until it holds or
  // three seconds have passed.
  await vi.waitFor(
    async () =>
      expect((await send(`${path}/import/${body.id}`, {token})).body).toEqual({
        status: 'DONE',
        importedNum: 1,
      }),
    {timeout: 3_000},
  )
  expect((await send(path, {token})).body).toHaveLength(2)
})

test('a colleague without a workspace joins with the activation code', async () => {
  const {organizationId, professional} = await makeClinic()
  const {ORGANIZATION_REPRESENTATIVE: token} = (await signIn(professional.phoneNumber)).tokens
  const phoneNumber = '+46701740692'
  await send(`/organizations/${organizationId}/orgRepInvitations`, {
    token,
    body: {phoneNumber, inviterId: professional.representativeId},
  })

  const {otpToken} = await proveAddress(phoneNumber)
  // An invited person has no PIN yet. The one set here equals the default of signIn, which the
  // next line depends on.
  await authenticate('/users/me/passcode', {passCode: '123456'}, otpToken.token)
  const {tokens} = await signIn(phoneNumber)
  expect(Object.keys(tokens)).toEqual(['ANONYMOUS_INVITED'])
  const asInvited = {token: tokens.ANONYMOUS_INVITED}
  const {body} = await send('/organizations/orgRepInvitations', {...asInvited, body: {phoneNumber}})
  const [{invitationId}] = body.invitations
  const activate = (activationCode: string) =>
    send(`/organizations/${organizationId}/orgRepInvitations/${invitationId}`, {
      ...asInvited,
      body: {activationCode},
    })
  expect((await activate('222222')).body.apierror.errorCode).toBe(
    'ORG_REP_INVITATION_ACTIVATION_CODE_MISMATCH',
  )
  expect((await activate('111111')).status).toBe(200)
  // Signing in again is needed to get a token for the new role; the invited role is gone by then.
  expect(Object.keys((await signIn(phoneNumber)).tokens)).toEqual(['ORGANIZATION_REPRESENTATIVE'])
})

test('a professional who signs up enters once without a code', async () => {
  const phoneNumber = '+46701740693'
  // Without an argument the field is undefined and JSON.stringify drops it, so the first sign-up
  // carries no captcha answer and is refused.
  const signUp = (gRecaptchaResponse?: string) =>
    send('/v1/care-givers', {body: {phoneNumber, country: 'SE', version: 'v2', gRecaptchaResponse}})
  const enter = () =>
    authenticate('/one-time-passwords/sign-up-first-login/tokens', {
      phoneNumberOrEmail: phoneNumber,
    })

  expect((await signUp()).status).toBe(403)
  expect((await signUp('checked')).status).toBe(200)
  const {otpToken, passCodeOptional} = (await enter()).body
  expect(passCodeOptional).toBe(true)
  const session = await authenticate('/users/me/passcode/tokens', {passCode: ''}, otpToken.token)
  expect(session.body.passCodeTokensByRole).toMatchObject([
    {organizations: [{name: 'NEW_WORKSPACE'}]},
  ])
  // The entrance without a code worked once above and is closed from then on.
  expect((await enter()).status).toBe(403)
})

test('the seed gives each clinic a team chat, and each reader their own unread messages', async () => {
  // The query parameter and the role have to fit together: representativeId for a professional,
  // individualId for a patient.
  const unread = async (phoneNumber: string, role: string, query: string, id: string) => {
    const {tokens} = await signIn(phoneNumber)
    const {body} = await send(`/chat/groups?${query}=${id}`, {token: tokens[role]})
    return body as {
      groupType: string
      numberOfUnreadMessages: number
      assignedReps: {id: string}[]
    }[]
  }
  // This id and the phone number come from the seed, so a change there must be made here as well.
  const lucie = '30000000-0000-4000-8000-000000000002'
  const asLucie = await unread(
    '+33600000012',
    'ORGANIZATION_REPRESENTATIVE',
    'representativeId',
    lucie,
  )
  expect(asLucie.filter(({groupType}) => groupType === 'ORG_TEAM')).toHaveLength(2)
  const hers = asLucie.filter(({assignedReps}) => assignedReps.some(({id}) => id === lucie))
  // Order counts: the first of her two groups has one unread message and the second has none.
  expect(hers.map(({numberOfUnreadMessages}) => numberOfUnreadMessages)).toEqual([1, 0])

  const camille = '20000000-0000-4000-8000-000000000031'
  const asCamille = await unread('+33600000031', 'ORGANIZATION_INDIVIDUAL', 'individualId', camille)
  expect(asCamille).toMatchObject([{numberOfUnreadMessages: 1}])
})
