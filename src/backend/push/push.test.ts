/*
 * Tries push messages from registration to the opened notification. The first test runs the shared
 * service against the local test backend; most later ones build a service of their own around a
 * fake adapter, to control tokens, permissions and presses. Registration runs in the background
 * after init, so results are polled for rather than read at once. Sessions and the state of
 * waiting notifications are shared by the whole module, not held by a single service.
 */
import {closeSessionAndResetRole, closeSessionWithCleanup} from '@/backend/session/session-closer'
import {noOps} from '@/core/async/do-nothing'
import {eventsService, type PushMessage} from '@/core/async/events'
import {timeout} from '@/core/async/timeout'
import {navigationContainerRef, navigationContainerRefNavigation} from '@/navigation/navigation'
import {
  INDIVIDUALS_HOME,
  INDIVIDUALS_MESSAGES,
  INDIVIDUALS_TAB_BAR,
  REPRESENTATIVES_COLLEAGUES,
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_PATIENTS,
  REPRESENTATIVES_TAB_BAR,
} from '@/navigation/route-names'
import {
  control,
  forgetEverybody,
  getRequests,
  makeScenario,
  signIn,
  type TestPerson,
} from '../test-backend'
import type {MessagingAdapter} from './adapter'
import {createAdapter as createFirebaseAdapter} from './firebase-adapter'
import type {NotificationData} from './messages'
import {createMessagingService, messagingService} from './messaging-service'

/**
 * Ann has both roles, so that the same person can be addressed as a colleague and as a patient.
 */
const makePeople = () =>
  makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour'], patientOf: ['harbour']}, bo: {worksIn: ['harbour']}},
  )

const isRegistered = (person: TestPerson) =>
  vi.waitFor(async () => expect(await getRequests(person, 'pushToken')).toHaveLength(1))

beforeEach(forgetEverybody)

test('messages follow whoever is signed in, until the login leaves the device', async () => {
  const {ann, bo, harbour} = await makePeople()
  const heard: unknown[] = []
  const listen = ({data}: PushMessage) => heard.push(data?.to)
  eventsService.on('MESSAGING_FOREGROUND_MESSAGE', listen)
  const sendTo = async (...people: TestPerson[]) => {
    for (const {firstName, id} of people) {
      await control('push', {person: id, data: {to: firstName}})
    }
  }

  await signIn(ann, harbour)
  await messagingService.init()
  await isRegistered(ann)
  // The token is registered independently of the socket's opening. Without this wait, a message
  // could be sent before anything listens.
  await vi.waitFor(async () => expect(await messagingService.isAuthorized()).toBe(true))
  // Bo comes first, so that a message wrongly let through would show up before ann's.
  await sendTo(bo, ann)
  await vi.waitFor(() => expect(heard).toEqual(['ann']))

  await closeSessionAndResetRole()
  await signIn(bo, harbour)
  await messagingService.init()
  // The second call queues behind the first and finds bo registered already, so it sends nothing.
  await messagingService.init()
  await isRegistered(bo)
  await sendTo(ann, bo)
  await vi.waitFor(() => expect(heard).toEqual(['ann', 'bo']))

  await closeSessionWithCleanup()
  await sendTo(ann, bo)
  // That nothing arrives can't be polled for, so a stray message gets a moment to show itself.
  await timeout(20)
  expect(heard).toEqual(['ann', 'bo'])
  // The events service outlives this test, and so would the listener.
  eventsService.off('MESSAGING_FOREGROUND_MESSAGE', listen)
})

/**
 * By default a device without token or permission; the given details come last and replace these.
 */
const createAdapter = (details: Partial<MessagingAdapter>): MessagingAdapter => ({
  getPushToken: async () => undefined,
  deletePushToken: async () => {},
  registerMessageHandlers: noOps,
  registerInteractionHandler: noOps,
  isAuthorized: async () => false,
  ...details,
})

test.each([
  ['has no push', async () => undefined],
  ['can’t be set up', () => Promise.reject(new Error('broken'))],
  [
    'still asks for the permission',
    async () => createAdapter({getPushToken: () => new Promise(noOps)}),
  ],
])('people get in on a device that %s', async (_, create) => {
  const {ann, harbour} = await makePeople()
  const service = createMessagingService(create)
  await expect(service.init()).rejects.toThrow('Session has not been established')
  await signIn(ann, harbour)
  // Resolves in all three cases, since init only queues the registration: a rejection is logged
  // there, and an unanswered question keeps nobody waiting.
  await service.init()
  // Without an adapter the answer is false, and the fake one says so itself. A broken setup makes
  // the question fail instead, which counts as false here.
  expect(await service.isAuthorized().catch(() => false)).toBe(false)
})

test('a browser without service workers counts as one without push', async () => {
  expect(await createFirebaseAdapter()).toBeUndefined()
})

