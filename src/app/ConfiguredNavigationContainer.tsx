/*
 * Wraps the app's screens in the navigation container and connects it to the shared ref, the deep
 * links and the event service.
 */
import {NavigationContainer} from '@react-navigation/native'
import type {ReactNode} from 'react'

import {eventsService} from '@/core/async/events'
import {getEnvironment} from '@/core/settings/environment'
import {linking} from '@/navigation/linking'
import {navigationContainerRef} from '@/navigation/navigation'

const announceReady = () => eventsService.emit('NAVIGATION_READY')

/** A mistake in the code that would look like a button without effect. */
const reportLostAction = ({type, payload}: {type: string; payload?: object}) => {
  // Outside development the lost action is dropped silently.
  if (getEnvironment() !== 'development') return
  // Without the fallback, an action that has no payload would be logged as "undefined" instead of
  // {}.
  console.error(`No navigator knows what to do with ${type} ${JSON.stringify(payload ?? {})}`)
}

export const ConfiguredNavigationContainer = ({children}: {children: ReactNode}) => (
  <NavigationContainer
    ref={navigationContainerRef}
    linking={linking}
    onReady={announceReady}
    onUnhandledAction={reportLostAction}
  >
    {children}
  </NavigationContainer>
)
