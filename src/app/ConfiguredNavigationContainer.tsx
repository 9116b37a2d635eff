import {NavigationContainer} from '@react-navigation/native'
import type {ReactNode} from 'react'

import {eventsService} from '@/core/async/events'
import {linking} from '@/navigation/linking'
import {navigationContainerRef} from '@/navigation/navigation'

const announceReady = () => eventsService.emit('NAVIGATION_READY')

export const ConfiguredNavigationContainer = ({children}: {children: ReactNode}) => (
  <NavigationContainer ref={navigationContainerRef} linking={linking} onReady={announceReady}>
    {children}
  </NavigationContainer>
)
