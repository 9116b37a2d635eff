import {useRef, useState} from 'react'
import {useDispatch} from 'react-redux'

import {submitMeetingCreation} from '@/backend/meetings/submit-meeting-creation'
import {useAttempt} from '@/components/overlays/useAttempt'
import {assertNonNull} from '@/core/assert'
import {useBusy} from '@/core/async/useBusy'
import {useInterval} from '@/core/async/useInterval'
import {useIsHere} from '@/core/async/useIsHere'
import {PARAMETER_INVITE_MESSAGE_VARIANT} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_NEW_MEETING_ERROR} from '@/core/settings/system-message-keys'
import {isSameMinute} from '@/core/text/dates'
import {safelyGoBack} from '@/navigation/navigation'
import {
  REPRESENTATIVE_MEETINGS_ADD_PARTICIPANTS,
  REPRESENTATIVE_MEETINGS_DETAILS,
  REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {setMeetingCreationInProgress} from '@/state/meetings'
import type {Dispatch} from '@/state/store/store-access'
import {participantName} from '../participant-name'
import {isPast} from './appointment-time'
import {useAppointmentForm} from './useAppointmentForm'
import {useAvailability} from './useAvailability'

export const useNewMeeting = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const attempt = useAttempt()
  const [isBusy, runOnce] = useBusy()
  const {participants, setDirty, ...form} = useAppointmentForm()
  const {title, startTime, duration, singleParticipantInviteMode} = form
  const {findExistingMeeting, showSchedulingConflictDialog} = useAvailability()

  // A start may pass while the screen is left open.
  const [now, setNow] = useState(() => new Date())
  useInterval(() => setNow(new Date()), 10_000)

  const isHere = useIsHere()

  const submittedStart = useRef<Date>(undefined)
  const canGoOn = async (start: Date, minutes: number) => {
    const existing = await findExistingMeeting(start, minutes)
    // An earlier try may have made this very appointment, and only its answer was lost.
    const isThisOne = [existing, submittedStart.current].every(
      time => time && isSameMinute(time, start),
    )
    return isHere.current && (!existing || isThisOne || showSchedulingConflictDialog(existing))
  }

  const createWithoutParticipants = async () => {
    const meetingId = await attempt(SYSTEM_MESSAGE_NEW_MEETING_ERROR, async () =>
      assertNonNull((await submitMeetingCreation()).id),
    )
    if (!meetingId) setDirty(true)
    else if (isHere.current) navigation.replace(REPRESENTATIVE_MEETINGS_DETAILS, {meetingId})
  }

  const submit = async () => {
    setNow(new Date())
    if (!duration || !startTime || isPast(startTime)) return
    const isFree = await attempt(SYSTEM_MESSAGE_NEW_MEETING_ERROR, () =>
      canGoOn(startTime, duration),
    )
    if (!isFree || !isHere.current) return
    setDirty(false)
    submittedStart.current = startTime
    dispatch(setMeetingCreationInProgress(title, startTime, duration))
    if (participants.length === 0) return createWithoutParticipants()
    navigation.navigate(REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE, {
      [PARAMETER_INVITE_MESSAGE_VARIANT]: 'appointment',
    })
  }

  return {
    ...form,
    isLoading: isBusy,
    canSubmit: title !== '' && Boolean(duration && startTime && !isPast(startTime, now)),
    participants: participants.map(participantName).join(', '),
    phoneNumber: singleParticipantInviteMode ? participants[0]?.phoneNumber : undefined,
    onParticipantsPress: () => navigation.navigate(REPRESENTATIVE_MEETINGS_ADD_PARTICIPANTS),
    onSubmit: () => runOnce(submit),
    onBack: () => safelyGoBack(navigation),
  }
}
