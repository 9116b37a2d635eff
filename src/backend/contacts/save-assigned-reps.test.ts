/*
 * Checks that `saveAssignedReps` changes no more than what was changed on screen. The patient is
 * read from the store before a colleague's assignment, saved from that old record, and read again.
 */
import {forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {selectContacts} from '@/state/contacts'
import {assignReps} from './individuals'
import {refreshContactsAndChatGroups} from './refresh-contacts-and-chat-groups'
import {saveAssignedReps} from './save-assigned-reps'

beforeEach(forgetEverybody)

test('whom a colleague has put in charge while the list was open stays', async () => {
  const {ann, ben, cleo, elsa, harbour} = await makeScenario(
    {harbour: {}},
    {
      ann: {worksIn: ['harbour']},
      ben: {worksIn: ['harbour']},
      cleo: {worksIn: ['harbour']},
      elsa: {patientOf: ['harbour']},
    },
  )
  await signIn(ann, harbour)
  const ids = {organizationId: harbour.uuid, individualId: elsa.individualId}
  const load = async () => {
    await refreshContactsAndChatGroups(store.dispatch, {
      ...{contacts: false, chatGroups: false, requesters: true},
    })
    return selectContacts(store.getState()).find(({id}) => id === elsa.individualId)
  }
  await assignReps({...ids, assignedReps: [ann.representativeId]})
  const patient = await load()
  // Ben comes in after `patient` was read, so the list that was shown has Ann alone.
  await assignReps({...ids, assignedReps: [ann.representativeId, ben.representativeId]})
  const {organizationId} = ids
  if (patient) await saveAssignedReps({organizationId, patient, chosen: [cleo.representativeId]})
  // From Ann to Cleo means one out and one in. Applied to the stored Ann and Ben, that leaves Ben
  // and Cleo.
  expect((await load())?.assignedReps?.map(({firstName}) => firstName)).toEqual(['ben', 'cleo'])
})
