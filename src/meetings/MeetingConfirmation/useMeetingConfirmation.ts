/*
 * Picks the patient's earliest future appointment from the store and carries out the answer to it.
 * An answer first asks the backend whether the appointment still stands, then sends a translated
 * message into the patient's chat with the clinic, and after that shows a banner, records the
 * onboarding as completed and goes home. Replacing the meetings in the store changes which one is
 * asked about, and when none is left an effect goes home. After the requests the focus of the
 * screen is checked again, because the patient may have logged out meanwhile.
 */
import {useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {trackPatientOnboardingMeetingDecision} from '@/backend/analytics/trackers'
import {getMyMeetings} from '@/backend/meetings/meetings'
import {individualChat} from '@/backend/messaging/chats'
import {sendMessage} from '@/backend/messaging/send-message'
import {updateUserLocalSetting} from '@/backend/session/local-settings'
import {useShowActionModal} from '@/components/action-modal/useShowActionModal'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {isIOS} from '@/core/device/platform'
import {logger} from '@/core/logger'
import {
  SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_ACCEPTED,
  SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_CANCELLED,
  SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_TO_BE_RESCHEDULED,
} from '@/core/settings/system-message-keys'
import {formatMeetingDateInClinic} from '@/core/text/format-meeting-date'
import {useTranslate} from '@/core/translate'
import {goHome} from '@/login/flow/enter-app'
import {getEarliestFutureMeeting} from '@/login/flow/forced-invite'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {INDIVIDUALS_MEETING_CONFIRMATION} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {selectIndividual} from '@/state/individual'
import {selectOrganizationUuid} from '@/state/login-state'
import {patientMeetingsSuccess, selectPatientMeetings} from '@/state/meetings'
import {selectOrganization} from '@/state/organization'
import type {MessageAuthor} from '@/state/records/message'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

/**
 * What each decision sends and shows. The type of answer's argument is taken from these keys, so a
 * new entry is at once a permitted decision.
 */
const answers = {
  accept: {
    messageKey: 'FORCE_PATIENT_MEETING_CONFIRMATION_ATTEND_MESSAGE',
    banner: SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_ACCEPTED,
  },
  reschedule: {
    messageKey: 'FORCE_PATIENT_MEETING_CONFIRMATION_RESCHEDULE_MESSAGE',
    banner: SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_TO_BE_RESCHEDULED,
  },
} as const

export const useMeetingConfirmation = (navigation: Navigation) => {
  const translate = useTranslate()
  const dispatch = useDispatch<Dispatch>()
  const meeting = getEarliestFutureMeeting(useSelector(selectPatientMeetings))
  const organizationId = useSelector(selectOrganizationUuid)
  const {timeZone} = useSelector(selectOrganization)
  // Signs the message as its author; the id also names the subject of the request for meetings and
  // the chat that is written to.
  const individual = useSelector(selectIndividual) as MessageAuthor
  const askForNotifications = useShowActionModal('IndividualPushNotificationPermission')
  const [isLoading, setLoading] = useState(false)
  // The phone's and the browser's back button end the login here, as on its other steps.
  useLoginNavigate(INDIVIDUALS_MEETING_CONFIRMATION, navigation)

  // The effect depends on this boolean and not on the meeting, so a renewed list with another
  // meeting in it doesn't set it off.
  const hasMeeting = Boolean(meeting)
  useEffect(() => {
    if (hasMeeting) return
    logger.warn('no meeting in MeetingConfirmation')
    goHome('ORGANIZATION_INDIVIDUAL', navigation)
  }, [hasMeeting, navigation])

  // The meeting comes from the caller, so the reply is about the one whose button was pressed,
  // even if the store changes while a request runs.
  const answer = async (
    decision: keyof typeof answers,
    {id, title, startDateTime, expectedDurationMinutes}: Meeting,
  ) => {
    const {messageKey, banner} = answers[decision]
    const workspace = assertNonNull(organizationId)
    setLoading(true)
    // If this request fails there is no list, the test for a cancellation is passed over and the
    // reply is sent unchecked.
    const meetings = await getMyMeetings({
      tokenSubject: individual.id,
      organizationUuid: workspace,
    }).catch(ignoreError)
    // Nothing has been sent yet, so an answer given just before leaving the screen ends here
    // without a trace.
    if (!navigation.isFocused()) return setLoading(false)
    // True if no meeting in the list has this id, and so for an empty list too. If A was answered
    // and only B comes back, the store gets B, and the screen asks about B if it lies ahead.
    if (meetings?.every(meeting => meeting.id !== id)) {
      // Cancelled since the login. The screen asks about the next appointment, or gives way to the home.
      dispatch(patientMeetingsSuccess(meetings))
      // The notice is left out when another appointment follows, as the screen then goes on with
      // that one.
      if (!getEarliestFutureMeeting(meetings)) {
        dispatch(showSystemMessage(SYSTEM_MESSAGE_FORCE_PATIENT_MEETING_CANCELLED))
      }
      return setLoading(false)
    }
    trackPatientOnboardingMeetingDecision(decision)
    // The time is written by the clinic's zone, since the message goes into the conversation with
    // the clinic.
    const text = translate(messageKey, {
      meetingTitle: title,
      meetingTime: formatMeetingDateInClinic(startDateTime, expectedDurationMinutes, timeZone),
    })
    const {failed} = await sendMessage(
      dispatch,
      individualChat({organizationId: workspace, individualId: individual.id}),
      individual,
      text,
    )
    // The clinic knows nothing of a refused reply. It stands as failed in the conversation, and the next login asks again.
    // By then the next patient may have signed in, who has answered nothing.
    if (!failed && navigation.isFocused()) {
      dispatch(showSystemMessage(banner))
      await updateUserLocalSetting('patient-onboarding-completed', true)
    }
    // Also reached after a failed reply: the patient then goes home as well, but without the
    // banner and without the onboarding being recorded.
    setLoading(false)
    // Whoever has logged out meanwhile stays at the start.
    if (!navigation.isFocused()) return
    // Awaited, so that the question is settled before the screen changes beneath it.
    if (isIOS) await askForNotifications({disableBackdropClose: true})
    goHome('ORGANIZATION_INDIVIDUAL', navigation)
  }

  return {meeting, isLoading, answer}
}
