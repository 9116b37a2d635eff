import {isNotFound} from '@/api-clients/refusal'
import type {ScheduledMessage} from '@/api-clients/scheduling'
import type {Individual} from '@/backend/contacts/individuals'
import {changesOf, noteChange, type Wish} from '@/backend/guards/create-once'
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

const show = (dispatch: Dispatch, updated: ScheduledMessage) => {
  if (isStillShown(updated)) dispatch(scheduledMessageUpdated(withLocalTime(updated)))
}

/**
 * Changes a message. If a colleague has changed it since it was opened, it gives their version instead, which is to be seen
 * first: the server takes whole messages, and theirs would get its old time or dose again.
 */
export const updateScheduledMessage = async (
  dispatch: Dispatch,
  {opened, message}: {opened: ScheduledMessage; message: ChangedMessage},
  wish: Wish,
) => {
  const messages = await getScheduledMessages(opened)
  const newest = messages.find(({scheduleId}) => scheduleId === opened.scheduleId)
  if (newest && isSameVersion(message, newest)) return show(dispatch, newest)
  if (wish.isOnlyLooking) throw new Error('Nothing has come of the earlier try')

  const isOwn = (version: ChangedMessage) =>
    changesOf<ChangedMessage>(wish).some(change => isSameVersion(change, version))
  if (newest && !isOwn(newest) && !isSameVersion(withLocalTime(newest), opened)) {
    return withLocalTime(newest)
  }
  noteChange(wish, message)
  try {
    show(dispatch, await updateOnServer(message))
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
