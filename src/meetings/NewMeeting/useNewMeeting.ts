import {useEffect, useRef, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {checkMeetingAvailability} from '@/backend/meetings/meetings'
import {submitMeetingCreation} from '@/backend/meetings/submit-meeting-creation'
import {alertService} from '@/components/overlays/alert-service'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useConfirmNavigatingAway} from '@/components/useConfirmNavigatingAway'
import {assertNonNull} from '@/core/assert'
import {useInterval} from '@/core/async/useInterval'
import {PARAMETER_INVITE_MESSAGE_VARIANT} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_NEW_MEETING_ERROR} from '@/core/settings/system-message-keys'
import {
  DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK,
  formatDate,
  parseDate,
} from '@/core/text/dates'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {
  REPRESENTATIVE_MEETINGS_ADD_PARTICIPANTS,
  REPRESENTATIVE_MEETINGS_DETAILS,
  REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'
import {
  resetManuallyAddedGuests,
  selectParticipantsFromContacts,
  setMeetingCreationInProgress,
  setParticipantsFromContacts,
} from '@/state/meetings'
import type {Dispatch} from '@/state/store/store-access'
import {participantName} from '../participant-name'
import {calculateDefaultStartTime, DEFAULT_DURATION_MINUTES, isPast} from './appointment-time'

export const useNewMeeting = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const attempt = useAttempt()
  const userId = useSelector(selectUserUuid)
  const organizationId = useSelector(selectOrganizationUuid)
  const participants = useSelector(selectParticipantsFromContacts)
  // Whoever was chosen before the screen opened is the one to meet.
  const [singleParticipantInviteMode] = useState(participants.length === 1)

  const [title, setTitle] = useState('')
  const [startTime, setStartTime] = useState<Date | undefined>(() => calculateDefaultStartTime())
  const [duration, setDuration] = useState<number | undefined>(DEFAULT_DURATION_MINUTES)
  const [isLoading, setLoading] = useState(false)
  const {setDirty} = useConfirmNavigatingAway({
    question: {
      title: translate('NEW_MEETING_CONFIRM_NAVIGATING_AWAY_TITLE'),
      discardButtonText: translate('GENERIC_DISCARD'),
      stayButtonText: translate('NEW_MEETING_STAY_BUTTON'),
    },
  })

  // A start may pass while the screen is left open.
  const [now, setNow] = useState(() => new Date())
  useInterval(() => setNow(new Date()), 10_000)

  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
      // The next appointment is with somebody else, however this screen was left.
      dispatch(resetManuallyAddedGuests())
      dispatch(setParticipantsFromContacts([]))
    }
  }, [dispatch])

  const change =
    <Value>(set: (value: Value) => void) =>
    (value: Value) => {
      setDirty(true)
      set(value)
    }

  const showSchedulingConflictDialog = (existing: Date) =>
    new Promise<boolean>(resolve => {
      const timeDate = formatDate(existing, DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK)
      alertService(
        {
          title: translate('SCHEDULED_MEETINGS_CONFLICT_TITLE'),
          message: translate('SCHEDULED_MEETINGS_CONFLICT_TEXT', {timeDate}),
          buttons: [
            {text: translate('GENERIC_CANCEL'), style: 'cancel', onPress: () => resolve(false)},
            {
              text: translate('SCHEDULED_MEETINGS_CONFLICT_PROCEED'),
              onPress: () => resolve(true),
            },
          ],
          options: {cancelable: false},
        },
        dispatch,
      )
    })

  /** Whether the time is free, or is to be taken all the same. */
  const canGoOn = (startDateTime: Date, expectedDurationMinutes: number) =>
    attempt(SYSTEM_MESSAGE_NEW_MEETING_ERROR, async () => {
      const {existingMeetingDateTime} = await withOrganizationInvariant(
        checkMeetingAvailability({
          tokenSubject: assertNonNull(userId),
          organizationUuid: assertNonNull(organizationId),
          startDateTime,
          expectedDurationMinutes,
        }),
      )
      if (!isOpen.current) return false
      return !existingMeetingDateTime || showSchedulingConflictDialog(existingMeetingDateTime)
    })

  const createWithoutParticipants = async () => {
    const meetingId = await attempt(SYSTEM_MESSAGE_NEW_MEETING_ERROR, async () =>
      assertNonNull((await submitMeetingCreation()).id),
    )
    if (!meetingId) setDirty(true)
    else if (isOpen.current) navigation.replace(REPRESENTATIVE_MEETINGS_DETAILS, {meetingId})
  }

  const onSubmit = async () => {
    setNow(new Date())
    if (!duration || !startTime || isPast(startTime)) return
    setLoading(true)
    if ((await canGoOn(startTime, duration)) && isOpen.current) {
      setDirty(false)
      dispatch(setMeetingCreationInProgress(title, startTime, duration))
      if (participants.length > 0) {
        navigation.navigate(REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE, {
          [PARAMETER_INVITE_MESSAGE_VARIANT]: 'appointment',
        })
      } else {
        await createWithoutParticipants()
      }
    }
    setLoading(false)
  }

  return {
    title,
    startTime,
    duration,
    isLoading,
    canSubmit: title !== '' && Boolean(duration && startTime && !isPast(startTime, now)),
    participants: participants.map(participantName).join(', '),
    singleParticipantInviteMode,
    phoneNumber: singleParticipantInviteMode ? participants[0]?.phoneNumber : undefined,
    onTitleChange: change(setTitle),
    onStartTimeChange: change((text?: string) => setStartTime(parseDate(text))),
    onDurationChange: change(setDuration),
    onParticipantsPress: () => navigation.navigate(REPRESENTATIVE_MEETINGS_ADD_PARTICIPANTS),
    onSubmit,
    onBack: () => safelyGoBack(navigation),
  }
}
