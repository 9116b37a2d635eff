import type {Wish} from '@/backend/guards/create-once'
import {makeScenario, signIn, store} from '@/backend/test-backend'
import {convertUTCTimeToLocal} from '@/core/text/dates'
import {updateScheduledMessage} from './scheduled-messages'
import {
  createScheduledMessage,
  getScheduledMessages,
  updateScheduledMessage as updateOnServer,
} from './scheduling'

const begin = async () => {
  const {Clinic, Ida, Per} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}},
  )
  await signIn(Ida, Clinic)
  const first = {
    organizationId: Clinic.uuid,
    individualId: Per.individualId,
    representativeId: Ida.representativeId,
    message: 'Take 500 mg',
    scheduledTimestamp: '2099-01-01T08:00',
    readConfirmationRequired: false,
  }
  const created = await createScheduledMessage(first, {})
  const opened = {...created, scheduledTimestamp: convertUTCTimeToLocal(first.scheduledTimestamp)}
  return {
    change: (message: string, wish: Wish) =>
      updateScheduledMessage(store.dispatch, {opened, message: {...created, message}}, wish),
    changeElsewhere: (changes: object) => updateOnServer({...created, ...changes}),
    stored: async () => {
      const [message] = await getScheduledMessages(created)
      return [message?.message, message?.scheduledTimestamp]
    },
  }
}

test('a colleague’s new time is seen before a message is changed', async () => {
  const {change, changeElsewhere, stored} = await begin()
  await changeElsewhere({scheduledTimestamp: '2099-01-01T20:00'})
  expect(await change('Take 250 mg', {})).toMatchObject({message: 'Take 500 mg'})
  expect(await stored()).toEqual(['Take 500 mg', '2099-01-01T20:00'])
})

test('an own change whose answer was lost is no colleague’s, also after a reload', async () => {
  const {change, stored} = await begin()
  let kept = ''
  await change('Take 250 mg', {onTry: tried => (kept = JSON.stringify(tried))})
  expect(await change('Take 100 mg', {tried: JSON.parse(kept)})).toBeUndefined()
  expect(await stored()).toEqual(['Take 100 mg', '2099-01-01T08:00'])
})
