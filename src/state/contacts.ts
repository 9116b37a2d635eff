import type {
  IndividualRecord,
  NewContact,
} from '@/api-clients/organizations/OrganizationIndividualsApi'
import type {Contact} from './records/contact'
import {createReducer} from './store/create-reducer'
import type {Loadable} from './store/loadable'
import type {RootState} from './store/root-reducer'

type Contacts = Loadable<{contacts: Contact[]}, {errorDetails: unknown}>

const without = <Person extends {id: string}>(people: Person[], removed: {id: string}) =>
  people.filter(({id}) => id !== removed.id)

/** The person with that id takes over the fields. */
const change = <Person extends {id: string}>(people: Person[], fields: Partial<Contact>) =>
  people.map(person => (person.id === fields.id ? {...person, ...fields} : person))

/** The workspace's patients, as the screens show them. */
export const contactsReducer = createReducer({status: 'uninitialized'} as Contacts, {
  CONTACTS_LOADING: (state): Contacts =>
    state.status === 'uninitialized' ? {status: 'loading'} : state,
  CONTACTS_SUCCESS: (_, contacts: Contact[]): Contacts => ({status: 'ok', contacts}),
  // After a failed refresh the loaded patients are still worth showing.
  CONTACTS_FAILURE: (state, errorDetails: unknown): Contacts =>
    state.status === 'ok' ? state : {status: 'error', errorDetails},
  CONTACTS_REMOVE: (state, removed: {id: string}) =>
    state.status === 'ok' ? {...state, contacts: without(state.contacts, removed)} : state,
  UPDATE_CURRENT_CONTACT: (state, fields: Partial<Contact>) =>
    state.status === 'ok' ? {...state, contacts: change(state.contacts, fields)} : state,
})

/** The patients as the server sent them, so that new chat data can be merged in without fetching them again. */
export const fetchContactsReducer = createReducer(null as IndividualRecord[] | null, {
  CONTACTS_FETCH_SUCCESS: (_, records: IndividualRecord[]) => records,
  CONTACTS_REMOVE: (records, removed: {id: string}) => records && without(records, removed),
  UPDATE_CURRENT_CONTACT: (records, {id, tags}: Partial<Contact>) =>
    records && tags ? change(records, {id, tags}) : records,
})

/** The contact whose conversation or details are open. */
export const currentContactReducer = createReducer(null as Contact | null, {
  CONTACTS_SUCCESS: (current, contacts: Contact[]) =>
    current && (contacts.find(({id}) => id === current.id) ?? null),
  CHANGE_CURRENT_CONTACT: (_, contact: Contact | null) => contact,
  // The server's answer may come when the contact it is about isn't open any more.
  UPDATE_CURRENT_CONTACT: (current, fields: Partial<Contact>) =>
    current && (fields.id ?? current.id) === current.id ? {...current, ...fields} : current,
})

export const newContractReducer = createReducer(null as NewContact | null, {
  CHANGE_NEW_CONTACT: (_, contact: NewContact | null) => contact,
})

export const importContactsReducer = createReducer(
  {inProgress: false},
  {IMPORT_CONTACTS_IN_PROGRESS: (_, inProgress: boolean) => ({inProgress})},
)

export const contactsLoading = () => ({type: 'CONTACTS_LOADING'})
export const contactsSuccess = (contacts: Contact[]) => ({
  type: 'CONTACTS_SUCCESS',
  payload: contacts,
})
export const contactsFailure = (error: unknown) => ({type: 'CONTACTS_FAILURE', payload: error})
export const contactsRemove = (id: string) => ({type: 'CONTACTS_REMOVE', payload: {id}})
export const fetchContactsSuccess = (records: IndividualRecord[]) => ({
  type: 'CONTACTS_FETCH_SUCCESS',
  payload: records,
})
export const changeCurrentContact = (contact: Contact | null) => ({
  type: 'CHANGE_CURRENT_CONTACT',
  payload: contact,
})
export const updateCurrentContact = (fields: Partial<Contact>) => ({
  type: 'UPDATE_CURRENT_CONTACT',
  payload: fields,
})
export const changeNewContact = (contact: NewContact | null) => ({
  type: 'CHANGE_NEW_CONTACT',
  payload: contact,
})
export const importContactsInProgress = (inProgress: boolean) => ({
  type: 'IMPORT_CONTACTS_IN_PROGRESS',
  payload: inProgress,
})

const noContacts: Contact[] = []
const noRecords: IndividualRecord[] = []

export const selectContactsState = (state: RootState) => state.contacts
export const selectContacts = (state: RootState) =>
  state.contacts.status === 'ok' ? state.contacts.contacts : noContacts
export const selectZuvoTeamContact = (state: RootState) =>
  selectContacts(state).find(({zuvoTeam}) => zuvoTeam)
export const selectContactsResponse = (state: RootState) => state.fetchContacts ?? noRecords
export const selectCurrentContact = (state: RootState) => state.currentContact
export const selectNewContact = (state: RootState) => state.newContact
export const selectContactsImportInProgress = (state: RootState) => state.importContacts.inProgress
