import type {Individual} from '@/backend/contacts/individuals'
import {load} from '@/backend/guards/load'
import {convertUTCTimeToLocal} from '@/core/text/dates'
import {selectCurrentContact} from '@/state/contacts'
import type {ScheduledMessage} from '@/state/records/care'
import {scheduledMessagesFetched} from '@/state/scheduled-messages'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {getScheduledMessages} from './scheduling'

const withLocalTime = (message: ScheduledMessage): ScheduledMessage => ({
  ...message,
  scheduledTimestamp: convertUTCTimeToLocal(message.scheduledTimestamp),
})

/**
 * The store holds the messages of one patient at a time. It is emptied first, and a late answer is dropped, so that
 * nobody sends a text on to another patient.
 */
export const fetchScheduledMessages = (dispatch: Dispatch, patient: Individual) =>
  load(dispatch, {
    what: 'scheduled messages',
    organizationId: patient.organizationId,
    stillFor: () => selectCurrentContact(currentState())?.id,
    begin: () => scheduledMessagesFetched([]),
    ask: async () => (await getScheduledMessages(patient)).map(withLocalTime),
    store: scheduledMessagesFetched,
  })
