import {CommonActions} from '@react-navigation/native'

import {submitMeetingCreation} from '@/backend/meetings/submit-meeting-creation'
import {assertNonNull} from '@/core/assert'
import {REPRESENTATIVE_MEETINGS_DETAILS} from '@/navigation/route-names'
import {
  resetManuallyAddedGuests,
  resetMeetingCreation,
  setParticipantsFromContacts,
} from '@/state/meetings'
import type {AppStore} from '@/state/store/store-access'
import type {Sent} from './invitation'

/** Makes the appointment; the server invites its guests with the page at the address. */
export const sendToAppointment = async ({dispatch}: AppStore, url: string): Promise<Sent> => {
  const {id} = await submitMeetingCreation(url)
  const details = {name: REPRESENTATIVE_MEETINGS_DETAILS, params: {meetingId: assertNonNull(id)}}
  return {
    // Nobody goes back to an invitation that is sent.
    leadOn: navigation => navigation.dispatch(CommonActions.reset({index: 0, routes: [details]})),
    clear() {
      dispatch(resetMeetingCreation())
      dispatch(setParticipantsFromContacts([]))
      dispatch(resetManuallyAddedGuests())
    },
  }
}
