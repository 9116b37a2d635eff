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
import {getOrganizationIndividuals} from './individuals'

const {dispatch, getState} = store
const navigation = {navigate: noOps}
const status = '/import/[^/]+$'

const person = (phoneNumber: string) => ({
  firstName: 'New',
  lastName: 'Patient',
  phoneNumber,
  invited: false,
  sendWelcomeSms: false,
})
const randomNumber = () => `+4672${String(Math.random()).slice(2, 9)}`

const begin = async () => {
  const {ann, bo, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}, bo: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  const onImported = vi.fn()
  // The second is a patient already.
  const contacts = [person(randomNumber()), person(bo.phoneNumber)]
  const run = (patience = 20_000) =>
    importContacts(dispatch, {id: harbour.uuid}, contacts, onImported, {interval: 50, patience})
  return {ann, harbour, forest, run, onImported}
}

const outcome = () => ({
  isSpinning: selectContactsImportInProgress(getState()),
  hasFailed: getState().systemMessage.data['contact-import-error'] ?? false,
})

beforeEach(forgetEverybody)

test('an import tells how many people it has added, though the network fails in between', async () => {
  const {ann, run, onImported} = await begin()
  await addFault({path: status, person: ann.id, status: 502, times: 2})
  const done = run()
  expect(outcome().isSpinning).toBe(true)
  await done
  expect(onImported).toHaveBeenCalledExactlyOnceWith(1)
  expect(outcome()).toEqual({isSpinning: false, hasFailed: false})
})

test('an import whose answer was lost has been a success for the next try', async () => {
  const {ann, harbour, run, onImported} = await begin()
  await addFault({path: '/import$', person: ann.id, isLost: true, times: 1})
  await run()
  expect(outcome().hasFailed).toBe(true)
  await vi.waitFor(async () =>
    expect(await getOrganizationIndividuals({organizationId: harbour.uuid})).toHaveLength(2),
  )
  await run()
  expect(onImported).toHaveBeenCalledExactlyOnceWith(2)
})

test.each([
  ['can’t begin', {path: '/import$', status: 500}],
  ['is forgotten by the server', {path: status, status: 404, body: {apierror: {}}}],
  ['never ends', {path: status, body: {status: 'STUCK', importedNum: 0}}],
])('an import that %s is given up', async (_, fault) => {
  const {ann, run, onImported} = await begin()
  await addFault({...fault, person: ann.id})
  await run(300)
  expect(onImported).not.toHaveBeenCalled()
  expect(outcome()).toEqual({isSpinning: false, hasFailed: true})
})

test.each(['another workspace', 'a logout'])('%s ends it in silence', async departure => {
  const {ann, forest, run, onImported} = await begin()
  await addFault({path: status, person: ann.id, body: {status: 'GOES_ON', importedNum: 0}})
  const done = run()
  await vi.waitFor(async () => expect(await getRequests(ann, status)).not.toEqual([]))
  if (departure === 'a logout') {
    await logout({dispatch, navigation, hardLogout: true})
  } else {
    await switchOrg({dispatch, navigation, roleType: 'ORGANIZATION_REPRESENTATIVE'})(forest)
  }
  await done
  const asked = (await getRequests(ann, status)).length
  await timeout(150)
  expect(await getRequests(ann, status)).toHaveLength(asked)
  expect(onImported).not.toHaveBeenCalled()
  expect(outcome()).toEqual({isSpinning: false, hasFailed: false})
})
