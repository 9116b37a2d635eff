import type {NotificationData} from './messages'

/** One way to push messages to this device. */
export interface MessagingAdapter {
  /** Asks for the permission to notify where it is needed. Without it there is no token. */
  getPushToken: () => Promise<string | undefined>
  /** Ends the messages to this device until the next token. */
  deletePushToken: () => Promise<void>
  registerMessageHandlers: () => void
  /** Tells of notifications that somebody opens, the one that started the app included. */
  registerInteractionHandler: (onOpen: (data: NotificationData) => void) => void
  isAuthorized: () => Promise<boolean>
}