test('a permission that is given late registers only who is signed in by then', async () => {
  const {ann, bo, harbour} = await makePeople()
  let allow: (token: string) => void = noOps
  // The promise's executor runs at once, so the resolver is in place before anybody calls it.
  const permission = new Promise<string>(resolve => {
    allow = resolve
  })
  const service = createMessagingService(async () =>
    createAdapter({getPushToken: () => permission}),
  )
  await signIn(ann, harbour)
  await service.init()
  await closeSessionAndResetRole()
  await signIn(bo, harbour)
  await service.init()
  // Ann's registration has been waiting for this token, with bo's queued behind it. Now hers finds
  // bo signed in and stops before sending; his gets the same token and is sent.
  allow('token')
  await isRegistered(bo)
  // The queue had finished with ann before bo's turn came, so a request of hers would be here by
  // now.
  expect(await getRequests(ann, 'pushToken')).toEqual([])
})

test('when the next person can’t be registered, nobody counts on messages that don’t come', async () => {
  const {ann, bo, harbour} = await makePeople()
  // The first call gives ann a token; later ones, bo's included, fail.
  const getPushToken = vi.fn().mockRejectedValue(new Error('no network')).mockResolvedValueOnce('t')
  // With the permission always there, whether the service listens depends on the registered user
  // alone.
  const service = createMessagingService(async () =>
    createAdapter({getPushToken, isAuthorized: async () => true}),
  )
  for (const [person, isListening] of [
    [ann, true],
    [bo, false],
  ] as const) {
    await signIn(person, harbour)
    await service.init()
    // Bo's attempt forgets ann before it asks for a token, so its failure leaves nobody
    // registered.
    await vi.waitFor(async () => expect(await service.isListening()).toBe(isListening))
    await closeSessionAndResetRole()
  }
})

describe('an opened notification', () => {
  const representativesTab = (screen: string) =>
    [REPRESENTATIVES_HOME, {screen: REPRESENTATIVES_TAB_BAR, params: {screen}}] as const

  const setUp = async () => {
    // No container is rendered here, and without a ready one notifications would go on waiting.
    vi.spyOn(navigationContainerRef, 'isReady').mockReturnValue(true)
    const navigate = vi.spyOn(navigationContainerRefNavigation, 'navigate').mockReturnValue()
    let open: (data: NotificationData) => void = noOps
    const service = createMessagingService(async () =>
      createAdapter({
        registerInteractionHandler: onOpen => {
          open = onOpen
        },
      }),
    )
    const people = await makePeople()
    await signIn(people.ann, people.harbour)
    await service.init()
    // The handler is handed over during the queued setup. Until then a press would go to the empty
    // function and be lost.
    await vi.waitFor(() => expect(open).not.toBe(noOps))
    return {...people, service, navigate, open: (data: NotificationData) => open(data)}
  }

  test('waits until the home is shown, and opens only for the person it is meant for', async () => {
    const {ann, bo, service, navigate, open} = await setUp()
    // Opening at once isn't enabled in this test, so the press is stored. The next call takes it
    // out, sees that it is for bo, and drops it.
    open({representativeId: bo.representativeId})
    await service.handlePendingInteraction()
    expect(navigate).not.toHaveBeenCalled()
    open({representativeId: ann.representativeId})
    expect(navigate).not.toHaveBeenCalled()
    await service.handlePendingInteraction()
    expect(navigate.mock.calls).toEqual([representativesTab(REPRESENTATIVES_COLLEAGUES)])
    // The notification was taken out before it was opened, so asking again must not open it twice.
    await service.handlePendingInteraction()
    expect(navigate).toHaveBeenCalledTimes(1)
  })

  test.each([
    [
      'a patient’s conversation',
      {groupType: 'ORG_IND'},
      representativesTab(REPRESENTATIVES_PATIENTS),
    ],
    ['the team chat', {groupType: 'ORG_TEAM'}, representativesTab(REPRESENTATIVES_COLLEAGUES)],
  ])('about %s opens its screen', async (_, data, route) => {
    const {ann, service, navigate, open} = await setUp()
    service.enableInteractionHandling()
    open({...data, representativeId: ann.representativeId})
    // The handler starts the opening without waiting for it, and the navigation code is loaded on
    // the way.
    await vi.waitFor(() => expect(navigate.mock.calls).toEqual([route]))
  })

  test('is judged by the role of now', async () => {
    const {ann, harbour, service, navigate, open} = await setUp()
    service.enableInteractionHandling()
    await signIn(ann, harbour, 'ORGANIZATION_INDIVIDUAL')
    // As a patient, ann is compared with the individual id, which is missing here. So this one is
    // dropped although it names her as a colleague, and a single navigation is expected.
    open({representativeId: ann.representativeId})
    open({individualId: ann.individualId})
    const params = {screen: INDIVIDUALS_TAB_BAR, params: {screen: INDIVIDUALS_MESSAGES}}
    await vi.waitFor(() => expect(navigate.mock.calls).toEqual([[INDIVIDUALS_HOME, params]]))
  })
})
