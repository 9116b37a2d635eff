/*
 * Chooses the notice that fits a new patient and raises it in the store. For a contact who hasn't
 * signed in it looks up the meetings first, which leads to a notice with the date of the next
 * appointment or to the one about never having logged in. A contact who has signed in but is
 * neither zuvoTeam nor used gets the logged-in notice at once. It runs again when signedIn
 * changes, and the cleanup takes down what the run before had raised.
 */
import {useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {getMyMeetings} from '@/backend/meetings/meetings'
import {ignoreError} from '@/core/async/do-nothing'
import {
  SYSTEM_MESSAGE_APPOINTMENT_SCHEDULED_FOR_PATIENT,
  SYSTEM_MESSAGE_PATIENT_LOGGED_IN,
  SYSTEM_MESSAGE_PATIENT_NEVER_LOGGED_IN,
} from '@/core/settings/system-message-keys'
import {DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK, formatDate} from '@/core/text/dates'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'
import type {Contact} from '@/state/records/contact'
import {
  aboutPatient,
  type Facts,
  hideSystemMessage,
  showSystemMessage,
} from '@/state/system-message'
import {findNextMeeting} from './find-next-meeting'

/** Says, when the conversation opens and when the patient comes meanwhile, whether a new patient can read it yet. */
export function useNewcomerBanner(contact: Contact) {
  const dispatch = useDispatch()
  const userId = useSelector(selectUserUuid) ?? ''
  const organizationId = useSelector(selectOrganizationUuid) ?? ''

  // biome-ignore lint/correctness/useExhaustiveDependencies: what else changes later isn't news any more
  useEffect(() => {
    let isOpen = true
    // The key this run has raised, if any, so that the cleanup hides that one and no other.
    let raised: string | undefined
    const show = (key: string, facts?: Facts) => {
      raised = aboutPatient(key, contact.id)
      dispatch(showSystemMessage(raised, facts))
    }

    const showForInvited = async () => {
      const meetings = await withOrganizationInvariant(
        getMyMeetings({tokenSubject: userId, organizationUuid: organizationId}),
      )
      // The meetings may arrive after the cleanup has run. A notice raised then would outlive the
      // conversation, since this run no longer takes it down.
      if (!isOpen) return
      const meeting = findNextMeeting(meetings, contact.phoneNumber)
      if (!meeting) return show(SYSTEM_MESSAGE_PATIENT_NEVER_LOGGED_IN)
      const format = DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK
      const date = formatDate(meeting.startDateTime, format)
      // The appointment is told as a finished, localised text, not as a Date.
      show(SYSTEM_MESSAGE_APPOINTMENT_SCHEDULED_FOR_PATIENT, {date})
    }

    // When the lookup fails, no notice appears: without the meetings it isn't known which of the
    // two would be true.
    if (!contact.signedIn) showForInvited().catch(ignoreError)
    else if (!contact.zuvoTeam && !contact.used) show(SYSTEM_MESSAGE_PATIENT_LOGGED_IN)

    // Runs on leaving and also when signedIn changes, before the next run. A patient who signs in
    // meanwhile thus loses the old notice before the new one is raised.
    return () => {
      isOpen = false
      if (raised) dispatch(hideSystemMessage(raised))
    }
  }, [contact.signedIn])
}
