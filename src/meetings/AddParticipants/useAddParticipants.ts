import {useMemo, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {convertContactFromPhone} from '@/backend/contacts/convert-phone-contact'
import {getHeaderText} from '@/components/contacts/contact-search'
import {useContactsFilter} from '@/components/contacts/useContactsFilter'
import {MAX_MEETING_PARTICIPANTS_COUNT} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {REPRESENTATIVES_ADD_PATIENTS} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectContacts} from '@/state/contacts'
import {
  deselectManuallyAddedGuest,
  selectManuallyAddedGuests,
  selectParticipantsFromContacts,
  setParticipantsFromContacts,
} from '@/state/meetings'
import {selectOrganization} from '@/state/organization'
import type {Contact} from '@/state/records/contact'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {filterContacts, mapPhoneNumbersToContacts, mergeContacts} from './candidates'

/** Whoever can still be chosen: the patients with a number, and guests who were taken out again. */
const useCandidates = (participants: Contact[]) => {
  const {countryCode} = useSelector(selectOrganization)
  const contacts = useSelector(selectContacts)
  const {unselected} = useSelector(selectManuallyAddedGuests)

  // Each conversion makes a new id, by which the rows are known.
  const guests = useMemo(
    () =>
      unselected.map(({firstName, lastName, phoneNumber}) =>
        convertContactFromPhone(firstName, lastName, countryCode, phoneNumber),
      ),
    [unselected, countryCode],
  )
  return useMemo(() => {
    const chosen = mapPhoneNumbersToContacts(participants)
    const reachable = contacts.filter(({phoneNumber}) => phoneNumber)
    return mergeContacts(reachable, guests).filter(({phoneNumber}) => !chosen.has(phoneNumber))
  }, [contacts, guests, participants])
}

export const useAddParticipants = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const {query, setQuery, keywordsLowerCase} = useContactsFilter()

  const participants = useSelector(selectParticipantsFromContacts)
  const [selection, setSelection] = useState(participants)
  const selectedContactsByPhone = mapPhoneNumbersToContacts(selection)
  const withinSelectedContactsLimit = selection.length < MAX_MEETING_PARTICIPANTS_COUNT

  const guests = useSelector(selectManuallyAddedGuests)
  const manuallyAddedGuestsByPhone = mapPhoneNumbersToContacts([
    ...guests.selected,
    ...guests.unselected,
  ])

  const candidates = useCandidates(participants)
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

  const stored = mapPhoneNumbersToContacts(participants)
  const keepSelection = () => dispatch(setParticipantsFromContacts(selection))

  return {
    query,
    setQuery,
    listData,
    selectedContactsByPhone,
    manuallyAddedGuestsByPhone,
    selectedCount: selection.length,
    withinSelectedContactsLimit,
    enableSave:
      selection.length !== participants.length ||
      selection.some(({phoneNumber}) => !stored.has(phoneNumber)),
    shouldDisplayEducationalText:
      participants.length === 0 && candidates.length === 1 && candidates[0]?.zuvoTeam === true,

    selectContact(contact: Contact) {
      if (withinSelectedContactsLimit) setSelection([...selection, contact])
      else dispatch(showSystemMessage(SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED))
      setQuery('')
    },
    unselectContact({phoneNumber}: Contact) {
      setSelection(selection.filter(contact => contact.phoneNumber !== phoneNumber))
      setQuery('')
      if (guests.selected.some(guest => guest.phoneNumber === phoneNumber)) {
        dispatch(deselectManuallyAddedGuest(phoneNumber))
      }
    },
    save() {
      keepSelection()
      safelyGoBack(navigation)
    },
    goBack: () => safelyGoBack(navigation),
    addByPhoneNumber() {
      keepSelection()
      navigation.replace(REPRESENTATIVES_ADD_PATIENTS, {importContacts: false, addToMeeting: true})
    },
  }
}
