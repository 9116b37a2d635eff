/*
 * Runs the API clients against a mocked global fetch and checks what they send, how they read
 * answers and when they fail. Before each test the mock is emptied, set to answer with an empty
 * list and put in place of fetch. A test may then choose another answer, make its call and look at
 * the result, at the recorded requests through sent, or at both. The token mock is shared too, and
 * its answers name the scheme that was asked for.
 */
import {OtpApi} from './authentication/OtpApi'
import {UserApi as PasscodeApi} from './authentication/UserApi'
import {AttachmentsApi} from './chat-messages'
import {FormsApi} from './forms'
import {LibraryApi} from './library'
import {BookingsApi} from './meetings/BookingsApi'
import {JoiningRequestApi} from './meetings/JoiningRequestApi'
import {MeetingApi} from './meetings/MeetingApi'
import {OrganizationApi} from './organizations/OrganizationApi'
import {OrganizationIndividualInvitationApi} from './organizations/OrganizationIndividualInvitationApi'
import {TasksApi} from './organizations/TasksApi'
import {isConflict, Refusal} from './refusal'
import {SchedulingApi} from './scheduling'
import {TemplatesApi} from './templates'

const basePath = 'https://gateway.example'
const headers = {'X-Forwarded-device-type': 'web'}
/**
 * Echoes the scheme, so a header shows which kind of token the client asked for: "passCodeToken"
 * gives "Bearer passCodeToken-1", "otpToken" gives "Bearer otpToken-1".
 */
const accessToken = vi.fn((scheme: string) => `${scheme}-1`)
const signedIn = {basePath, headers, accessToken}
/**
 * Somebody without a login: the token is empty, and the request is then expected to have no
 * Authorization header at all.
 */
const guest = {basePath, headers, accessToken: () => ''}

const fetched = vi.fn<typeof fetch>()
/**
 * Makes a new Response for each call, because a body can be read only once. Tests that make
 * several calls rely on this.
 */
const answerWith = (body: unknown, status = 200) =>
  fetched.mockImplementation(async () => new Response(JSON.stringify(body), {status}))

beforeEach(() => {
  // The reset also drops the answers that an earlier test queued, so answerWith has to come after
  // it. The token mock is only cleared, which forgets its calls but keeps the echo.
  fetched.mockReset()
  accessToken.mockClear()
  answerWith([])
  vi.spyOn(globalThis, 'fetch').mockImplementation(fetched)
})

/**
 * Looks at the first request only. If nothing was sent, the address and all else are undefined.
 */
const sent = () => {
  const [address, request] = fetched.mock.calls[0] ?? []
  return {address, ...request}
}

const json = {'Content-Type': 'application/json'}
const passCodeToken = {Authorization: 'Bearer passCodeToken-1'}

