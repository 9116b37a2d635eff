import {useNavigation} from '@react-navigation/native'
import {useSelector} from 'react-redux'

import {
  REPRESENTATIVES_ADD_PATIENTS,
  REPRESENTATIVES_CALENDAR_SETTINGS,
} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {selectCalendarSettings} from '@/state/calendar-settings'
import {type OrganizationDetails, selectOrganization} from '@/state/organization'

const screens = {
  'add-patients': REPRESENTATIVES_ADD_PATIENTS,
  'enable-calendar': REPRESENTATIVES_CALENDAR_SETTINGS,
} as const
export type StepId = keyof typeof screens

const hasPatients = ({counters}: Partial<OrganizationDetails>) =>
  ['PATIENT_ADDITIONS_PERFORMED', 'PATIENT_INVITATIONS_ISSUED'].some(
    name => (counters?.find(({counter}) => counter === name)?.count ?? 0) > 0,
  )

/** The first steps of a new clinic. Whether one is done shows in the store: it ticks itself off. */
export const useGettingStarted = () => {
  const navigation = useNavigation<Navigation>()
  const isDone: Record<StepId, boolean> = {
    'add-patients': hasPatients(useSelector(selectOrganization)),
    // Where the calendar is switched off for the clinic, there are no settings.
    'enable-calendar': useSelector(selectCalendarSettings)?.enabled !== false,
  }
  const openKeys = (Object.keys(isDone) as StepId[]).filter(id => !isDone[id])
  return {
    openKeys,
    isGettingStartedComplete: openKeys.length === 0,
    handleGettingStartedItemClick: (id: StepId) => navigation.navigate(screens[id]),
  }
}
