import {isNotFound} from '@/api-clients/refusal'
import type {ScheduledMessage} from '@/api-clients/scheduling'
import type {Individual} from '@/backend/contacts/individuals'
import type {Wish} from '@/backend/guards/create-once'
import {load} from '@/backend/guards/load'
import {convertUTCTimeToLocal} from '@/core/text/dates'
import {selectCurrentContact} from '@/state/contacts'
import {
  scheduledMessageCreated,
  scheduledMessageDeleted,
  scheduledMessagesFetched,
  scheduledMessageUpdated,
} from '@/state/scheduled-messages'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {
  createScheduledMessage as createOnServer,
  deleteScheduledMessage as deleteOnServer,
  getScheduledMessages,
  type NewScheduledMessage,
  updateScheduledMessage as updateOnServer,
} from './scheduling'

const withLocalTime = <Message extends Pick<ScheduledMessage, 'scheduledTimestamp'>>(
  message: Message,
): Message => ({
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

const isStillShown = ({organizationId, individualId}: ScheduledMessage) =>
  sessionHolder.getOrganizationId() === organizationId &&
  selectCurrentContact(currentState())?.id === individualId

export const createScheduledMessage = async (
  dispatch: Dispatch,
  message: NewScheduledMessage,
  wish: Wish,
) => {
  const created = withLocalTime(await createOnServer(message, wish))
  if (isStillShown(created)) dispatch(scheduledMessageCreated(created))
}

type ChangedMessage = Parameters<typeof updateOnServer>[0]

const isSameVersion = (one: ChangedMessage, other: ChangedMessage) =>
  one.message === other.message &&
  one.scheduledTimestamp === other.scheduledTimestamp &&
  Boolean(one.readConfirmationRequired) === Boolean(other.readConfirmationRequired)

/**
 * What a colleague has made of a message since it was opened. The server takes whole messages: theirs would get its old
 * time or dose again. Known is what was opened, and what this person has tried to make of it.
 */
export const findNewerVersion = async (opened: ScheduledMessage, tries: ChangedMessage[]) => {
  const messages = await getScheduledMessages(opened)
  const newest = messages.find(({scheduleId}) => scheduleId === opened.scheduleId)
  if (!newest || tries.some(tried => isSameVersion(tried, newest))) return undefined
  const shown = withLocalTime(newest)
  return isSameVersion(shown, opened) ? undefined : shown
}

export const updateScheduledMessage = async (dispatch: Dispatch, message: ChangedMessage) => {
  try {
    const updated = withLocalTime(await updateOnServer(message))
    if (isStillShown(updated)) dispatch(scheduledMessageUpdated(updated))
  } catch (error) {
    // It has been sent meanwhile, or a colleague has deleted it: nobody may count on it any more.
    if (isNotFound(error)) dispatch(scheduledMessageDeleted(message.scheduleId))
    throw error
  }
}

export const deleteScheduledMessage = async (dispatch: Dispatch, scheduleId: string) => {
  await deleteOnServer(scheduleId)
  dispatch(scheduledMessageDeleted(scheduleId))
}
