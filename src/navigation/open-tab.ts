import {leaveFor, routeToTab} from './navigation'
import {REPRESENTATIVES_CONTACT_LIST, REPRESENTATIVES_PATIENTS} from './route-names'
import type {Navigation} from './types'

/** Goes back to a tab of the professionals' home. Where the screen was opened by its address, the home takes its place. */
export const openTab = (navigation: Navigation, tab: string, params?: object) =>
  leaveFor(navigation, ...routeToTab(tab, params))

/** With no tab named, its list is as it was left. */
export const openContactList = (navigation: Navigation, tab?: 'inbox' | 'contacts') =>
  openTab(navigation, REPRESENTATIVES_PATIENTS, {
    screen: REPRESENTATIVES_CONTACT_LIST,
    params: {tab},
  })
