import {leaveFor, routeToTab} from './navigation'
import {
  REPRESENTATIVES_CONTACT_LIST,
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_PATIENTS,
  REPRESENTATIVES_TAB_BAR,
} from './route-names'
import type {RepresentativeTabs} from './screens'
import type {Navigation} from './types'

/** Goes back to a tab of the professionals' home. Where the screen was opened by its address, the home takes its place. */
export const openTab = (navigation: Navigation, tab: keyof RepresentativeTabs) =>
  leaveFor(navigation, ...routeToTab(tab))

/** With no tab named, its list is as it was left. */
export const openContactList = (navigation: Navigation, tab?: 'inbox' | 'contacts') => {
  const list = {screen: REPRESENTATIVES_CONTACT_LIST, params: {tab}} as const
  leaveFor(navigation, REPRESENTATIVES_HOME, {
    screen: REPRESENTATIVES_TAB_BAR,
    params: {screen: REPRESENTATIVES_PATIENTS, params: list},
  })
}
