import {sessionHolder} from '@/state/store/session-holder'
import {handleInteraction} from './opened-notifications'

/**
 * Hears of pressed notifications from the first moment, also while the page asks for the PIN. The service worker asks, too,
 * whether anybody is signed in here: else it shows its notifications although the page is in sight.
 */
export const hearWorker = () =>
  navigator.serviceWorker?.addEventListener('message', ({isTrusted, data, ports}) => {
    if (!isTrusted) return
    if (data?.isFirebaseMessaging && data.messageType === 'notification-clicked') {
      handleInteraction(data.data)
    }
    if (data?.asksForReader && sessionHolder.hasSession()) ports[0]?.postMessage(true)
  })
