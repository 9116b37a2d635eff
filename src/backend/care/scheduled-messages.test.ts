import {makeScenario, signIn} from '@/backend/test-backend'
import {convertUTCTimeToLocal} from '@/core/text/dates'
import {findNewerVersion} from './scheduled-messages'
import {createScheduledMessage, updateScheduledMessage} from './scheduling'

const changedTime = {scheduledTimestamp: '2099-01-01T20:00'}
const changedText = {message: 'Take 250 mg'}

test.each([
  ['what a colleague has changed since comes first', changedTime, changedText, true],
  ['an own change that has arrived is no news', changedText, changedText, false],
  ['nor is a message that nobody has touched', {}, changedText, false],
])('%s', async (_, stored, wanted, isNews) => {
  const {Clinic, Ida, Per} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}},
  )
  await signIn(Ida, Clinic)
  const message = {
    organizationId: Clinic.uuid,
    individualId: Per.individualId,
    representativeId: Ida.representativeId,
    message: 'Take 500 mg',
    scheduledTimestamp: '2099-01-01T08:00',
    readConfirmationRequired: false,
  }
  const created = await createScheduledMessage(message, {})
  await updateScheduledMessage({...created, ...stored})
  const shown = {...created, scheduledTimestamp: convertUTCTimeToLocal(created.scheduledTimestamp)}
  const newer = await findNewerVersion(shown, [{...created, ...wanted}])
  expect(newer?.message).toBe(isNews ? 'Take 500 mg' : undefined)
})
