/*
 * Checks that `saveTags` loses no change, neither its own quick ones nor a colleague's, and that
 * the store ends up with the right tags for the right patient. The first test holds answers back
 * to force an order on requests that overlap, so its steps must stay in their sequence.
 */
import {
  forgetEverybody,
  getRequests,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {changeCurrentContact, selectContacts, selectCurrentContact} from '@/state/contacts'
import {updateTags} from './individuals'
import {refreshContactsAndChatGroups} from './refresh-contacts-and-chat-groups'
import {saveTags} from './save-tags'

const {dispatch, getState} = store

const setUp = async () => {
  const {ann, elsa, bo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}, bo: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  await refreshContactsAndChatGroups(dispatch)
  const find = (id: string) => selectContacts(getState()).find(contact => contact.id === id)
  const patient = {organizationId: harbour.uuid, individualId: elsa.individualId}
  return {
    ...{ann, bo, patient},
    getStored: () => find(elsa.individualId)?.tags,
    openBo: () => dispatch(changeCurrentContact(find(bo.individualId) ?? null)),
  }
}

beforeEach(forgetEverybody)

test('quick changes are all saved, whoever is on screen by then, and an older list undoes none', async () => {
  const {ann, bo, patient, getStored, openBo} = await setUp()
  const letGo = await holdAnswers({path: 'individuals/', person: ann.id, times: 1})
  const saving = ['a', 'b'].map(tag => saveTags(dispatch, patient, {[tag]: true}))
  // The second save waits for the first, so one PATCH is out. The next hold must come after this:
  // the first save also reads the list, and would use up the single empty answer.
  await vi.waitFor(async () =>
    expect(
      (await getRequests(ann, 'individuals/')).filter(({method}) => method === 'PATCH'),
    ).toHaveLength(1),
  )
  const letOldListGo = await holdAnswers({path: 'individuals$', person: ann.id, times: 1, body: []})
  const refresh = refreshContactsAndChatGroups(dispatch, {
    ...{contacts: false, chatGroups: true, requesters: true},
  })
  openBo()
  // The refresh must have taken the empty answer before the second save reads the list, or that
  // save would get it.
  await vi.waitFor(async () =>
    expect(await getRequests(ann, 'individuals$')).toContainEqual(
      expect.not.objectContaining({status: 200}),
    ),
  )
  await letGo()
  await letOldListGo()
  await Promise.all([...saving, refresh])

  expect(getStored()).toEqual(['a', 'b'])
  // Bo was opened while Elsa's tags were being saved, and must not receive them.
  expect(selectCurrentContact(getState())).toMatchObject({id: bo.individualId, tags: []})
})

test('of two colleagues who change the tags in the same moment, both are heard', async () => {
  const {patient, getStored} = await setUp()
  await saveTags(dispatch, patient, {a: true})
  // Stands for the colleague: it writes straight to the server, past the queue and the store.
  await updateTags({...patient, tags: ['a', 'a colleague’s']})
  // The change applies to the stored list: "a" goes, "b" comes, and the colleague's tag stays,
  // though the store has not seen it.
  await saveTags(dispatch, patient, {a: false, b: true})
  expect(getStored()).toEqual(['a colleague’s', 'b'])
})
