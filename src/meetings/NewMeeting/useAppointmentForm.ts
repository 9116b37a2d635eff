/*
 * Holds the input for a new appointment and keeps a copy of it to be picked up again. The first
 * render reads the kept copy and starts from it or from defaults; one effect brings its
 * participants back into the store, another writes the copy anew on changes once the form is
 * dirty. Title, start and duration live in local state, the participants in the store.
 */
import {useEffect, useState} from 'react'
import {useSelector, useStore} from 'react-redux'

import {convertContactFromPhone} from '@/backend/contacts/convert-phone-contact'
import {keptAppointment} from '@/backend/meetings/kept-appointment'
import {useConfirmNavigatingAway} from '@/components/useConfirmNavigatingAway'
import {parseDate} from '@/core/text/dates'
import {useTranslate} from '@/core/translate'
import {selectContacts} from '@/state/contacts'
import {
  resetManuallyAddedGuests,
  selectParticipantsFromContacts,
  setParticipantsFromContacts,
} from '@/state/meetings'
import type {AppStore} from '@/state/store/store-access'
import {calculateDefaultStartTime, DEFAULT_DURATION_MINUTES, isPast} from './appointment-time'

/** What is entered for the new appointment, and who takes part. A PIN lock and a reload leave it as it is. */
export const useAppointmentForm = () => {
  const {dispatch, getState} = useStore() as AppStore
  const translate = useTranslate()
  const participants = useSelector(selectParticipantsFromContacts)
  // Whoever was chosen before the screen opened is the one to meet.
  const [invited] = useState(participants.length === 1 ? participants[0] : undefined)
  const [place] = useState(keptAppointment)
  // A copy counts only for the person it was begun for. Two undefined ids match as well, so a copy
  // begun without an invited person returns to a form opened without one.
  const [kept] = useState(() => {
    const appointment = place.read()
    return appointment?.invitedId === invited?.id ? appointment : undefined
  })

  const [title, setTitle] = useState(kept?.title ?? '')
  const [startTime, setStartTime] = useState<Date | undefined>(() => {
    const start = parseDate(kept?.startTime)
    return start && !isPast(start) ? start : calculateDefaultStartTime()
  })
  // A kept copy whose duration was cleared holds undefined, and the field must then come back
  // empty, not with 45. That is why the test is on kept and not on its duration.
  const [duration, setDuration] = useState(kept ? kept.duration : DEFAULT_DURATION_MINUTES)
  const {dirty, setDirty} = useConfirmNavigatingAway({
    question: {
      title: translate('NEW_MEETING_CONFIRM_NAVIGATING_AWAY_TITLE'),
      discardButtonText: translate('GENERIC_DISCARD'),
      stayButtonText: translate('NEW_MEETING_STAY_BUTTON'),
    },
    onDiscard: () => place.keep(),
  })

  useEffect(() => {
    if (kept) {
      const contacts = selectContacts(getState())
      // Contacts are looked up afresh by id; whoever is not among them is rebuilt from the kept
      // name and number.
      const people = kept.participants.map(
        ({id, firstName, lastName, phoneNumber}) =>
          contacts.find(contact => contact.id === id) ??
          convertContactFromPhone(firstName, lastName, '', phoneNumber),
      )
      dispatch(setParticipantsFromContacts(people))
      setDirty(true)
    }
    // The next appointment is with somebody else, however this screen is left.
    return () => {
      dispatch(resetManuallyAddedGuests())
      dispatch(setParticipantsFromContacts([]))
    }
  }, [kept, dispatch, getState, setDirty])

  // Waiting for dirty means that a form nobody has touched leaves no copy.
  useEffect(() => {
    if (!dirty) return
    place.keep({
      invitedId: invited?.id,
      title,
      startTime: startTime?.toISOString(),
      duration,
      participants: participants.map(({id, firstName, lastName, phoneNumber}) => ({
        id,
        firstName,
        lastName,
        phoneNumber,
      })),
    })
  }, [dirty, place, invited, title, startTime, duration, participants])

  // Wraps a setter so that an edit also marks the form as dirty. Participants come from the store
  // and do not pass through here.
  const change =
    <Value>(set: (value: Value) => void) =>
    (value: Value) => {
      setDirty(true)
      set(value)
    }
  return {
    title,
    startTime,
    duration,
    participants,
    singleParticipantInviteMode: Boolean(invited),
    setDirty,
    onTitleChange: change(setTitle),
    onStartTimeChange: change((text?: string) => setStartTime(parseDate(text))),
    onDurationChange: change(setDuration),
  }
}
