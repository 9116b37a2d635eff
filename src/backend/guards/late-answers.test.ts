/*
 * Lets answers arrive late on purpose, to check that what was loaded for one person or workspace
 * changes nothing for the next. The tests for this sign in, hold answers back in the test backend,
 * start loading, leave or switch, and only then let the answers go. Snapshots from before and
 * after the release, or a search for the old workspace's names and colours, show whether something
 * got through. The first test is their counterpart: without it, loads that store nothing at all
 * would pass, too.
 */
import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {fetchRepresentative, fetchRepresentatives} from '@/backend/contacts/representatives'
import {fetchArticles} from '@/backend/library/articles'
import {fetchCalendarSettings} from '@/backend/meetings/calendar-settings'
import {logout, passcodeLogout} from '@/backend/session/logout'
import {refreshPasscodeToken} from '@/backend/session/refresh-passcode-token'
import {fetchUserInfo, updateTimeZone} from '@/backend/session/users'
import {
  forgetEverybody,
  getRequests,
  holdAnswers,
  makeScenario,
  signIn,
  store,
  type TestPerson,
  type TestWorkspace,
} from '@/backend/test-backend'
import {
  initializeIndividualAppState,
  initializeRepresentativeAppState,
} from '@/backend/workspace/initialize-app-state'
import {
  fetchAndUpdateOrganization,
  fetchOrganizationsRepresentative,
} from '@/backend/workspace/organizations'
import {switchOrg} from '@/backend/workspace/switch-organization'
import {noOps} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'

const {dispatch, getState} = store
const navigation = {navigate: noOps}

/**
 * The colleague both works in harbour and is a patient there, so the same person can take over
 * from a representative or from a patient. The two colours tell whose theme is in localStorage.
 */
const makePeople = () =>
  makeScenario(
    {
      harbour: {themes: [{primaryColor: '#aa0000'}]},
      forest: {themes: [{primaryColor: '#00bb00'}]},
    },
    {
      ann: {worksIn: ['harbour', 'forest']},
      harbourPatient: {patientOf: ['harbour']},
      harbourColleague: {worksIn: ['harbour'], patientOf: ['harbour']},
    },
  )
type People = Awaited<ReturnType<typeof makePeople>>

/**
 * Leaving before the request is out would prove nothing, so this polls until the backend has seen
 * at least one that matches.
 */
const asked = (person: TestPerson, path = '') =>
  vi.waitFor(async () => expect(await getRequests(person, path)).not.toEqual([]))

/** Also what the app asks for next, once it has one answer. */
const answersArrived = async (person: TestPerson) => {
  const countOpen = async () =>
    (await getRequests(person)).filter(({status}) => status === undefined).length
  // One quiet moment isn't enough, as an answer may set off the next request. If one is open again
  // after 20 ms, the second check throws and waitFor starts over from the first.
  await vi.waitFor(async () => {
    expect(await countOpen()).toBe(0)
    await timeout(20)
    expect(await countOpen()).toBe(0)
  })
}

/** Everything that is loaded for a representative, asked for at once. */
const loadEverything = (person: TestPerson, {uuid}: TestWorkspace) =>
  Promise.allSettled([
    refreshPasscodeToken(),
    fetchUserInfo(person.id),
    updateTimeZone({uuid: person.id, timeZone: 'Europe/Oslo'}),
    fetchAndUpdateOrganization(dispatch, uuid),
    fetchOrganizationsRepresentative(dispatch, person.representativeId),
    refreshContactsAndChatGroups(dispatch),
    fetchRepresentative(dispatch, {
      organizationId: uuid,
      representativeId: person.representativeId,
    }),
    fetchRepresentatives(dispatch, uuid),
    fetchArticles(dispatch),
    fetchCalendarSettings(dispatch, {
      organizationId: uuid,
      representativeId: person.representativeId,
    }),
  ])

const leave = (hardLogout: boolean) => logout({dispatch, navigation, hardLogout})

/**
 * The last departure ends in the same workspace, so there only the user's half of a key like
 * openWorkspace tells the two sessions apart.
 */
const departures: [string, (people: People) => Promise<unknown>][] = [
  ['a soft logout', () => leave(false)],
  ['a hard logout', () => leave(true)],
  ['a PIN lock', () => passcodeLogout({navigation})],
  [
    "another person's login",
    async ({harbourColleague, harbour}) => {
      await leave(false)
      await signIn(harbourColleague, harbour)
    },
  ],
]

