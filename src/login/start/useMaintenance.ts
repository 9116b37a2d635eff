/*
 * Listens for the service's outage event as long as the calling screen is mounted, then shows a
 * message and logs out.
 */
import {useEffect} from 'react'
import {useDispatch} from 'react-redux'

import {logout} from '@/backend/session/logout'
import {eventsService} from '@/core/async/events'
import {SYSTEM_MESSAGE_SERVICE_UNAVAILABLE} from '@/core/settings/start-message-keys'
import type {Navigation} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

/** Brings somebody back to the start screen when a server announces that it is down. */
export const useMaintenance = (navigation: Navigation) => {
  const dispatch = useDispatch<Dispatch>()
  useEffect(() => {
    const onUnavailable = () => {
      dispatch(showSystemMessage(SYSTEM_MESSAGE_SERVICE_UNAVAILABLE))
      // The message has just gone into the store, so logout is told not to reset it.
      logout({dispatch, navigation, resetStore: false})
    }
    eventsService.on('SERVICE_UNAVAILABLE', onUnavailable)
    // Takes the same function that was registered, so no listener outlives the screen.
    return () => eventsService.off('SERVICE_UNAVAILABLE', onUnavailable)
  }, [dispatch, navigation])
}
