import {type EventName, eventsService, type PushMessage} from '@/core/async/events'
import {logger} from '@/core/logger'

/** Tells open screens what to load again; it is never shown. */
export interface DataMessagePayload {
  isDataMessage: string
  eventType:
    | 'CHAT_MESSAGE_EVENT'
    | 'CHAT_RESOLVED_EVENT'
    | 'CHAT_UNRESOLVED_EVENT'
    | 'INDIVIDUAL_ADDED'
    | 'INDIVIDUAL_DELETED'
    | 'DD_REQUESTER_CONTACT'
  /** The patient whose conversation got a message. */
  chatOwnerUuid?: string
  /** The id of the chat group. */
  chatRoomId?: string
  organizationUuid?: string
}

/** What a notification is about, given when somebody opens it. */
export interface NotificationData {
  organizationId?: string
  /** Whom it is meant for, by the id of the role. */
  individualId?: string
  representativeId?: string
  meetingId?: string
  /** "ORG_IND" for a patient's conversation, else it is the colleagues' team chat. */
  groupType?: string
}

/** Only the key counts, whatever its value. */
export const isDataMessagePayload = (data: object | undefined): data is DataMessagePayload =>
  data !== undefined && 'isDataMessage' in data

export const prettyStringify = (value: unknown) => JSON.stringify(value, null, 2)

const announce = (event: Extract<EventName, `MESSAGING_${string}`>) => (message: PushMessage) => {
  // Its data only: the text of a notification may hold names.
  logger.info(`Got ${event}\n${prettyStringify(message.data)}`)
  eventsService.emit(event, message)
}

export const announceForegroundMessage = announce('MESSAGING_FOREGROUND_MESSAGE')
export const announceBackgroundMessage = announce('MESSAGING_BACKGROUND_MESSAGE')
