import type {MeetingConfiguration} from '@/api-clients/meetings/ConfigurationApi'
import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {MAX_MEETING_PARTICIPANTS_COUNT} from '@/core/settings/constants'
import type {Contact} from './records/contact'
import {createReducer} from './store/create-reducer'
import type {Loadable} from './store/loadable'
import type {RootState} from './store/root-reducer'

type Loaded<Data> = Loadable<{data: Data}, {error: unknown}>

/** Somebody invited by phone number, typed in or picked from the phone's address book. */
export interface Guest {
  phoneNumber: string
  firstName: string
  lastName: string
}

/** Guests who were deselected stay on offer. */
interface ManuallyAddedGuests {
  selected: Guest[]
  unselected: Guest[]
}

interface NewMeeting {
  title: string
  startTime: Date
  durationMinutes: number
}

interface MeetingsState {
  configuration: Loaded<MeetingConfiguration>
  meetingDetails: Record<string, Meeting>
  /** The appointment being made, with its guests and participants below. */
  meetingCreation: {status: 'not-started'} | ({status: 'in-progress'} & NewMeeting)
  manuallyAddedGuests: ManuallyAddedGuests
  participantsFromContacts: Contact[]
  patientMeetings: Loaded<Meeting[]>
}

const initial: MeetingsState = {
  configuration: {status: 'uninitialized'},
  meetingDetails: {},
  meetingCreation: {status: 'not-started'},
  manuallyAddedGuests: {selected: [], unselected: []},
  participantsFromContacts: [],
  patientMeetings: {status: 'uninitialized'},
}

const ok = <Data>(data: Data): Loaded<Data> => ({status: 'ok', data})
const failed = (error: unknown): Loaded<never> => ({status: 'error', error})

const has = (guests: Guest[], phoneNumber: string) =>
  guests.some(guest => guest.phoneNumber === phoneNumber)

const onceEach = <Person extends {phoneNumber: string}>(people: Person[]) =>
  people.filter(
    ({phoneNumber}, index) =>
      people.findIndex(person => person.phoneNumber === phoneNumber) === index,
  )

const addGuests = ({selected, unselected}: ManuallyAddedGuests, added: Guest[]) => ({
  selected: onceEach([...selected, ...added]),
  unselected: unselected.filter(({phoneNumber}) => !has(added, phoneNumber)),
})

const deselectGuest = ({selected, unselected}: ManuallyAddedGuests, phoneNumber: string) => ({
  selected: selected.filter(guest => guest.phoneNumber !== phoneNumber),
  unselected: has(unselected, phoneNumber)
    ? unselected
    : [...unselected, ...selected.filter(guest => guest.phoneNumber === phoneNumber)],
})

export const meetingsReducer = createReducer(initial, {
  MEETINGS_CONFIGURATION_SUCCESS: (state, configuration: MeetingConfiguration) => ({
    ...state,
    configuration: ok(configuration),
  }),
  MEETINGS_CONFIGURATION_ERROR: (state, error: unknown) => ({
    ...state,
    configuration: failed(error),
  }),
  MEETING_DETALS_SUCCESS: (state, meeting: Meeting) =>
    meeting.id
      ? {...state, meetingDetails: {...state.meetingDetails, [meeting.id]: meeting}}
      : state,
  SET_MEETING_CREATION_IN_PROGRESS: (state, meeting: NewMeeting): MeetingsState => ({
    ...state,
    meetingCreation: {status: 'in-progress', ...meeting},
  }),
  RESET_MEETING_CREATION: state => ({...state, meetingCreation: initial.meetingCreation}),
  ADD_GUESTS_MANUALLY: (state, guests: Guest[]) => ({
    ...state,
    manuallyAddedGuests: addGuests(state.manuallyAddedGuests, guests),
  }),
  DESELECT_MANUALLY_ADDED_GUEST: (state, {phoneNumber}: {phoneNumber: string}) => ({
    ...state,
    manuallyAddedGuests: deselectGuest(state.manuallyAddedGuests, phoneNumber),
  }),
  RESET_MANUALLY_ADDED_GUESTS: state => ({
    ...state,
    manuallyAddedGuests: initial.manuallyAddedGuests,
  }),
  SET_PARTICIPANTS_FROM_CONTACTS: (state, participantsFromContacts: Contact[]) => ({
    ...state,
    participantsFromContacts,
  }),
  ADD_PARTICIPANTS_FROM_CONTACTS: (state, contacts: Contact[]) => ({
    ...state,
    // Nobody is invited twice, and a call has room for so many only.
    participantsFromContacts: onceEach([...state.participantsFromContacts, ...contacts]).slice(
      0,
      MAX_MEETING_PARTICIPANTS_COUNT,
    ),
  }),
  PATIENT_MEETINGS_SUCCESS: (state, meetings: Meeting[]) => ({
    ...state,
    patientMeetings: ok(meetings),
  }),
})

export const meetingsConfigurationSuccess = (configuration: MeetingConfiguration) => ({
  type: 'MEETINGS_CONFIGURATION_SUCCESS',
  payload: configuration,
})
export const meetingsConfigurationError = (error: unknown) => ({
  type: 'MEETINGS_CONFIGURATION_ERROR',
  payload: error,
})
export const meetingDetailsSuccess = (meeting: Meeting) => ({
  type: 'MEETING_DETALS_SUCCESS',
  payload: meeting,
})
export const setMeetingCreationInProgress = (
  title: string,
  startTime: Date,
  durationMinutes: number,
) => ({
  type: 'SET_MEETING_CREATION_IN_PROGRESS',
  payload: {title, startTime, durationMinutes},
})
export const resetMeetingCreation = () => ({type: 'RESET_MEETING_CREATION'})
export const addGuestsManually = (guests: Guest[]) => ({
  type: 'ADD_GUESTS_MANUALLY',
  payload: guests,
})
export const deselectManuallyAddedGuest = (phoneNumber: string) => ({
  type: 'DESELECT_MANUALLY_ADDED_GUEST',
  payload: {phoneNumber},
})
export const resetManuallyAddedGuests = () => ({type: 'RESET_MANUALLY_ADDED_GUESTS'})
export const setParticipantsFromContacts = (contacts: Contact[]) => ({
  type: 'SET_PARTICIPANTS_FROM_CONTACTS',
  payload: contacts,
})
export const addParticipantsFromContacts = (contacts: Contact[]) => ({
  type: 'ADD_PARTICIPANTS_FROM_CONTACTS',
  payload: contacts,
})
export const patientMeetingsSuccess = (meetings: Meeting[]) => ({
  type: 'PATIENT_MEETINGS_SUCCESS',
  payload: meetings,
})

const none: Meeting[] = []

export const selectMeetingsConfiguration = (state: RootState) => state.meetings.configuration
export const selectMeetingsConfirmationEnabled = (state: RootState) => {
  const configuration = selectMeetingsConfiguration(state)
  return (
    configuration.status === 'ok' && configuration.data.features?.MEETING_CONFIRMATION === 'ENABLED'
  )
}
export const selectMeetingDetails = (state: RootState) => state.meetings.meetingDetails
export const selectMeetingCreationState = (state: RootState) => state.meetings.meetingCreation
export const selectManuallyAddedGuests = (state: RootState) => state.meetings.manuallyAddedGuests
export const selectParticipantsFromContacts = (state: RootState) =>
  state.meetings.participantsFromContacts
export const selectPatientMeetings = ({meetings: {patientMeetings}}: RootState) =>
  patientMeetings.status === 'ok' ? patientMeetings.data : none
