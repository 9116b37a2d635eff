import {CommonActions} from '@react-navigation/native'

import {isWeb} from '@/core/device/platform'
import {navigationContainerRef, navigationContainerRefNavigation} from './navigation'
import {FALLBACK_LINKING_REDIRECTER, MEETING_CALL} from './route-names'
import type {Screens} from './screens'
import type {Navigation, ScreenName} from './types'

type Call = Screens[typeof MEETING_CALL]

interface OpenScreen {
  name: string
  key?: string
  params?: object
}

const changeOpenScreens = (change: (routes: OpenScreen[]) => OpenScreen[]) => {
  const state = navigationContainerRef.current?.getRootState()
  if (!state) return
  const routes = change(state.routes)
  const reset = CommonActions.reset({...state, index: routes.length - 1, routes})
  navigationContainerRef.dispatch({...reset, target: state.key})
}

/**
 * For links and notifications. The call asks anew, and one that nobody has got into gives way to it. On phones, the call that
 * somebody is in stays beneath.
 */
export const openCall = (call: Call) => {
  const opened = {name: MEETING_CALL, params: call}
  const givesWay = ({name, params}: OpenScreen) => {
    if (name !== MEETING_CALL) return name === FALLBACK_LINKING_REDIRECTER
    const {isLetIn, meetingId}: Call = params ?? {}
    return !isLetIn || meetingId === call.meetingId
  }
  changeOpenScreens(routes => {
    // A browser's history loses pages from its end only: "back" would lead into a call that was taken out beneath others.
    const mayGo = (screen: OpenScreen) => !isWeb || screen === routes.at(-1)
    return [...routes.filter(screen => !(mayGo(screen) && givesWay(screen))), opened]
  })
}

/**
 * For other notifications: the home becomes the only screen. After a reload it isn't open, and "back" would lead live into a
 * call, or into what was begun for another workspace.
 */
export const leaveAllFor = <Name extends ScreenName>(home: Name, params?: Screens[Name]) => {
  const [lowest] = navigationContainerRef.current?.getRootState()?.routes ?? []
  if (lowest && lowest.name !== home) changeOpenScreens(() => [{name: home, params}])
  else navigationContainerRefNavigation.navigate(home, params)
}

/** Whoever is let into a call has left the one before. Only phones can take that out from beneath. */
export const keepOnlyCall = (key: string) => {
  if (isWeb) return
  changeOpenScreens(routes =>
    routes
      .filter(screen => screen.name !== MEETING_CALL || screen.key === key)
      .map(screen =>
        screen.key === key ? {...screen, params: {...screen.params, isLetIn: true}} : screen,
      ),
  )
}

/** Whether a link was pressed in a call that somebody is in, which lies beneath. */
export const isAboveCall = (navigation: Navigation) =>
  navigation
    .getState()
    .routes.slice(0, -1)
    .some(({params}: OpenScreen) => (params as Call)?.isLetIn)

/** For a call that has ended while another screen lies above it. */
export const takeOut = (key: string) =>
  changeOpenScreens(routes => routes.filter(screen => screen.key !== key))
