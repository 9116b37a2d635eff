import type {Wish} from '@/backend/guards/create-once'
import {makeScenario, signIn, store} from '@/backend/test-backend'
import {convertUTCTimeToLocal} from '@/core/text/dates'
import {updateScheduledMessage} from './scheduled-messages'
import {createScheduledMessage, getScheduledMessages} from './scheduling'

test('an own change whose answer was lost is no colleague’s, also after a reload', async () => {
  const {Clinic, Ida, Per} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}},
  )
  await signIn(Ida, Clinic)
  const created = await createScheduledMessage(
    {
      organizationId: Clinic.uuid,
      individualId: Per.individualId,
      representativeId: Ida.representativeId,
      message: 'Take 500 mg',
      scheduledTimestamp: '2099-01-01T08:00',
      readConfirmationRequired: false,
    },
    {},
  )
  const scheduledTimestamp = convertUTCTimeToLocal(created.scheduledTimestamp)
  const opened = {...created, scheduledTimestamp}
  const change = (message: string, wish: Wish) =>
    updateScheduledMessage(store.dispatch, {opened, message: {...created, message}}, wish)

  let kept = ''
  await change('Take 250 mg', {onTry: tried => (kept = JSON.stringify(tried))})
  expect(await change('Take 100 mg', {tried: JSON.parse(kept)})).toBeUndefined()
  expect((await getScheduledMessages(created)).map(({message}) => message)).toEqual(['Take 100 mg'])
})
