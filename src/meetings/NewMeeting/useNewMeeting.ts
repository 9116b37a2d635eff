/*
 * Runs the form for a new appointment from its first values to the created meeting. The values
 * live in useForm as words, and edits go through changeAppointment back into it. Submitting checks
 * the start, looks for an overlap and asks about one, notes the answer, and then either sends at
 * once or moves on to the invitation screen. When the meeting has been created, onDone puts its
 * details in place of the form.
 */
import {useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {type Appointment, changeAppointment, findParticipants} from '@/backend/meetings/appointment'
import {createMeeting, findOverlap} from '@/backend/meetings/create-meeting'
import {showActionModal} from '@/components/action-modal/show-action-modal'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useForm} from '@/components/useForm'
import {assertNonNull} from '@/core/assert'
import {useBusy} from '@/core/async/useBusy'
import {useInterval} from '@/core/async/useInterval'
import {SYSTEM_MESSAGE_NEW_MEETING_ERROR} from '@/core/settings/system-message-keys'
import {DATE_FORMAT_LOCAL, formatDate, parseDate} from '@/core/text/dates'
import {formatPhoneNumber} from '@/core/text/phone-numbers'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {
  REPRESENTATIVE_MEETINGS_ADD_BY_PHONE_NUMBER,
  REPRESENTATIVE_MEETINGS_ADD_PARTICIPANTS,
  REPRESENTATIVE_MEETINGS_DETAILS,
  REPRESENTATIVE_MEETINGS_NEW,
  REPRESENTATIVES_ADD_PATIENTS,
  REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE,
  REPRESENTATIVES_INVITE_CONTACT_PREVIEW,
} from '@/navigation/route-names'
import type {ScreenName, ScreenProps} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {selectContacts} from '@/state/contacts'
import type {Dispatch} from '@/state/store/store-access'
import {participantName} from '../participant-name'
import {calculateDefaultStartTime, DEFAULT_DURATION_MINUTES, isPast} from './appointment-time'
import {askAboutOverlap} from './ask-about-overlap'

export type Props = ScreenProps<typeof REPRESENTATIVE_MEETINGS_NEW>

const steps: ScreenName[] = [
  REPRESENTATIVE_MEETINGS_ADD_PARTICIPANTS,
  REPRESENTATIVES_ADD_PATIENTS,
  REPRESENTATIVE_MEETINGS_ADD_BY_PHONE_NUMBER,
  REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE,
  REPRESENTATIVES_INVITE_CONTACT_PREVIEW,
]

/**
 * The start is kept as text in DATE_FORMAT_LOCAL and read back with parseDate, so the words hold
 * no Date. A person the screen was opened for is the first participant from the outset.
 */
const newAppointment = (individualId?: string): Appointment => ({
  title: '',
  startTime: formatDate(calculateDefaultStartTime(), DATE_FORMAT_LOCAL),
  duration: DEFAULT_DURATION_MINUTES,
  participants: individualId ? [individualId] : [],
  guests: [],
})

export const useNewMeeting = ({navigation, route}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const contacts = useSelector(selectContacts)
  /** The one whom the screen was opened for. */
  const individualId = route.params?.individualId
  // Made once: built on each render, it would move its start on as soon as the clock passed a
  // whole hour.
  const [empty] = useState(() => newAppointment(individualId))

  const onDone = ({id}: Meeting) => {
    const details = {meetingId: assertNonNull(id)}
    // Nobody goes back to an invitation that is sent.
    if (page) navigation.popTo(REPRESENTATIVE_MEETINGS_NEW)
    // The form is on top at this point, so replace swaps the form itself for the details, and
    // going back does not lead into a form already sent.
    navigation.replace(REPRESENTATIVE_MEETINGS_DETAILS, details)
    if (!page) return
    const fullName = formatPhoneNumber(page.phoneNumber)
    const title = fullName
      ? translate('MODAL_INVITE_CONFIRMATION_TITLE_APPOINTMENT', {fullName})
      : translate('MODAL_INVITE_CONFIRMATION_MULTI_PARTICIPANTS_TITLE')
    dispatch(showActionModal('InviteConfirmation', {title, variant: 'appointment'}))
  }

  const form = useForm<Appointment, Meeting>({
    what: 'appointment',
    about: individualId,
    initial: empty,
    steps,
    send: createMeeting,
    onDone,
    failureKey: SYSTEM_MESSAGE_NEW_MEETING_ERROR,
    question: {
      title: translate('NEW_MEETING_CONFIRM_NAVIGATING_AWAY_TITLE'),
      discardButtonText: translate('GENERIC_DISCARD'),
      stayButtonText: translate('NEW_MEETING_STAY_BUTTON'),
    },
    asksAbout: ({title, startTime, duration}) => [title, startTime, duration],
  })
  const {title, duration, page} = form.words
  const startTime = parseDate(form.words.startTime)
  const participants = findParticipants(form.words, contacts)
  const change = (changes: Partial<Appointment>) =>
    form.write(changeAppointment(form.words, changes))

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, for what a PIN lock or a reload has left
  useEffect(() => {
    // An old start moves to the next whole hour on opening. A start that passes later on is left
    // as it is and just blocks submitting.
    if (startTime && isPast(startTime)) change({startTime: empty.startTime})
  }, [])

  // A start may pass while the screen is left open.
  const [now, setNow] = useState(() => new Date())
  // With the minute that isPast allows, a start at 14:30 switches the button off between 14:31:00
  // and 14:31:10.
  useInterval(() => setNow(new Date()), 10_000)

  const [isChecking, runOnce] = useBusy()
  const attempt = useAttempt()
  const isHere = useIsHere()
  const agreeOnTime = async () => {
    const existing = await findOverlap(form.words, form.wish)
    // Somebody who left during the request gets no dialog and counts as not agreed.
    return isHere() && (!existing || askAboutOverlap(dispatch, translate, existing))
  }

  const submit = async () => {
    // Brings canSubmit up to date between two ticks, so that a start refused in the next line also
    // disables the button.
    setNow(new Date())
    if (!startTime || isPast(startTime)) return
    const isAgreed = await attempt(SYSTEM_MESSAGE_NEW_MEETING_ERROR, agreeOnTime)
    // The request and the dialog take time; once the screen has been left, neither writing nor
    // navigating may follow.
    if (!isHere()) return
    // Written for a no as well, and before the next step, so that an earlier yes does not outlive
    // a new check.
    form.write({...form.words, isAgreed})
    if (!isAgreed) return
    // Without participants there is nobody to write to, so the invitation screens are left out.
    if (form.words.participants.length === 0) return form.submit()
    navigation.navigate(REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE, {variant: 'appointment'})
  }

  return {
    title,
    startTime,
    duration,
    isLoading: isChecking || form.isBusy,
    canSubmit: title !== '' && Boolean(duration && startTime && !isPast(startTime, now)),
    participants: participants.map(participantName).join(', '),
    singleParticipantInviteMode: Boolean(individualId),
    phoneNumber: individualId && participants[0]?.phoneNumber,
    onTitleChange: (text: string) => change({title: text}),
    onStartTimeChange: (text = '') => change({startTime: text}),
    onDurationChange: (minutes?: number) => change({duration: minutes}),
    onParticipantsPress: () => navigation.navigate(REPRESENTATIVE_MEETINGS_ADD_PARTICIPANTS),
    onSubmit: () => runOnce(submit),
    onBack: () => safelyGoBack(navigation),
  }
}
