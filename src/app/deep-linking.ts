import {ignoreError} from '@/core/async/do-nothing'
import {logger} from '@/core/logger'
import {leadsElsewhere} from '@/navigation/linking'
import {closeOverlays} from '@/state/close-overlays'
import {deepLinkTriggered, selectDeepLink} from '@/state/deep-linking'
import {getStore} from '@/state/store/store-access'
import {onLink, openingLink} from './links'

const trackLater = async (link: string) =>
  (await import('@/backend/analytics/trackers')).trackDeepLinking(link)

/** Records the link that the app was opened with, and every later one for as long as the app runs. */
export const initDeepLinking = async () => {
  const store = getStore()
  if (!store) {
    logger.warn('initDeepLinking: store is not ready')
    return
  }
  onLink(link => {
    if (link !== selectDeepLink(store.getState())) trackLater(link).catch(ignoreError)
    if (leadsElsewhere(link)) closeOverlays(store.dispatch)
    store.dispatch(deepLinkTriggered(link))
  })
  store.dispatch(deepLinkTriggered(await openingLink()))
}
