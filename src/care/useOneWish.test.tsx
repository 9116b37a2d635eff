import {renderHook} from '@testing-library/react'

import {
  createScheduledMessage,
  getCarePlans,
  getScheduledMessages,
  getTemplates,
  startCarePlan,
  withdrawCarePlan,
  withdrawScheduledMessage,
} from '@/backend/care/scheduling'
import {addFault, addScenario, makeScenario, signIn} from '@/backend/test-backend'
import {assertNonNull} from '@/core/assert'
import {useOneWish} from './useOneWish'

test('whoever changes the date after a lost answer gets the second one only', async () => {
  const {Clinic, Ida, Per} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}},
  )
  await addScenario({
    carePlans: [{workspace: Clinic.uuid, title: 'Surgery', templateType: 'CUSTOM_DATE'}],
  })
  await signIn(Ida, Clinic)
  const patient = {organizationId: Clinic.uuid, individualId: Per.individualId}
  const loseAnswer = () =>
    addFault({path: '^/scheduling', method: 'POST', person: Ida.id, isLost: true, times: 1})

  const [template] = await getTemplates(Clinic.uuid)
  const plan = {...patient, templateId: assertNonNull(template).id}
  const {current: start} = renderHook(() => useOneWish(startCarePlan, withdrawCarePlan)).result
  await loseAnswer()
  await expect(start({...plan, customDate: '01-05-2099'})).rejects.toThrow()
  await start({...plan, customDate: '11-06-2099'})
  expect(await getCarePlans(patient)).toMatchObject([{startTime: expect.stringMatching('2099-06')}])

  const message = {
    ...{...patient, representativeId: Ida.representativeId, readConfirmationRequired: false},
    message: 'Take one tablet',
  }
  const {current: schedule} = renderHook(() =>
    useOneWish(createScheduledMessage, withdrawScheduledMessage),
  ).result
  await loseAnswer()
  await expect(schedule({...message, scheduledTimestamp: '2099-01-01T08:00'})).rejects.toThrow()
  await schedule({...message, scheduledTimestamp: '2099-01-01T09:00'})
  expect(await getScheduledMessages(patient)).toMatchObject([
    {scheduledTimestamp: '2099-01-01T09:00'},
  ])
})
