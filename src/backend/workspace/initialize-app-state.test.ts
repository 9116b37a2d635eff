/*
 * Takes a representative or a patient into a workspace against the test backend, then checks the
 * shared store and the requests that were sent. A test builds its people with makePeople, signs
 * one in, adds the faults it needs and awaits the entry. The entry's promise covers only what the
 * first screen waits for, so whatever is merely started then is checked inside vi.waitFor. All
 * tests use one store and one backend, which is why forgetEverybody runs before each.
 */
import {
  addFault,
  forgetEverybody,
  getRequests,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {REPRESENTATIVES_HOME} from '@/navigation/route-names'
import {selectRepresentative} from '@/state/representative'
import {
  initializeIndividualAppState,
  initializeRepresentativeAppState,
} from './initialize-app-state'
import {switchOrg} from './switch-organization'

const {dispatch, getState} = store

/**
 * Pat is a patient of harbour alone while ann works in both workspaces, so pat showing up under
 * forest means that data was mixed. The disabled features apply to harbour only.
 */
const makePeople = (disabledFeatures: string[] = []) =>
  makeScenario(
    {harbour: {disabledFeatures}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}, pat: {patientOf: ['harbour']}},
  )

beforeEach(forgetEverybody)

// The last column is the number of calendar requests expected. Either feature alone, when
// disabled, brings it to 0.
test.each([
  ['loads the calendar settings', [], 1],
  ['does without calendar settings where nobody books', ['BOOKING_MODULE'], 0],
  ['does without calendar settings where there is no clinic page', ['DIGITAL_CLINIC'], 0],
])('a representative’s entry %s', async (_, disabledFeatures, requests) => {
  const {ann, harbour} = await makePeople(disabledFeatures)
  await signIn(ann, harbour)
  await initializeRepresentativeAppState(dispatch)
  expect(getState().workspace.loading).toBe(false)
  expect(getState().organization.data.id).toBe(harbour.uuid)
  expect(await getRequests(ann, 'calendar-settings')).toHaveLength(requests)
})

test('an entry fails without the workspace’s record', async () => {
  const {ann, harbour} = await makePeople()
  await signIn(ann, harbour)
  // The $ ties the fault to addresses that end in the workspace's id, so requests with more behind
  // the id are still answered.
  await addFault({path: `${harbour.uuid}$`, person: ann.id, status: 500, body: {errorCode: 'X'}})
  await expect(initializeRepresentativeAppState(dispatch)).rejects.toMatchObject({errorCode: 'X'})
  // The record is awaited before the step that asks for calendar settings, so its failure leaves
  // no such request.
  expect(await getRequests(ann, 'calendar-settings')).toEqual([])
})

test('a workspace without a team chat still gets its patients and all the rest', async () => {
  const {ann, harbour} = await makePeople()
  await signIn(ann, harbour)
  // An empty list with status 200 is a valid answer, unlike the failures tested further down.
  await addFault({path: '/chat/groups', person: ann.id, status: 200, body: []})
  await initializeRepresentativeAppState(dispatch)
  // Invitations are asked for in the step after the contacts, so once they are there the contacts
  // have settled too.
  await vi.waitFor(() => expect(getState().invitations.status).toBe('ok'))
  expect(getState().contacts).toMatchObject({contacts: [{firstName: 'pat', assignedReps: []}]})
  expect(getState().representatives.data).toHaveLength(1)
})

test('a professional gets in while the content service is silent', async () => {
  const {ann, harbour} = await makePeople()
  await signIn(ann, harbour)
  // Taken before the spy replaces it, or the mock would call itself without end.
  const {fetch} = globalThis
  let speak = () => {}
  const silence = new Promise<void>(resolve => {
    speak = resolve
  })
  // Only content requests wait for speak(); all others go straight to the real function.
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    if (`${address}`.includes('/content/')) await silence
    return fetch(address, request)
  })
  await initializeRepresentativeAppState(dispatch)
  // The entry got here by its two-second limit, with the content still held back. The later check
  // compares identity, so it passes once the late answer has replaced this very object.
  const {quickLinks} = getState().quickLinks
  speak()
  await vi.waitFor(() => expect(getState().quickLinks.quickLinks).not.toBe(quickLinks))
})

test('a patient’s entry loads the own record and, later, the workspaces', async () => {
  const {pat, harbour} = await makePeople()
  await signIn(pat, harbour, 'ORGANIZATION_INDIVIDUAL')
  await initializeIndividualAppState(dispatch)
  expect(getState().individual.data).toMatchObject({id: pat.individualId, firstName: 'pat'})
  expect(getState().meetings.patientMeetings).toMatchObject({status: 'ok'})
  // The meetings were awaited by the entry and could be checked at once. The workspaces and unread
  // counts are only started by its last step.
  await vi.waitFor(() => {
    expect(getState().organizations.data).toMatchObject([{id: harbour.uuid}])
    expect(getState().organizationUnreadCount.unreadMap).toHaveProperty(harbour.uuid)
  })
  // Nobody has seen the messages yet.
  expect(await getRequests(pat, '/messages')).toEqual([])
})

