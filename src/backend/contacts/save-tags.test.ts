import {
  addFault,
  forgetEverybody,
  getRequests,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {timeout} from '@/core/async/timeout'
import {changeCurrentContact, selectContacts, selectCurrentContact} from '@/state/contacts'
import {refreshContactsAndChatGroups} from './contacts-and-chat-groups'
import {readUnsavedTags, saveTags} from './save-tags'

const {dispatch, getState} = store

const openDetails = async () => {
  const {ann, elsa, bo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}, bo: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  await refreshContactsAndChatGroups(dispatch)
  const open = ({individualId}: typeof elsa) =>
    dispatch(
      changeCurrentContact(selectContacts(getState()).find(({id}) => id === individualId) ?? null),
    )
  open(elsa)
  const patient = {organizationId: harbour.uuid, individualId: elsa.individualId}
  const stored = () => selectContacts(getState()).find(({id}) => id === elsa.individualId)?.tags
  return {ann, bo, patient, open, stored}
}

beforeEach(forgetEverybody)

test('quick changes are all saved, and a list that was asked for before undoes none', async () => {
  const {ann, bo, patient, open, stored} = await openDetails()
  await addFault({path: 'individuals$', method: 'GET', person: ann.id, delayMs: 300, times: 1})
  await addFault({path: 'individuals/', method: 'PATCH', person: ann.id, delayMs: 50})
  const refresh = refreshContactsAndChatGroups(dispatch, {
    ...{contacts: false, chatGroups: true, requesters: true},
  })
  const saving = [saveTags(dispatch, patient, ['a'])]
  await timeout(20)
  for (const tags of [
    ['a', 'b'],
    ['a', 'b', 'c'],
  ])
    saving.push(saveTags(dispatch, patient, tags))
  expect(readUnsavedTags(patient)).toEqual(['a', 'b', 'c'])

  // The answers come when somebody else's details are open.
  open(bo)
  await Promise.all([...saving, refresh])
  expect(stored()).toEqual(['a', 'b', 'c'])
  expect(selectCurrentContact(getState())).toMatchObject({id: bo.individualId, tags: []})
  expect(readUnsavedTags(patient)).toBeUndefined()
  const sent = (await getRequests(ann, patient.individualId)).filter(
    ({method}) => method === 'PATCH',
  )
  expect(sent.map(({body}) => body)).toEqual([{tags: ['a']}, {tags: ['a', 'b', 'c']}])
})

test('only the failure of the last change counts', async () => {
  const {ann, patient, stored} = await openDetails()
  const failure = {path: 'individuals/', method: 'PATCH', person: ann.id, status: 500, times: 1}
  await addFault({...failure, delayMs: 50})
  const first = saveTags(dispatch, patient, ['a'])
  await timeout(20)
  await Promise.all([first, saveTags(dispatch, patient, ['a', 'b'])])
  expect(stored()).toEqual(['a', 'b'])

  await addFault(failure)
  await expect(saveTags(dispatch, patient, [])).rejects.toBeDefined()
  expect(stored()).toEqual(['a', 'b'])
  expect(readUnsavedTags(patient)).toBeUndefined()
})
