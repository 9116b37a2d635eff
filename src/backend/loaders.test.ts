import {contactsSuccess} from '@/state/contacts'
import {updateOrganization} from '@/state/login-state'
import {organizationSuccess} from '@/state/organization'
import type {Dispatch} from '@/state/store/store-access'
import {convertIndividual} from './contacts/convert-contact'
import {deactivate} from './contacts/individuals'
import {fetchInvitations} from './contacts/invitations'
import {fetchRepresentative, fetchRepresentatives} from './contacts/representatives'
import {fetchArticles} from './library/articles'
import {fetchCalendarSettings, updateCalendarSettings} from './meetings/calendar-settings'
import {fetchMeetingsConfiguration} from './meetings/fetch-meetings'
import {
  addFault,
  forgetEverybody,
  getRequests,
  holdAnswers,
  makeScenario,
  signIn,
  store,
  type TestPerson,
  type TestWorkspace,
} from './test-backend'
import {
  fetchAndUpdateOrganization,
  fetchOrganizationsRepresentative,
  patchOrganization,
  toOrganizationDetails,
} from './workspace/organizations'

const {dispatch, getState} = store

const signInAnn = async () => {
  const people = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}, elsa: {patientOf: ['harbour', 'forest']}},
  )
  await signIn(people.ann, people.harbour)
  return people
}
type People = Awaited<ReturnType<typeof signInAnn>>
const idsOf = ({uuid}: TestWorkspace, {representativeId}: TestPerson) => ({
  organizationId: uuid,
  representativeId,
})
type Load = (dispatch: Dispatch, people: People) => Promise<unknown>

beforeEach(forgetEverybody)

test.each<[string, keyof ReturnType<typeof getState>, Load]>([
  [
    'the workspace',
    'organization',
    (dispatch, {harbour}) => fetchAndUpdateOrganization(dispatch, harbour.uuid),
  ],
  [
    'the list of workspaces',
    'organizations',
    (dispatch, {ann}) => fetchOrganizationsRepresentative(dispatch, ann.representativeId),
  ],
  [
    'the own record',
    'representative',
    (dispatch, {ann, harbour}) => fetchRepresentative(dispatch, idsOf(harbour, ann)),
  ],
  [
    'the colleagues',
    'representatives',
    (dispatch, {harbour}) => fetchRepresentatives(dispatch, harbour.uuid),
  ],
  ['the posts', 'articles', fetchArticles],
  [
    'the invitations',
    'invitations',
    (dispatch, {ann}) => fetchInvitations(dispatch, ann.phoneNumber),
  ],
])('when %s can’t be loaded, the store has the server’s reason', async (_, slice, load) => {
  const people = await signInAnn()
  await addFault({path: '.', person: people.ann.id, status: 500, body: {errorCode: 'BROKEN'}})
  const failure = await load(dispatch, people).catch(error => error)
  expect(failure).toMatchObject({errorCode: 'BROKEN'})
  expect(getState()[slice]).toMatchObject({errorDetails: failure})
})

test('a failure that comes after a newer answer is no news', async () => {
  const {ann, harbour} = await signInAnn()
  const letGo = await holdAnswers({path: 'representatives$', person: ann.id, status: 500, times: 1})
  const late = fetchRepresentatives(dispatch, harbour.uuid)
  await vi.waitFor(async () => expect(await getRequests(ann, 'representatives$')).toHaveLength(1))
  await fetchRepresentatives(dispatch, harbour.uuid)
  const state = getState()
  await letGo()
  expect(await late).toBeUndefined()
  expect(getState()).toBe(state)
})

test('without calendar settings and meeting configuration the app goes on', async () => {
  const {ann, harbour} = await signInAnn()
  await fetchCalendarSettings(dispatch, idsOf(harbour, ann))
  const {calendarSettings} = getState()
  expect(calendarSettings.calendarSettings).toHaveProperty('enabled')

  await addFault({path: 'meetings', person: ann.id, status: 500})
  await fetchCalendarSettings(dispatch, idsOf(harbour, ann))
  await fetchMeetingsConfiguration(dispatch, 'SE')
  expect(getState().calendarSettings).toBe(calendarSettings)
})

test.each<[string, Load]>([
  [
    'a new name',
    (dispatch, {harbour}) =>
      patchOrganization(dispatch, {organizationId: harbour.uuid, name: 'Pier'}),
  ],
  [
    'new calendar settings',
    (dispatch, {ann, harbour}) =>
      updateCalendarSettings(dispatch, {
        ...idsOf(harbour, ann),
        calendarSettings: {enabled: false},
      }),
  ],
  [
    'a deactivation',
    (dispatch, {elsa, harbour}) =>
      deactivate(dispatch, {organizationId: harbour.uuid, individualId: elsa.individualId}),
  ],
])('the answer to %s changes nothing in a workspace opened meanwhile', async (_, save) => {
  const people = await signInAnn()
  const {forest, elsa} = people
  const saving = save(dispatch, people)
  dispatch(updateOrganization(forest))
  dispatch(organizationSuccess(toOrganizationDetails({id: forest.uuid, countryCode: 'SE'})))
  dispatch(contactsSuccess([convertIndividual({id: elsa.individualId})]))
  const state = getState()
  await saving
  expect(getState()).toEqual(state)
})

test('a background task that gets late to a load doesn’t even ask for a workspace that was left', async () => {
  const {ann, forest} = await signInAnn()
  const state = getState()
  await fetchRepresentatives(dispatch, forest.uuid)
  await fetchCalendarSettings(dispatch, idsOf(forest, ann))
  await fetchAndUpdateOrganization(dispatch, forest.uuid)
  expect(getState()).toEqual(state)
  expect(await getRequests(ann, forest.uuid)).toEqual([])
})