// Each row holds a title, the call, the method with its path, the headers beyond the common ones,
// and the parsed body. A row without the last expects no body.
test.each<[string, () => Promise<unknown>, string, Record<string, string>, unknown?]>([
  [
    'instants and numbers in the query',
    () =>
      new MeetingApi(signedIn).getMyMeetingsAvailability({
        tokenSubject: 'u1',
        organizationUuid: 'o1',
        startDateTime: new Date('2030-05-01T09:00:00+01:00'),
        expectedDurationMinutes: 30,
      }),
    'GET /meetings/availability?startDateTime=2030-05-01T08%3A00%3A00.000Z&expectedDurationMinutes=30',
    {tokenSubject: 'u1', organizationUuid: 'o1', ...passCodeToken},
  ],
  [
    'a day as it is in UTC, and no token to a public address',
    () =>
      new BookingsApi(signedIn).timeslots({
        organizationUuid: 'o1',
        startDate: new Date('2030-05-01T00:30:00+02:00'),
        endDate: new Date('2030-05-02T12:00:00Z'),
      }),
    'GET /meetings/o1/timeslots?startDate=2030-04-30&endDate=2030-05-02',
    {},
  ],
  [
    "a guest's request to join with the bot check's answer instead of a token",
    () =>
      new JoiningRequestApi(guest).joinMeeting({
        id: 'a b/c',
        gRecaptchaResponse: 'human',
        meetingJoiningRequest: {name: 'Åsa'},
      }),
    'POST /meetings/a%20b%2Fc/joining-requests',
    {'g-recaptcha-response': 'human', ...json},
    {name: 'Åsa'},
  ],
  [
    'an empty header, and only the fields that are given',
    () =>
      new OrganizationApi(signedIn).patchOrganization({
        organizationId: 'o1',
        dvUuid: '',
        organizationPatch: {name: 'Clinic', department: undefined},
      }),
    'PATCH /o1',
    {dvUuid: '', ...json, ...passCodeToken},
    {name: 'Clinic'},
  ],
  [
    'instants and lists in a body',
    () =>
      new OrganizationIndividualInvitationApi(signedIn).createMultiPatientsInviteWebPageByPhone({
        organizationId: 'o1',
        dvUuid: 'u1',
        createMultiPatientInviteWebPageRequest: {
          inviteType: 'APPOINTMENT',
          inviteMessage: 'Welcome',
          appointmentStartDateTime: new Date('2030-05-01T09:00:00+01:00'),
          guests: [{phoneNumber: '+46701234567'}, {individualUuid: 'i1'}],
        },
      }),
    'POST /o1/individuals/invitation-web-page-phones',
    {dvUuid: 'u1', ...json, ...passCodeToken},
    {
      inviteType: 'APPOINTMENT',
      inviteMessage: 'Welcome',
      appointmentStartDateTime: '2030-05-01T08:00:00.000Z',
      guests: [{phoneNumber: '+46701234567'}, {individualUuid: 'i1'}],
    },
  ],
  [
    'no question mark without a filter',
    () => new OrganizationApi(signedIn).getOrganizations({}),
    'GET /',
    passCodeToken,
  ],
  [
    'nothing for an optional body that is left out',
    () =>
      new TasksApi(signedIn).createOrganizationRepresentativeTask({
        organizationId: 'o1',
        representativeUuid: 'r1',
      }),
    'POST /o1/representatives/r1/tasks',
    {...json, ...passCodeToken},
  ],
  [
    "the one-time password's token to the passcode calls",
    () => new PasscodeApi(signedIn).startPassCodeReset(),
    'POST /users/me/passcode/reset',
    {Authorization: 'Bearer otpToken-1'},
  ],
])('sends %s', async (_, call, route, ownHeaders, body) => {
  await call()
  const request = sent()
  expect(`${request.method} ${request.address}`).toBe(route.replace(' ', ` ${basePath}`))
  // Compares the whole set, so a token sent to a public address fails here as surely as a missing
  // one.
  expect(request.headers).toEqual({...headers, ...ownHeaders})
  // Without a body this stays undefined and matches the rows that give none. Parsing makes the
  // order of the fields irrelevant.
  expect(request.body && JSON.parse(String(request.body))).toEqual(body)
})

test('sends an image as a form and leaves the content type to the platform', async () => {
  const file = new File(['pixels'], 'clinic.png', {type: 'image/png'})
  await new OrganizationApi(signedIn).setOrganizationBannerImage({organizationId: 'o1', file})
  // No Content-Type may be set here: fetch writes it itself for a form, with the boundary that
  // separates the parts.
  expect(sent().headers).toEqual({...headers, ...passCodeToken})
  expect((sent().body as FormData).get('file')).toBe(file)
})

/**
 * The cast gets an absent value past the compiler, as a caller with wrong data would.
 */
const missing = undefined as unknown as string
/**
 * Kept in a constant because TypeScript looks for surplus properties only in fresh object
 * literals. Written inline, the undeclared priority would not compile.
 */
const urgentTask = {description: 'Call Per', priority: 1}

test.each([
  [
    'Required parameter requestParameters.tokenSubject was null or undefined when calling createMeeting.',
    () =>
      new MeetingApi(signedIn).createMeeting({tokenSubject: missing, organizationUuid: missing}),
  ],
  [
    'id can\'t be "..".',
    () => new MeetingApi(signedIn).deleteMeeting({tokenSubject: 'u1', id: '..'}),
  ],
  [
    'The table of createOrganizationRepresentativeTask has no priority.',
    () =>
      new TasksApi(signedIn).createOrganizationRepresentativeTask({
        organizationId: 'o1',
        representativeUuid: 'r1',
        taskCreationRequest: urgentTask,
      }),
  ],
])('fails before anything is sent: %s', async (message, call) => {
  vi.spyOn(console, 'error').mockReturnValue()
  await expect(call()).rejects.toThrow(message)
  // The parameters have to be checked before the token is fetched, not just before the request.
  expect(accessToken).not.toHaveBeenCalled()
  expect(fetched).not.toHaveBeenCalled()
})

