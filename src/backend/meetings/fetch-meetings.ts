import {load} from '@/backend/guards/load'
import {ignoreError} from '@/core/async/do-nothing'
import {
  meetingDetailsSuccess,
  meetingsConfigurationError,
  meetingsConfigurationSuccess,
  patientMeetingsSuccess,
} from '@/state/meetings'
import type {Dispatch} from '@/state/store/store-access'
import {getConfiguration, getMeetingDetails, getMyMeetings} from './meetings'

/** Never fails: the store knows that it is missing. */
export const fetchMeetingsConfiguration = (dispatch: Dispatch, countryCode: string) =>
  load(dispatch, {
    what: 'meetings configuration',
    ask: () => getConfiguration({countryCode}),
    store: meetingsConfigurationSuccess,
    fail: meetingsConfigurationError,
  }).catch(ignoreError)

export const fetchMeetingDetails = (
  dispatch: Dispatch,
  meeting: {tokenSubject: string; id: string},
) =>
  load(dispatch, {
    what: `meeting ${meeting.id}`,
    ask: () => getMeetingDetails(meeting),
    store: meetingDetailsSuccess,
  })

export const fetchPatientMeetings = (
  dispatch: Dispatch,
  {organizationId, individualId}: {organizationId: string; individualId: string},
) =>
  load(dispatch, {
    what: 'the patient’s meetings',
    organizationId,
    ask: () => getMyMeetings({tokenSubject: individualId, organizationUuid: organizationId}),
    store: patientMeetingsSuccess,
  })