test('a patient gets in while the meetings can’t be had', async () => {
  const {pat, harbour} = await makePeople()
  await signIn(pat, harbour, 'ORGANIZATION_INDIVIDUAL')
  await addFault({path: 'meetings', person: pat.id, status: 500})
  await initializeIndividualAppState(dispatch)
  // The workspaces are loaded in the step after the meetings, so their arrival shows that the
  // failed step did not stop the next one.
  await vi.waitFor(() => expect(getState().organizations.data).toMatchObject([{id: harbour.uuid}]))
})

// Each path breaks one request that comes before the last group of loads. The slash in
// 'representatives/' matters: it spares the list of all representatives, which the test expects to
// arrive.
test.each([
  ['patients', 'individuals$'],
  ['conversations', 'chat/groups$'],
  ['list of workspaces', 'reduced-listing'],
  ['own record', 'representatives/'],
])('a representative whose %s can’t be loaded gets all the rest', async (_, path) => {
  const {ann, harbour} = await makePeople()
  await signIn(ann, harbour)
  await addFault({path, person: ann.id, status: 500})
  await initializeRepresentativeAppState(dispatch)
  await vi.waitFor(() => {
    expect(getState().representatives.data).toHaveLength(1)
    expect(getState().articles.loading).toBe(false)
    expect(getState().homeTab.myWorkspaceCards).not.toEqual([])
  })
})

test('a representative writes in their own name, though the workspace can’t tell it', async () => {
  const {ann, harbour, forest} = await makePeople()
  await signIn(ann, harbour)
  // Without the slash this hits the own record and the list alike, so the name cannot come from
  // either.
  await addFault({path: 'representatives', person: ann.id, status: 500})
  const author = {id: ann.representativeId, firstName: 'ann', lastName: 'Tester'}
  await initializeRepresentativeAppState(dispatch)
  expect(selectRepresentative(getState())).toMatchObject(author)
  // No roleType is given, and switchOrg treats anything but ORGANIZATION_INDIVIDUAL as a
  // representative.
  await switchOrg({dispatch, navigation: {navigate: vi.fn()}})(forest)
  expect(selectRepresentative(getState())).toMatchObject(author)
})

test('whoever has no time zone gets that of the device', async () => {
  const {ann, harbour} = await makePeople()
  const path = `/users/${ann.id}`
  // Set before signing in, so that the login starts from a user without a time zone; with one,
  // nothing would be sent. It answers once, which leaves the later patch to the backend itself.
  await addFault({path, person: ann.id, body: {uuid: ann.id, firstName: 'ann'}, times: 1})
  await signIn(ann, harbour)
  await initializeRepresentativeAppState(dispatch)
  const value = Intl.DateTimeFormat().resolvedOptions().timeZone
  await vi.waitFor(async () =>
    expect((await getRequests(ann, path)).at(-1)?.body).toEqual({
      patches: [{op: 'replace', path: 'timeZone', value}],
    }),
  )
})

test('a switch never shows one workspace with the patients of another', async () => {
  const {ann, harbour, forest} = await makePeople()
  await signIn(ann, harbour)
  await initializeRepresentativeAppState(dispatch)
  await vi.waitFor(() =>
    expect(getState().contacts).toMatchObject({contacts: [{firstName: 'pat'}]}),
  )
  const navigate = vi.fn()
  const patientsSeen: unknown[] = []
  // Looks at the state after every dispatch, because a mixture that lasts only a moment would be
  // gone from the final state.
  const unsubscribe = store.subscribe(() => {
    const {loginState, contacts} = getState()
    // Forest has no patients, so any contact collected here was left over from harbour.
    if (loginState.organization?.uuid === forest.uuid && contacts.status === 'ok') {
      patientsSeen.push(...contacts.contacts)
    }
  })
  const roleType = 'ORGANIZATION_REPRESENTATIVE'
  await switchOrg({dispatch, navigation: {navigate}, roleType})(forest)
  expect(navigate).toHaveBeenCalledWith(REPRESENTATIVES_HOME)
  expect(getState().organization.data.id).toBe(forest.uuid)
  // Listening goes on until forest's own contacts are in, so that the whole switch is covered.
  await vi.waitFor(() => expect(getState().contacts.status).toBe('ok'))
  unsubscribe()
  expect(patientsSeen).toEqual([])
})