test('reads instants and unknown enumeration texts, and drops null and undeclared members', async () => {
  // The null entry must vanish from the list, and so must guests, shoeSize and invented. The outer
  // 09:00+01:00 becomes the instant 08:00Z, while the one within affectedTimeslots stays text.
  answerWith([
    null,
    {
      startDateTime: '2030-05-01T09:00:00+01:00',
      status: 'MEETING_POSTPONED',
      guests: null,
      owner: {firstName: 'Ada', shoeSize: 38},
      affectedTimeslots: [{startDateTime: '2030-05-01T09:00:00+01:00'}],
      invented: true,
    },
  ])
  const request = {tokenSubject: 'u1', organizationUuid: 'o1'}
  // Unlike toEqual, toStrictEqual tells an absent member from one that holds undefined, so guests
  // has to be gone altogether.
  await expect(new MeetingApi(signedIn).getMyMeetings(request)).resolves.toStrictEqual([
    {
      startDateTime: new Date('2030-05-01T08:00:00Z'),
      status: 'MEETING_POSTPONED',
      owner: {firstName: 'Ada'},
      affectedTimeslots: [{startDateTime: '2030-05-01T09:00:00+01:00'}],
    },
  ])
})

// In the last row the null has to be dropped as well, or the list would have one entry.
test.each([
  ['an empty body', ''],
  ['null', 'null'],
  ['a list of nothing', '[null]'],
])('a list that the server answers with %s is empty', async (_, body) => {
  fetched.mockResolvedValue(new Response(body))
  await expect(new OrganizationApi(signedIn).getOrganizations({})).resolves.toEqual([])
})

// The third column is what the server sends, the fourth what the caller gets. Not every null is
// filled: epilogue becomes an empty text and sections an empty list, but tags and the question's
// own answer are dropped. The form also keeps its undeclared member, own.
test.each<[string, () => Promise<unknown>, object, object]>([
  [
    'a form',
    () => new FormsApi(signedIn).getIndividualForm({id: 'f1'}),
    {epilogue: null, form: [null, {questionNumber: 1, answer: null, secondarySkip: [{}]}], own: 1},
    {
      introduction: '',
      epilogue: '',
      form: [{questionNumber: 1, secondarySkip: [{answer: []}]}],
      own: 1,
    },
  ],
  [
    'a post',
    () => new LibraryApi(signedIn).getArticle({organizationId: 'o1', articleId: 'a1'}),
    {title: 'Rest', tags: null, sections: null},
    {title: 'Rest', sections: []},
  ],
  [
    'a shared template',
    () => new TemplatesApi(signedIn).getSharedTemplate({id: 't1'}),
    {title: 'Results', fields: null},
    {title: 'Results', fields: []},
  ],
])(
  '%s opens though the server sends null in place of lists and texts',
  async (_, call, body, read) => {
    answerWith(body)
    await expect(call()).resolves.toStrictEqual(read)
  },
)

// A list has an empty form to fall back on, a session has none. Session.read hands null and
// undefined through, so without a rejection the caller would go on without tokens.
test.each(['', 'null'])('a login that is renewed with "%s" is a failure', async body => {
  fetched.mockResolvedValue(new Response(body))
  const renewal = new PasscodeApi(signedIn).refreshPassCodeToken({tokenString: {token: 't'}})
  await expect(renewal).rejects.toThrow()
})

test('what is deleted or ended is gone when the server doesn’t find it; anything else is missed', async () => {
  // All three calls below get this 404. The first two must resolve, since their aim is reached
  // either way; the query must reject.
  answerWith({errorCode: 'NOT_FOUND'}, 404)
  const care = new SchedulingApi(signedIn)
  await care.deleteScheduledMessage({scheduleId: 'm1'})
  await care.stopCarePlan({id: 'p1'})
  const plans = care.getCarePlans({organizationId: 'o1', individualId: 'i1'})
  await expect(plans).rejects.toMatchObject({statusCode: 404})
})

test('a call without a result does not read the answer', async () => {
  // The text is not JSON, so any attempt to parse it would make the call fail.
  fetched.mockResolvedValue(new Response('Deleted!', {status: 202}))
  const request = {tokenSubject: 'u1', id: 'm1'}
  await expect(new MeetingApi(signedIn).deleteMeeting(request)).resolves.toBeUndefined()
})

test('a call that the login page of a Wi-Fi has answered has failed', async () => {
  const headers = {'content-type': 'text/html; charset=utf-8'}
  // The status is 200, the default of Response, and deleteMeeting has no result to parse. The page
  // can therefore be told from a real answer only by its content type or its text.
  fetched.mockResolvedValue(new Response('\n<!doctype html><h1>Welcome', {headers}))
  const request = {tokenSubject: 'u1', id: 'm1'}
  await expect(new MeetingApi(signedIn).deleteMeeting(request)).rejects.toThrow()
})

