import {useEffect, useState} from 'react'
import {useSelector, useStore} from 'react-redux'
import type {ImportedContact} from '@/api-clients/organizations/OrganizationIndividualsApi'
import {convertContactFromPhone} from '@/backend/contacts/convert-phone-contact'
import {importContacts} from '@/backend/contacts/import-contacts'
import type {getContactsFromPhone} from '@/backend/contacts/phone-contacts'
import {
  countSelectedContacts,
  filterContactsByScoreUtil,
  sortContactsByFirstName,
} from '@/components/contacts/contact-search'
import {useContactsFilter} from '@/components/contacts/useContactsFilter'
import {
  MAX_CONTACTS_TO_IMPORT_COUNT,
  MAX_MEETING_PARTICIPANTS_COUNT,
} from '@/core/settings/constants'
import {
  SYSTEM_MESSAGE_CONTACT_ACCESS_LIMIT_REACHED,
  SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED,
} from '@/core/settings/system-message-keys'
import {safelyGoBack} from '@/navigation/navigation'
import {openContactList} from '@/navigation/open-tab'
import type {Navigation} from '@/navigation/types'
import {addContactToMap, removeAllContactsFromMap, removeContactFromMap} from '@/state/contact-map'
import {selectContacts} from '@/state/contacts'
import {
  addGuestsManually,
  addParticipantsFromContacts,
  selectParticipantsFromContacts,
} from '@/state/meetings'
import {selectOrganization} from '@/state/organization'
import type {Contact, ContactMap} from '@/state/records/contact'
import {sessionHolder} from '@/state/store/session-holder'
import type {AppStore} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

export interface ImportContactsProps {
  /** Of the screen beneath. */
  navigation: Navigation
  addToMeeting: boolean
  contactsAdded: (count: number) => void
  onResponse: () => void
  readContacts: typeof getContactsFromPhone
}

const extractBaseContactInfo = ({
  firstName,
  lastName,
  phoneNumber,
  invited = false,
  sendWelcomeSms = false,
}: Contact): ImportedContact => ({firstName, lastName, phoneNumber, invited, sendWelcomeSms})

const filterContacts = (contacts: Contact[], keywords: string[]) =>
  keywords.length
    ? filterContactsByScoreUtil(contacts, keywords)
    : sortContactsByFirstName(contacts)

/** The phone's address book, without the people who take part in the appointment already. */
const usePhoneContacts = ({addToMeeting, readContacts, onResponse}: ImportContactsProps) => {
  const {dispatch} = useStore() as AppStore
  const {countryCode = ''} = useSelector(selectOrganization)
  const participants = useSelector(selectParticipantsFromContacts)
  const [contacts, setContacts] = useState<Contact[]>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: numbers without a country are the workspace's
  useEffect(() => {
    let isAwaited = true
    readContacts(dispatch, countryCode).then(
      read => isAwaited && setContacts(read),
      () => isAwaited && onResponse(),
    )
    return () => {
      isAwaited = false
    }
  }, [countryCode])

  const isParticipant = ({phoneNumber}: Contact) =>
    addToMeeting && participants.some(participant => participant.phoneNumber === phoneNumber)
  return {
    hasReadPhoneContacts: contacts !== undefined,
    phoneContacts: (contacts ?? []).filter(contact => !isParticipant(contact)),
    limit: addToMeeting
      ? MAX_MEETING_PARTICIPANTS_COUNT - participants.length
      : MAX_CONTACTS_TO_IMPORT_COUNT,
  }
}

export const useImportContacts = (props: ImportContactsProps) => {
  const {navigation, addToMeeting, contactsAdded, onResponse} = props
  const {dispatch, getState} = useStore() as AppStore
  const {phoneContacts, hasReadPhoneContacts, limit} = usePhoneContacts(props)
  const patients = useSelector(selectContacts)
  const {query, setQuery, keywordsLowerCase} = useContactsFilter()
  const [selected, setSelected] = useState<ContactMap>(new Map())

  const filteredContacts = filterContacts(phoneContacts, keywordsLowerCase)
  const withinSelectedContactsLimit = selected.size < limit

  const change = (next: ContactMap) => {
    setSelected(next)
    setQuery('')
  }
  const selectContact = (contact: Contact) => {
    change(withinSelectedContactsLimit ? addContactToMap(contact, selected) : selected)
    if (withinSelectedContactsLimit) return
    dispatch(
      showSystemMessage(
        addToMeeting
          ? SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED
          : SYSTEM_MESSAGE_CONTACT_ACCESS_LIMIT_REACHED,
      ),
    )
  }

  const addToAppointment = (contacts: Contact[]) => {
    const {countryCode} = selectOrganization(getState())
    dispatch(addGuestsManually(contacts))
    dispatch(
      addParticipantsFromContacts(
        contacts.map(({firstName, lastName, phoneNumber}) =>
          convertContactFromPhone(firstName, lastName, countryCode, phoneNumber),
        ),
      ),
    )
    safelyGoBack(navigation)
  }

  const addToWorkspace = (contacts: Contact[]) => {
    const id = sessionHolder.getOrganizationId()
    if (!id) return
    openContactList(navigation, 'contacts')
    importContacts(dispatch, {id}, contacts.map(extractBaseContactInfo), contactsAdded)
  }

  return {
    query,
    setQuery,
    hasReadPhoneContacts,
    filteredContacts,
    totalCount: phoneContacts.length,
    selectedCount: countSelectedContacts(filteredContacts, selected),
    withinSelectedContactsLimit,
    isSelected: ({id}: Contact) => selected.has(id),
    isPatient: ({phoneNumber}: Contact) =>
      patients.some(patient => patient.phoneNumber === phoneNumber),
    selectContact,
    unselectContact: (contact: Contact) => change(removeContactFromMap(contact, selected)),
    unselectAll: () => change(removeAllContactsFromMap(filteredContacts, selected)),
    addContacts() {
      const contacts = [...selected.values()]
      if (addToMeeting) addToAppointment(contacts)
      else addToWorkspace(contacts)
      onResponse()
    },
  }
}
