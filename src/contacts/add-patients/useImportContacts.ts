import {useEffect, useState} from 'react'
import {useSelector, useStore} from 'react-redux'
import type {ImportedContact} from '@/api-clients/organizations/OrganizationIndividualsApi'
import {importContacts} from '@/backend/contacts/import-contacts'
import type {getContactsFromPhone} from '@/backend/contacts/phone-contacts'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {
  type Appointment,
  addGuests,
  findParticipants,
  type Person,
} from '@/backend/meetings/appointment'
import {countSelectedContacts, searchContacts} from '@/components/contacts/contact-search'
import {useContactsFilter} from '@/components/contacts/useContactsFilter'
import {tellFailure} from '@/components/overlays/tell-failure'
import {assertNonNull} from '@/core/assert'
import {
  MAX_CONTACTS_TO_IMPORT_COUNT,
  MAX_MEETING_PARTICIPANTS_COUNT,
} from '@/core/settings/constants'
import {
  SYSTEM_MESSAGE_CONTACT_ACCESS_LIMIT_REACHED,
  SYSTEM_MESSAGE_CONTACT_IMPORT_ERROR,
  SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED,
} from '@/core/settings/system-message-keys'
import {formatToFullName} from '@/core/text/person-names'
import {navigationContainerRef, safelyGoBack} from '@/navigation/navigation'
import {openContactList} from '@/navigation/open-tab'
import {REPRESENTATIVES_CONTACT_LIST} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {addContactToMap, removeAllContactsFromMap, removeContactFromMap} from '@/state/contact-map'
import {selectContacts} from '@/state/contacts'
import {selectFormBeneath} from '@/state/form-beneath'
import {selectOrganization} from '@/state/organization'
import type {Contact, ContactMap} from '@/state/records/contact'
import type {RootState} from '@/state/store/root-reducer'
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

/** The phone's address book, without the people who take part already. */
const usePhoneContacts = (
  {readContacts, onResponse}: ImportContactsProps,
  participants: Person[],
) => {
  const {dispatch} = useStore() as AppStore
  const {countryCode = ''} = useSelector(selectOrganization)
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
    participants.some(participant => participant.phoneNumber === phoneNumber)
  return {
    hasReadPhoneContacts: contacts !== undefined,
    phoneContacts: (contacts ?? []).filter(contact => !isParticipant(contact)),
  }
}

const nameOf = ({firstName, lastName}: Contact) => formatToFullName(firstName, lastName)

/** Names that don't tell which number a row stands for. Companies have none. */
const findSharedNames = (contacts: Contact[]) => {
  const seen = new Set<string>()
  const shared = new Set([''])
  for (const name of contacts.map(nameOf)) (seen.has(name) ? shared : seen).add(name)
  return shared
}

export const useImportContacts = (props: ImportContactsProps) => {
  const {navigation, addToMeeting, contactsAdded, onResponse} = props
  const store = useStore() as AppStore
  const {dispatch} = store
  const patients = useSelector(selectContacts)
  const form = useSelector((state: RootState) =>
    addToMeeting ? selectFormBeneath<Appointment>(state, 'appointment') : undefined,
  )
  const participants = form ? findParticipants(form.words, patients) : []
  const {phoneContacts, hasReadPhoneContacts} = usePhoneContacts(props, participants)
  const limit = addToMeeting
    ? MAX_MEETING_PARTICIPANTS_COUNT - participants.length
    : MAX_CONTACTS_TO_IMPORT_COUNT
  const {query, setQuery, keywordsLowerCase} = useContactsFilter()
  const [selected, setSelected] = useState<ContactMap>(new Map())

  const filteredContacts = searchContacts(phoneContacts, keywordsLowerCase)
  const sharedNames = findSharedNames(phoneContacts)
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
    form?.write(addGuests(form.words, contacts))
    safelyGoBack(navigation)
  }

  const addToWorkspace = async (people: Contact[]) => {
    const organizationId = assertNonNull(sessionHolder.getOrganizationId())
    const userId = sessionHolder.getRoleIndependentUserId()
    openContactList(navigation, 'contacts')
    try {
      const contacts = people.map(extractBaseContactInfo)
      contactsAdded(await importContacts(dispatch, {organizationId, contacts}))
    } catch (error) {
      if (isViolatedInvariantError(error)) return
      const failureKey = SYSTEM_MESSAGE_CONTACT_IMPORT_ERROR
      const isAtList = () =>
        navigationContainerRef.getCurrentRoute()?.name === REPRESENTATIVES_CONTACT_LIST
      const failure = {userId, organizationId, title: [], about: people}
      tellFailure(store, {...failure, failureKey}, isAtList(), isAtList)
    }
  }

  return {
    query,
    setQuery,
    hasReadPhoneContacts,
    filteredContacts,
    totalCount: phoneContacts.length,
    selectedCount: countSelectedContacts(filteredContacts, selected),
    withinSelectedContactsLimit,
    hasOwnName: (contact: Contact) => !sharedNames.has(nameOf(contact)),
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
