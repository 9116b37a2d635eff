/*
 * Holds what has been loaded about meetings: the configuration and the patient's list, each with a
 * load status, and single meetings by id. Answers arrive through the action creators, the reducer
 * stores them, and the selectors turn the statuses into plain values for their callers.
 */
import type {MeetingConfiguration} from '@/api-clients/meetings/ConfigurationApi'
import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {createReducer} from './store/create-reducer'
import type {Loadable} from './store/loadable'
import type {RootState} from './store/root-reducer'

type Loaded<Data> = Loadable<{data: Data}, {error: unknown}>

interface MeetingsState {
  configuration: Loaded<MeetingConfiguration>
  meetingDetails: Record<string, Meeting>
  patientMeetings: Loaded<Meeting[]>
}

const initial: MeetingsState = {
  configuration: {status: 'uninitialized'},
  meetingDetails: {},
  patientMeetings: {status: 'uninitialized'},
}

const ok = <Data>(data: Data): Loaded<Data> => ({status: 'ok', data})
const failed = (error: unknown): Loaded<never> => ({status: 'error', error})

export const meetingsReducer = createReducer(initial, {
  MEETINGS_CONFIGURATION_SUCCESS: (state, configuration: MeetingConfiguration) => ({
    ...state,
    configuration: ok(configuration),
  }),
  // An error takes the place of a configuration that was loaded before, so features read from it
  // count as off again.
  MEETINGS_CONFIGURATION_ERROR: (state, error: unknown) => ({
    ...state,
    configuration: failed(error),
  }),
  // A meeting without an id has no key to be stored under, so the state stays the same object. A
  // known id gets its meeting replaced, not merged.
  MEETING_DETALS_SUCCESS: (state, meeting: Meeting) =>
    meeting.id
      ? {...state, meetingDetails: {...state.meetingDetails, [meeting.id]: meeting}}
      : state,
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
export const patientMeetingsSuccess = (meetings: Meeting[]) => ({
  type: 'PATIENT_MEETINGS_SUCCESS',
  payload: meetings,
})

/**
 * One shared array, so that selectPatientMeetings returns the same reference until a list is
 * loaded; a new array on each call would look like a change to subscribers.
 */
const none: Meeting[] = []

export const selectMeetingsConfiguration = (state: RootState) => state.meetings.configuration
/**
 * False as well while the configuration is not loaded, has failed or lists no features.
 */
export const selectMeetingsConfirmationEnabled = (state: RootState) => {
  const configuration = selectMeetingsConfiguration(state)
  return (
    configuration.status === 'ok' && configuration.data.features?.MEETING_CONFIRMATION === 'ENABLED'
  )
}
export const selectMeetingDetails = (state: RootState) => state.meetings.meetingDetails
/**
 * Callers can't tell a list that isn't loaded from one that is empty: both give an empty array.
 */
export const selectPatientMeetings = ({meetings: {patientMeetings}}: RootState) =>
  patientMeetings.status === 'ok' ? patientMeetings.data : none
