import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native'

import type {Role} from '@/api-clients/authentication/UserApi'
import {logger} from '@/core/logger'
import {sessionHolder} from '@/state/store/session-holder'
import {
  INDIVIDUALS_HOME,
  INDIVIDUALS_TAB_BAR,
  LOGIN,
  MEETING_CALL,
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_HOME_TAB,
  REPRESENTATIVES_MESSAGE_ZUVO_SUPPORT,
  REPRESENTATIVES_PATIENTS,
  REPRESENTATIVES_TAB_BAR,
} from './route-names'
import {isRunningCall} from './running-call'
import type {RepresentativeTabs, Screens} from './screens'
import type {Navigation, ScreenName} from './types'

/** Empty until the navigation container is mounted. */
export const navigationContainerRef = createNavigationContainerRef<ParamListBase>()

/** For code outside of any screen. Does nothing while no container is mounted. */
export const navigationContainerRefNavigation = {
  navigate<Name extends ScreenName>(name: Name, params?: Screens[Name]) {
    if (navigationContainerRef.isReady()) navigationContainerRef.navigate(name as string, params)
  },
  navigationContainerRef,
}

const homes: Partial<Record<Role, string>> = {
  ORGANIZATION_INDIVIDUAL: INDIVIDUALS_HOME,
  ORGANIZATION_REPRESENTATIVE: REPRESENTATIVES_HOME,
}

/** For a screen that only leads on to the next: "back" must not open it again. */
export const replacing = (navigation: Navigation): Navigation => ({
  ...navigation,
  navigate: navigation.replace,
})

/** Makes the role's home the only screen, but for the call that somebody is in, which stays above it. */
export const resetNavigationToHome = (
  navigation: Pick<Navigation, 'dispatch'>,
  role: Role | undefined,
) => {
  const home = role && homes[role]
  if (!home) return
  const open: {name: string; params?: Screens[typeof MEETING_CALL]}[] =
    navigationContainerRef.current?.getRootState()?.routes ?? []
  const calls = open.filter(
    ({name, params}) => name === MEETING_CALL && isRunningCall(params?.meetingId),
  )
  const routes = [{name: home}, ...calls]
  navigation.dispatch(CommonActions.reset({index: calls.length, routes}))
}

const supportChatAbovePatients = (params?: object) =>
  CommonActions.reset({
    index: 1,
    routes: [
      {
        name: REPRESENTATIVES_HOME,
        state: {
          index: 0,
          routes: [
            {
              name: REPRESENTATIVES_TAB_BAR,
              state: {index: 0, routes: [{name: REPRESENTATIVES_PATIENTS}]},
            },
          ],
        },
      },
      {name: REPRESENTATIVES_MESSAGE_ZUVO_SUPPORT, params},
    ],
  })

/** Links whose screen needs another one beneath it, to go back to. */
const resets: Record<string, ReturnType<typeof CommonActions.reset>> = {
  '/contacts/zuvo-support': supportChatAbovePatients(),
  '/contacts/zuvo-support?withShareMenu=true': supportChatAbovePatients({withShareMenu: true}),
}

/** Opens a path inside the app, as found in messages, posts and quick links. */
export const navigateToInternalUrl = (
  navigation: Pick<Navigation, 'dispatch'> | undefined,
  linkTo: ((path: string) => void) | undefined,
  path: string,
) => {
  const reset = resets[path]
  if (reset && navigation) {
    navigation.dispatch(reset)
    return
  }
  try {
    linkTo?.(path)
  } catch {
    logger.warn(`broken internal link: ${path}`)
  }
}

type Tab = keyof RepresentativeTabs

/** Leads to a tab of the professionals' home, which nobody finds by its name alone. */
export const routeToTab = (tab: Tab) =>
  [REPRESENTATIVES_HOME, {screen: REPRESENTATIVES_TAB_BAR, params: {screen: tab}}] as const

const navigateToUserHome = (navigation: Navigation, tab: Tab = REPRESENTATIVES_HOME_TAB) => {
  if (!sessionHolder.hasSession()) return navigation.replace(LOGIN)
  if (sessionHolder.isIndividual()) {
    return navigation.replace(INDIVIDUALS_HOME, {screen: INDIVIDUALS_TAB_BAR})
  }
  navigation.replace(...routeToTab(tab))
}

/**
 * Goes back, or to the user's home when nothing lies beneath: no screen is a dead end. A screen of professionals may name
 * the tab that it belongs to.
 */
export const safelyGoBack = (navigation: Navigation, tab?: Tab) => {
  if (navigation.canGoBack()) navigation.goBack()
  else navigateToUserHome(navigation, tab)
}

/** Goes to a screen that may or may not lie beneath. The one that was left is gone, and opens anew the next time. */
export const leaveFor = <Name extends ScreenName>(
  navigation: Navigation,
  name: Name,
  params: Screens[Name],
) => {
  const isOpen = navigation.getState().routes.some(route => route.name === name)
  if (isOpen) navigation.navigate(name, params)
  else navigation.replace(name, params)
}