beforeEach(forgetEverybody)

test('answers that arrive in time are stored', async () => {
  const {ann, harbour} = await makePeople()
  await signIn(ann, harbour)
  await loadEverything(ann, harbour)
  await answersArrived(ann)
  const state = JSON.stringify(getState())
  for (const loaded of ['harbourPatient', 'harbourColleague', 'Europe/Oslo']) {
    expect(state).toContain(loaded)
  }
  expect(JSON.stringify(localStorage)).toContain('#aa0000')
})

test.each(departures)('answers that arrive after %s change nothing', async (_, depart) => {
  const people = await makePeople()
  const {ann, harbour} = people
  await signIn(ann, harbour)
  // The pattern matches whatever path is asked for, so none of the loads is answered before the
  // departure.
  const letGo = await holdAnswers({path: '.', person: ann.id})
  const loads = loadEverything(ann, harbour)
  await asked(ann, 'individuals$')
  await depart(people)
  // Taken after leaving, since leaving changes both by itself. localStorage is live and has to be
  // copied; the store replaces its state instead of changing it, so a reference will do.
  const [state, storage] = [getState(), {...localStorage}]

  await letGo()
  await loads
  await answersArrived(ann)
  expect(getState()).toEqual(state)
  expect({...localStorage}).toEqual(storage)
})

test('answers for a workspace that was left are dropped', async () => {
  const {ann, harbour, forest} = await makePeople()
  await signIn(ann, harbour)
  // What waits are the requests with harbour's uuid in their path, so forest can load while they
  // are still out.
  const letGo = await holdAnswers({path: harbour.uuid, person: ann.id})
  const loads = loadEverything(ann, harbour)
  const roleType = 'ORGANIZATION_REPRESENTATIVE'
  await switchOrg({dispatch, navigation, roleType})(forest)
  await letGo()
  await loads
  // The new workspace loads step by step, with moments between in which no request is under way.
  await vi.waitFor(() => expect(getState().group.data.organizationId).toBe(forest.uuid))
  await answersArrived(ann)

  const {organization, group} = getState()
  expect(organization.data.id).toBe(forest.uuid)
  expect(group.data.organizationId).toBe(forest.uuid)
  // Both people belong to harbour alone, so either name in the state would have come from the
  // workspace that was left.
  for (const name of ['harbourPatient', 'harbourColleague']) {
    expect(JSON.stringify(getState())).not.toContain(name)
  }
  expect(JSON.stringify(localStorage)).toContain('#00bb00')
  expect(JSON.stringify(localStorage)).not.toContain('#aa0000')
})

test.each([
  ['a representative', 'workspace', 'organizations/[^/]+$'],
  ['a representative', 'calendar settings', 'calendar-settings'],
  ['a representative', 'list of workspaces', 'reduced-listing'],
  ['a representative', 'patients', 'individuals$'],
  ['a representative', 'own record', 'representatives/'],
  ['a patient', 'appointments', 'meetings'],
  ['a patient', 'posts', 'library'],
])('the entry of %s who leaves before the %s can be had goes no further', async (...row) => {
  // The middle column only fills the title. The pattern decides at which request the entry gets
  // stuck.
  const [role, , path] = row
  const {ann, harbourPatient, harbourColleague, harbour} = await makePeople()
  const isPatient = role === 'a patient'
  const person = isPatient ? harbourPatient : ann
  const roleType = isPatient ? 'ORGANIZATION_INDIVIDUAL' : 'ORGANIZATION_REPRESENTATIVE'
  await signIn(person, harbour, roleType)
  const letGo = await holdAnswers({path, person: person.id})
  const enter = isPatient ? initializeIndividualAppState : initializeRepresentativeAppState
  // Caught at once: the entry may fail before anybody awaits it, and an unhandled rejection would
  // fail the test run.
  const entry = enter(dispatch).catch(noOps)
  await asked(person, path)
  await leave(true)
  await signIn(harbourColleague, harbour, roleType)
  // By now the colleague is signed in to the same workspace in the same role, so a step that
  // compared the workspace alone would go on.
  const [state, storage] = [getState(), {...localStorage}]

  await letGo()
  await entry
  await answersArrived(person)
  expect(getState()).toEqual(state)
  expect({...localStorage}).toEqual(storage)
  // Nor does it go on in the name of the other person.
  expect(JSON.stringify(await getRequests(harbourColleague))).not.toContain(harbour.uuid)
})
