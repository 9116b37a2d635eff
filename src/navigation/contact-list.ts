import {
  REPRESENTATIVES_CONTACT_LIST,
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_PATIENTS,
  REPRESENTATIVES_TAB_BAR,
} from './route-names'
import type {Navigation} from './types'

const patientsTab = (params?: object) => ({
  screen: REPRESENTATIVES_TAB_BAR,
  params: {screen: REPRESENTATIVES_PATIENTS, params},
})

/** Goes back to the Patients tab as it was left. */
export const navigateToPatients = (navigation: Navigation) =>
  navigation.navigate(REPRESENTATIVES_HOME, patientsTab())

/** Goes back to one of its lists. `replace` also takes away a screen that was opened by its address, with no home beneath. */
export const navigateToContactList = (
  navigation: Navigation,
  tab: 'inbox' | 'contacts' = 'inbox',
  replace = false,
) => {
  const isHomeOpen = navigation.getState().routes.some(({name}) => name === REPRESENTATIVES_HOME)
  const go = replace && !isHomeOpen ? navigation.replace : navigation.navigate
  go(REPRESENTATIVES_HOME, patientsTab({screen: REPRESENTATIVES_CONTACT_LIST, params: {tab}}))
}
