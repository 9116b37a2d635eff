/*
 * Tries the hook with real scheduling calls against a test backend, for care plans and for
 * scheduled messages. One test has a colleague's plan in the way, the other loses the answer to a
 * request that was carried out. Both try again with another date through the same returned
 * function, as its memory of the last wish is what is tested, and then count what the server
 * holds.
 */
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

/**
 * The plan is started by Ida, who works in the clinic, for Per, who is a patient there. The
 * template takes a custom date, so the tries can differ in nothing but that.
 */
const setUp = async () => {
  const {Clinic, Ida, Per} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}},
  )
  await addScenario({
    carePlans: [{workspace: Clinic.uuid, title: 'Surgery', templateType: 'CUSTOM_DATE'}],
  })
  await signIn(Ida, Clinic)
  const patient = {organizationId: Clinic.uuid, individualId: Per.individualId}
  const [template] = await getTemplates(Clinic.uuid)
  return {Ida, patient, plan: {...patient, templateId: assertNonNull(template).id}}
}
/**
 * The returned function keeps its last wish in a ref, so calling it twice is like trying twice in
 * one open sheet. Rendering again would start with an empty memory.
 */
const startInSheet = () =>
  renderHook(() => useOneWish(startCarePlan, withdrawCarePlan)).result.current

test('the plan that a colleague has just started neither runs twice nor is withdrawn', async () => {
  const {patient, plan} = await setUp()
  const start = startInSheet()
  // Goes past the hook, which therefore knows nothing of this plan.
  await startCarePlan({...plan, customDate: '01-05-2099'})
  // Two dates are needed. The first refusal must clear the remembered wish; otherwise the second
  // try, with its different date, would begin by withdrawing the colleague's plan.
  for (const customDate of ['02-05-2099', '03-05-2099']) {
    await expect(start({...plan, customDate})).rejects.toMatchObject({statusCode: 409})
  }
  // The day comes first in the request, so 01-05-2099 is the first of May. One entry in the list
  // also proves that there is no second plan.
  expect(await getCarePlans(patient)).toMatchObject([
    {startTime: expect.stringMatching('2099-05-01')},
  ])
})

test('whoever changes the date after a lost answer gets the second one only', async () => {
  const {Ida, patient, plan} = await setUp()
  // The server does the work and only the answer is lost. It happens once, so the withdrawal and
  // the next try go through.
  const loseAnswer = () =>
    addFault({path: '^/scheduling', method: 'POST', person: Ida.id, isLost: true, times: 1})

  const start = startInSheet()
  await loseAnswer()
  await expect(start({...plan, customDate: '01-05-2099'})).rejects.toThrow()
  // The date differs from the remembered one, so the hook withdraws the May plan before it starts
  // the one in June.
  await start({...plan, customDate: '11-06-2099'})
  expect(await getCarePlans(patient)).toMatchObject([{startTime: expect.stringMatching('2099-06')}])

  const message = {
    ...{...patient, representativeId: Ida.representativeId, readConfirmationRequired: false},
    message: 'Take one tablet',
  }
  // A hook of its own, since the remembered wish must be of the kind that its withdraw function
  // takes.
  const {current: schedule} = renderHook(() =>
    useOneWish(createScheduledMessage, withdrawScheduledMessage),
  ).result
  // The earlier fault is used up, so the message needs a new one.
  await loseAnswer()
  await expect(schedule({...message, scheduledTimestamp: '2099-01-01T08:00'})).rejects.toThrow()
  await schedule({...message, scheduledTimestamp: '2099-01-01T09:00'})
  expect(await getScheduledMessages(patient)).toMatchObject([
    {scheduledTimestamp: '2099-01-01T09:00'},
  ])
})
