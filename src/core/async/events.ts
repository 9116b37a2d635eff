import type {AppTheme} from '@/core/theme/default-theme'

/** What is announced, with what goes along. */
interface Events {
  APP_THEME_CHANGED: AppTheme
  /** The session ends, or the PIN will be asked for: close what shows or plays somebody's data. */
  LOGGING_OUT: undefined
  /** A push message, while the app is in front or behind others. */
  MESSAGING_FOREGROUND_MESSAGE: PushMessage
  MESSAGING_BACKGROUND_MESSAGE: PushMessage
  NAVIGATION_READY: undefined
  /** The login can't be resumed without a new code. */
  OTP_TOKEN_EXPIRED: undefined
  /** The session can't be resumed without the PIN. */
  PASSCODE_REFRESH_TOKEN_EXPIRED: undefined
  SERVICE_UNAVAILABLE: undefined
  /** Somebody has logged out: forget what the memory holds of them. */
  SESSION_CLOSED: undefined
  /** Nobody has touched the page for hours. */
  WEB_IDLE: undefined
}
export type EventName = keyof Events

/** A message of the push service. */
export interface PushMessage {
  data?: Record<string, unknown>
}

type Handler<Name extends EventName> = (payload: Events[Name]) => void
type Payload<Name extends EventName> = Events[Name] extends undefined ? [] : [Events[Name]]

const handlers = new Map<EventName, Set<Handler<never>>>()

/** Lets parts of the app that don't know each other announce and hear events. */
export const eventsService = {
  on<Name extends EventName>(event: Name, handler: Handler<Name>) {
    handlers.set(event, (handlers.get(event) ?? new Set()).add(handler))
  },
  off<Name extends EventName>(event: Name, handler: Handler<Name>) {
    handlers.get(event)?.delete(handler)
  },
  emit<Name extends EventName>(event: Name, ...[payload]: Payload<Name>) {
    for (const handler of [...(handlers.get(event) ?? [])]) handler(payload as never)
  },
}
