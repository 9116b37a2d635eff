import {
  REPRESENTATIVES_CONTACT_LIST,
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_PATIENTS,
  REPRESENTATIVES_TAB_BAR,
} from './route-names'
import type {Navigation} from './types'

/** Goes back to the Patients tab. `replace` also takes away a screen that was opened by its address, with no home beneath. */
export const navigateToContactList = (
  navigation: Navigation,
  tab: 'inbox' | 'contacts' = 'inbox',
  replace = false,
) => {
  const isHomeOpen = navigation.getState().routes.some(({name}) => name === REPRESENTATIVES_HOME)
  const go = replace && !isHomeOpen ? navigation.replace : navigation.navigate
  go(REPRESENTATIVES_HOME, {
    screen: REPRESENTATIVES_TAB_BAR,
    params: {
      screen: REPRESENTATIVES_PATIENTS,
      params: {screen: REPRESENTATIVES_CONTACT_LIST, params: {tab}},
    },
  })
}
