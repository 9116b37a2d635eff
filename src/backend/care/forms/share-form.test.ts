import {getChatMessages} from '@/backend/messaging/chat-messages'
import {leave} from '@/backend/session/logout'
import {
  addScenario,
  forgetEverybody,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {shareForm} from './share-form'

test('a form that is made late is not shared in the name of whoever has signed in meanwhile', async () => {
  await forgetEverybody()
  const {Clinic, Ida, Ole, Per} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Ole: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}},
  )
  const {forms} = await addScenario({
    forms: [{workspace: Clinic.uuid, title: 'Knee', questions: ['Since?']}],
  })
  await signIn(Ida, Clinic)
  const letGo = await holdAnswers({path: '/individualForms', person: Ida.id})
  const patient = {organizationId: Clinic.uuid, individualId: Per.individualId}
  const sharing = shareForm(store.dispatch, {
    ...patient,
    formTemplateId: forms[0]?.id ?? '',
    author: {id: Ida.representativeId, type: 'representative', firstName: 'Ida', lastName: 'Ek'},
    translate: key => key,
  }).catch(error => error)
  await leave({dispatch: store.dispatch, navigation: {navigate: noOps}})
  await signIn(Ole, Clinic)
  await letGo()
  const outcome = await sharing
  await timeout(100)
  expect(await getChatMessages(patient)).toEqual([])
  expect(outcome).toBeInstanceOf(Error)
})
