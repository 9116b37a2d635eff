import {leaveFor} from '@/navigation/navigation'
import {
  REPRESENTATIVE_MEETINGS,
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_TAB_BAR,
} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'

/** Opens the tab with the professional's appointments. */
export const goToMeetings = (navigation: Navigation) =>
  leaveFor(navigation, REPRESENTATIVES_HOME, {
    screen: REPRESENTATIVES_TAB_BAR,
    params: {screen: REPRESENTATIVE_MEETINGS},
  })