// The error code may stand at the top or within apierror and ends up at the top in both cases. An
// answer that isn't JSON leaves a message made from the status.
test.each([
  ['{"errorCode":"USER_NOT_FOUND"}', {errorCode: 'USER_NOT_FOUND', statusCode: 404}],
  ['{"apierror":{"errorCode":"EXPIRED"}}', {errorCode: 'EXPIRED', statusCode: 404}],
  ['Not here', {message: 'The server answered 404.', statusCode: 404}],
])('a refused call that is answered %s rejects with the reason', async (text, refusal) => {
  fetched.mockResolvedValue(new Response(text, {status: 404}))
  const call = new OtpApi(signedIn).createOtp({phoneNumberOrEmail: {phoneNumberOrEmail: '+46'}})
  await expect(call).rejects.toMatchObject(refusal)
})

// Either sign is enough: the status 409 without any reason, or CONFLICT in the body under another
// status.
test.each([
  [409, {}, true],
  [400, {apierror: {status: 'CONFLICT'}}, true],
  [400, {apierror: {status: 'BAD_REQUEST'}}, false],
])('a refusal with %i and %j is a conflict: %s', (statusCode, reason, expected) => {
  expect(isConflict(new Refusal(statusCode, reason))).toBe(expected)
})

test('the token does not go to the host that a file’s link names', async () => {
  const files = new AttachmentsApi(signedIn)
  // Put straight after the base path, this link would give the host
  // gateway.example.elsewhere.example.
  const file = {attachmentLink: '.elsewhere.example/1', 'direct-link': true}
  await expect(files.getDirectLink(file)).rejects.toThrow()
  expect(fetched).not.toHaveBeenCalled()
})

test('an expired token is renewed once, and the call repeated with the new one', async () => {
  // The queue holds two tokens; a third request for one would get the echo again.
  accessToken.mockReturnValueOnce('old').mockReturnValueOnce('new')
  fetched.mockResolvedValueOnce(new Response('', {status: 403})).mockResolvedValue(new Response(''))
  const onForbidden = vi.fn()
  await new MeetingApi({...signedIn, onForbidden}).deleteMeeting({tokenSubject: 'u1', id: 'm1'})
  expect(onForbidden).toHaveBeenCalledOnce()
  // The lists must be equally long, so this also proves that there were exactly two requests.
  expect(fetched.mock.calls.map(([, request]) => request?.headers)).toMatchObject([
    {Authorization: 'Bearer old'},
    {Authorization: 'Bearer new'},
  ])
})

test('a question that the network has cut off is asked again, a wish is not', async () => {
  const cutOff = new TypeError('Failed to fetch')
  fetched.mockRejectedValueOnce(cutOff)
  const mine = {tokenSubject: 'u1', organizationUuid: 'o1'}
  // Only the first attempt is cut off. The second gets the empty list that beforeEach has set.
  expect(await new MeetingApi(signedIn).getMyMeetings(mine)).toEqual([])
  // A repeated createOtp would get that default answer and resolve, which the test would notice.
  // The server may have acted before the connection broke, so repeating a POST could do its work
  // twice.
  fetched.mockRejectedValueOnce(cutOff)
  const wish = new OtpApi(signedIn).createOtp({phoneNumberOrEmail: {phoneNumberOrEmail: '+46'}})
  await expect(wish).rejects.toBe(cutOff)
})

test('a call fails when the network goes in the middle of the answer', async () => {
  // The clock has to be replaced before the call, or the client's time limit would run on the real
  // one.
  vi.useFakeTimers()
  fetched.mockImplementation(async (_, {signal} = {}) => {
    const half = new ReadableStream({
      // The answer has begun, but its body neither yields anything nor ends until the request's
      // signal aborts. The time limit must therefore cover the reading, too.
      start: stream => signal?.addEventListener('abort', () => stream.error(signal.reason)),
    })
    return new Response(half)
  })
  // The catch is attached before the clock moves, so that the rejection never counts as unhandled.
  const outcome = new MeetingApi(signedIn)
    .getMyMeetings({tokenSubject: 'u1', organizationUuid: 'o1'})
    .catch(error => error.name)
  await vi.advanceTimersByTimeAsync(120_000)
  vi.useRealTimers()
  expect(await outcome).toBe('AbortError')
})

test('a call fails when the server leaves it without an answer', async () => {
  vi.useFakeTimers()
  // Here not even the headers arrive: the promise settles only through the signal.
  fetched.mockImplementation(
    (_, {signal} = {}) =>
      new Promise((_resolve, reject) => {
        signal?.addEventListener('abort', () => reject(signal.reason))
      }),
  )
  const call = new OtpApi(signedIn).createOtp({phoneNumberOrEmail: {phoneNumberOrEmail: '+46'}})
  const outcome = call.catch(error => error.name)
  // The call must have given up after 30 seconds at the latest.
  await vi.advanceTimersByTimeAsync(30_000)
  vi.useRealTimers()
  expect(await outcome).toBe('AbortError')
})
