/*
 * Runs importContacts against the test backend and checks the number it resolves with, the error
 * it rejects with, and that the store's in-progress flag is down again at the end. The tests begin
 * with a representative signed in to one of two workspaces and a run function that polls quickly.
 * Faults are added before run is called, as its first request leaves at once.
 */
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {logout} from '@/backend/session/logout'
import {
  addFault,
  forgetEverybody,
  getRequests,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {switchOrg} from '@/backend/workspace/switch-organization'
import {noOps} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {selectContactsImportInProgress} from '@/state/contacts'
import {importContacts} from './import-contacts'

const {dispatch, getState} = store
const navigation = {navigate: noOps}
/**
 * Matches only the requests that ask after an import, which have an id behind "/import/". The one
 * that starts it ends in "/import", so either can fail without the other.
 */
const status = '/import/[^/]+$'

const person = (phoneNumber: string) => ({
  firstName: 'New',
  lastName: 'Patient',
  phoneNumber,
  invited: false,
  sendWelcomeSms: false,
})
/**
 * Takes seven decimals: 0.123456789 becomes "0.123456789", and from index 2 up to 9 that leaves
 * "1234567" behind the prefix.
 */
const randomNumber = () => `+4672${String(Math.random()).slice(2, 9)}`

const begin = async () => {
  const {ann, bo, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}, bo: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  // The second is a patient already.
  const contacts = [person(randomNumber()), person(bo.phoneNumber)]
  // Patience is long by default, so that only the tests that pass a shorter one see an import
  // given up.
  const run = (patience = 20_000) =>
    importContacts(dispatch, {organizationId: harbour.uuid, contacts}, {interval: 50, patience})
  return {ann, harbour, forest, run}
}

const isSpinning = () => selectContactsImportInProgress(getState())

beforeEach(forgetEverybody)

test('an import tells how many people it has added, though the network fails in between', async () => {
  const {ann, run} = await begin()
  // Neither 502 ends the loop: followImport takes such a failure for an empty status and asks
  // again after the interval.
  await addFault({path: status, person: ann.id, status: 502, times: 2})
  const done = run()
  // The flag is set before the first await in importContacts, so it is up as soon as the call
  // returns.
  expect(isSpinning()).toBe(true)
  // Two people are sent and one is a patient already. A result of 2 would mean that the contacts
  // were counted instead of the server's importedNum.
  expect(await done).toBe(1)
  expect(isSpinning()).toBe(false)
})

// The first fails before there is an import to follow. In the last, importedNum stays 0, so the
// time of the last news never moves and the 300 ms run out.
test.each([
  ['can’t begin', {path: '/import$', status: 500}],
  ['is forgotten by the server', {path: status, status: 404, body: {apierror: {}}}],
  ['never ends', {path: status, body: {status: 'STUCK', importedNum: 0}}],
])('an import that %s is given up', async (_, fault) => {
  const {ann, run} = await begin()
  await addFault({...fault, person: ann.id})
  await expect(run(300)).rejects.toThrow()
  expect(isSpinning()).toBe(false)
})

test.each(['another workspace', 'a logout'])('%s ends it in silence', async departure => {
  const {ann, forest, run} = await begin()
  await addFault({path: status, person: ann.id, body: {status: 'GOES_ON', importedNum: 0}})
  // The expectation is attached before the departure, so that the rejection has a handler when it
  // comes.
  const done = expect(run()).rejects.toSatisfy(isViolatedInvariantError)
  // Leaving only after the first status request makes sure that the loop is running by then.
  await vi.waitFor(async () => expect(await getRequests(ann, status)).not.toEqual([]))
  if (departure === 'a logout') {
    await logout({dispatch, navigation, hardLogout: true})
  } else {
    await switchOrg({dispatch, navigation, roleType: 'ORGANIZATION_REPRESENTATIVE'})(forest)
  }
  await done
  const asked = (await getRequests(ann, status)).length
  // Three intervals of 50 ms: a loop that still ran would have asked again.
  await timeout(150)
  expect(await getRequests(ann, status)).toHaveLength(asked)
  expect(isSpinning()).toBe(false)
})
