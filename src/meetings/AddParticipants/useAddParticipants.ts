/*
 * Holds the choice of participants for a meeting apart from the form until it is kept. Contacts
 * from the store and guests from the form give the participants and the candidates; the query
 * narrows the candidates, and both become sections of one list. A press changes chosenIds and not
 * the form, so a row keeps its section while somebody chooses. Saving, or going on to add a phone
 * number, writes chosenIds to the form before leaving; going back writes nothing.
 */
import {useMemo, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {type Appointment, changeAppointment, findParticipants} from '@/backend/meetings/appointment'
import {getHeaderText} from '@/components/contacts/contact-search'
import {useContactsFilter} from '@/components/contacts/useContactsFilter'
import {useJustMoved} from '@/components/useJustMoved'
import {MAX_MEETING_PARTICIPANTS_COUNT} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {REPRESENTATIVES_ADD_PATIENTS} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectContacts} from '@/state/contacts'
import type {FormBeneath} from '@/state/form-beneath'
import type {Contact} from '@/state/records/contact'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {filterContacts, findCandidates, mapPhoneNumbersToContacts, toContact} from './candidates'

export interface Props extends ScreenProps {
  form: FormBeneath<Appointment>
}

export const useAddParticipants = ({navigation, form}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const {query, setQuery, keywordsLowerCase} = useContactsFilter()
  const contacts = useSelector(selectContacts)
  const {words: appointment} = form

  const guests = useMemo(() => appointment.guests.map(toContact), [appointment.guests])
  const participants = useMemo(
    () => findParticipants({...appointment, guests}, contacts),
    [appointment, guests, contacts],
  )
  // Starts from the form's participants and does not follow them later, as useState takes its
  // argument at the first render alone.
  const [chosenIds, choose] = useState(appointment.participants)
  // The ids are turned into people again because the list marks its rows by phone number, not by
  // id.
  const selection = findParticipants({participants: chosenIds, guests}, contacts)
  const withinSelectedContactsLimit = chosenIds.length < MAX_MEETING_PARTICIPANTS_COUNT

  const candidates = useMemo(
    () => findCandidates({contacts, guests, participants}),
    [contacts, guests, participants],
  )
  const shown = useMemo(
    () => filterContacts(candidates, keywordsLowerCase),
    [candidates, keywordsLowerCase],
  )
  const candidatesTitle = getHeaderText({
    translate,
    filteredCount: shown.length,
    totalCount: candidates.length,
    headerSubtitles: {
      all: 'CONTACT_LIST_HEADER_SUBTITLE_ALL',
      filtered: 'CONTACT_LIST_HEADER_SUBTITLE_FILTERED',
    },
  })
  const listData = [
    {title: translate('NEW_MEETING_SECTION_HEADER_PARTICIPANTS'), data: participants},
    {title: candidatesTitle, data: shown},
  ].filter(({data}) => data.length > 0)
  // The ids go in as they are shown, participants before candidates. Both press handlers ask
  // hasJustMoved first, and if it says yes they leave the choice and the query as they are.
  const {hasJustMoved, onPointerEnter} = useJustMoved(
    listData.flatMap(({data}) => data.map(({id}) => id)),
    query,
  )

  const keepSelection = () => form.write(changeAppointment(appointment, {participants: chosenIds}))

  // Saving is enabled by a different set, not by a different order: from ['a', 'b'], the choice
  // ['b', 'a'] changes nothing, while ['a', 'c'] has the same length but holds a new id.
  return {
    query,
    setQuery,
    listData,
    onPointerEnter,
    selectedContactsByPhone: mapPhoneNumbersToContacts(selection),
    manuallyAddedGuestsByPhone: mapPhoneNumbersToContacts(guests),
    selectedCount: chosenIds.length,
    withinSelectedContactsLimit,
    enableSave:
      chosenIds.length !== appointment.participants.length ||
      chosenIds.some(id => !appointment.participants.includes(id)),
    shouldDisplayEducationalText:
      participants.length === 0 && candidates.length === 1 && candidates[0]?.zuvoTeam === true,

    selectContact({id}: Contact) {
      if (hasJustMoved(id)) return
      if (withinSelectedContactsLimit) choose([...chosenIds, id])
      else dispatch(showSystemMessage(SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED))
      setQuery('')
    },
    // Goes by number, since a guest and a patient can share one under different ids. If the
    // selection holds both, one press takes out both ids; otherwise the row would stay marked.
    unselectContact({id, phoneNumber}: Contact) {
      if (hasJustMoved(id)) return
      const unselected = selection.filter(person => person.phoneNumber === phoneNumber)
      choose(chosenIds.filter(chosen => unselected.every(person => person.id !== chosen)))
      setQuery('')
    },
    save() {
      keepSelection()
      safelyGoBack(navigation)
    },
    goBack: () => safelyGoBack(navigation),
    // The choice is written first because replace removes this screen, and chosenIds with it.
    addByPhoneNumber() {
      keepSelection()
      navigation.replace(REPRESENTATIVES_ADD_PATIENTS, {importContacts: false, addToMeeting: true})
    },
  }
}
