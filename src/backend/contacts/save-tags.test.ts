import {passcodeLogout} from '@/backend/session/logout'
import {
  forgetEverybody,
  getRequests,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {changeCurrentContact, selectContacts, selectCurrentContact} from '@/state/contacts'
import {updateTags} from './individuals'
import {refreshContactsAndChatGroups} from './refresh-contacts-and-chat-groups'
import {readUnsavedTags, saveTags} from './save-tags'

const {dispatch, getState} = store

/** Ann has begun to change Elsa's tags: the answer to the first change is kept back. */
const changeTags = async ({status}: {status?: number} = {}) => {
  const {ann, elsa, bo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}, bo: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  await refreshContactsAndChatGroups(dispatch)
  const find = (id: string) => selectContacts(getState()).find(contact => contact.id === id)
  dispatch(changeCurrentContact(find(elsa.individualId) ?? null))

  const patient = {organizationId: harbour.uuid, individualId: elsa.individualId}
  const getSent = async () =>
    (await getRequests(ann, elsa.individualId)).flatMap(({method, body}) =>
      method === 'PATCH' ? [body?.tags] : [],
    )
  const letGo = await holdAnswers({path: 'individuals/', person: ann.id, times: 1, status})
  const saving: Promise<void>[] = []
  const change = (...tags: string[]) => {
    const shown = readUnsavedTags(patient) ?? []
    saving.push(saveTags(dispatch, patient, {shown, tags}))
  }
  change('a')
  await vi.waitFor(async () => expect(await getSent()).toHaveLength(1))
  return {
    ...{ann, harbour, patient, getSent, letGo, saving},
    change,
    getStored: () => find(elsa.individualId)?.tags,
    openBo: () => dispatch(changeCurrentContact(find(bo.individualId) ?? null)),
    bo,
  }
}

beforeEach(forgetEverybody)

test('quick changes are all saved, whoever is on screen by then, and an older list undoes none', async () => {
  const {ann, bo, patient, saving, change, getSent, getStored, letGo, openBo} = await changeTags()
  const letOldListGo = await holdAnswers({path: 'individuals$', person: ann.id, times: 1, body: []})
  const refresh = refreshContactsAndChatGroups(dispatch, {
    ...{contacts: false, chatGroups: true, requesters: true},
  })
  change('a', 'b')
  change('a', 'b', 'c')
  expect(readUnsavedTags(patient)).toEqual(['a', 'b', 'c'])
  openBo()
  await letGo()
  await Promise.all(saving)
  await letOldListGo()
  await refresh

  expect(await getSent()).toEqual([['a'], ['a', 'b', 'c']])
  expect(getStored()).toEqual(['a', 'b', 'c'])
  expect(selectCurrentContact(getState())).toMatchObject({id: bo.individualId, tags: []})
  expect(readUnsavedTags(patient)).toBeUndefined()
})

test.each([
  ['the last change', [], [], 'rejected'],
  ['one before it', ['a', 'b'], ['a', 'b'], 'fulfilled'],
])('when %s fails, the patient has the tags %j', async (_, next, expected, outcome) => {
  const {patient, saving, change, getStored, letGo} = await changeTags({status: 500})
  if (next.length) change(...next)
  await letGo()
  const [first] = await Promise.allSettled(saving)
  expect(first?.status).toBe(outcome)
  expect(getStored()).toEqual(expected)
  expect(readUnsavedTags(patient)).toBeUndefined()
})

test('of two colleagues who change the tags in the same moment, both are heard', async () => {
  const {patient, saving, getStored, letGo} = await changeTags()
  await letGo()
  await Promise.all(saving)
  await updateTags({...patient, tags: ['a', 'a colleague’s']})
  await saveTags(dispatch, patient, {shown: ['a'], tags: ['b']})
  expect(getStored()).toEqual(['a colleague’s', 'b'])
})

test('drafts that another tab keeps in the meantime leave no change behind as unsaved', async () => {
  const {patient, saving, letGo} = await changeTags()
  const [key, newValue] = ['drafts', localStorage.getItem('drafts')]
  expect(newValue).toContain(patient.individualId)
  window.dispatchEvent(new StorageEvent('storage', {key, newValue}))
  await letGo()
  await Promise.all(saving)
  expect(readUnsavedTags(patient)).toBeUndefined()
})

test('a change that a PIN lock has stopped waits until the patient is opened again', async () => {
  const {ann, harbour, patient, saving, letGo} = await changeTags({status: 401})
  await passcodeLogout({navigation: {navigate: noOps}})
  await letGo()
  await Promise.allSettled(saving)
  await signIn(ann, harbour)
  expect(readUnsavedTags(patient)).toEqual(['a'])
})
