/*
 * Checks that a deletion which ends after a change of user leaves no patient's name in the store.
 */
import {leave} from '@/backend/session/logout'
import {forgetEverybody, holdAnswers, makeScenario, signIn, store} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import type {Contact} from '@/state/records/contact'
import {deactivatePatient} from './deactivate-patient'

test('whoever signs in while a patient is deleted reads no name of theirs', async () => {
  await forgetEverybody()
  const {Clinic, Forest, Ida, Ole, Per} = await makeScenario(
    {Clinic: {}, Forest: {}},
    {Ida: {worksIn: ['Clinic']}, Ole: {worksIn: ['Forest']}, Per: {patientOf: ['Clinic']}},
  )
  await signIn(Ida, Clinic)
  // Held until Ida has left and Ole is in, so that the deletion ends during his session.
  const letGo = await holdAnswers({path: Per.individualId, person: Ida.id})
  const patient = {id: Per.individualId, firstName: 'Per', lastName: 'Holm'} as Contact
  // Not awaited here: its answer comes only after `letGo`, further down.
  const deleting = deactivatePatient(store, patient, key => key)
  await leave({dispatch: store.dispatch, navigation: {navigate: noOps}})
  await signIn(Ole, Forest)
  await letGo()
  await deleting
  // Searches the whole state, whichever part a name might end up in.
  expect(JSON.stringify(store.getState())).not.toContain('Holm')
})
