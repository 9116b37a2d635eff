import {leadAway} from '@/navigation/lead-away'
import {openTab} from '@/navigation/open-tab'
import {REPRESENTATIVE_MEETINGS} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'

/** Leads a professional out of a call, also out of one that could not be joined. */
export const useBackToMeetings = (navigation: Navigation) => {
  const isHere = useIsHere()
  return () => {
    leadAway(() => openTab(navigation, REPRESENTATIVE_MEETINGS))
    // Changed booking hours beneath ask whether to discard them. Whoever goes on with them does so there.
    if (isHere()) navigation.goBack()
  }
}
