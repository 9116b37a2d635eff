import type {CalendarSettings} from '@/api-clients/meetings'
import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {withOpenOrganization} from '@/backend/guards/with-open-organization'
import {logger} from '@/core/logger'
import {calendarSettingsSuccess} from '@/state/calendar-settings'
import {
  meetingDetailsSuccess,
  meetingsConfigurationError,
  meetingsConfigurationSuccess,
  patientMeetingsSuccess,
} from '@/state/meetings'
import type {Dispatch} from '@/state/store/store-access'
import {
  getCalendarSettings,
  getConfiguration,
  getMeetingDetails,
  getMyMeetings,
  saveCalendarSettings,
} from './meetings'

/** The app works without them, so only a caller whose workspace was left meanwhile gets a rejection. */
export const fetchCalendarSettings = async (
  dispatch: Dispatch,
  organizationUuid: string,
  representativeUuid: string,
) => {
  try {
    const settings = await withOpenOrganization(organizationUuid, () =>
      getCalendarSettings(organizationUuid, representativeUuid),
    )
    if (settings) {
      dispatch(calendarSettingsSuccess(settings))
    } else {
      logger.info(
        `getCallendarSettings call failed to fetch a result / an error was not caught with ${JSON.stringify(settings)}`,
      )
    }
    return settings
  } catch (error) {
    if (isViolatedInvariantError(error)) throw error
    logger.info(error)
  }
}

export const updateCalendarSettings = async (
  dispatch: Dispatch,
  organizationUuid: string,
  representativeUuid: string,
  settings: CalendarSettings,
) => {
  const saved = await withOrganizationInvariant(
    saveCalendarSettings(organizationUuid, representativeUuid, settings),
  )
  dispatch(calendarSettingsSuccess(saved))
}

export const fetchMeetingsConfiguration = async (dispatch: Dispatch, countryCode: string) => {
  try {
    const configuration = await withOrganizationInvariant(getConfiguration(countryCode))
    dispatch(meetingsConfigurationSuccess(configuration))
  } catch (error) {
    if (!isViolatedInvariantError(error)) dispatch(meetingsConfigurationError(error))
  }
}

export const fetchMeetingDetails = async (dispatch: Dispatch, tokenSubject: string, id: string) =>
  dispatch(
    meetingDetailsSuccess(await withOrganizationInvariant(getMeetingDetails(tokenSubject, id))),
  )

export const fetchPatientMeetings = async (
  dispatch: Dispatch,
  individualId: string,
  organizationUuid: string,
) => {
  const meetings = await withOpenOrganization(organizationUuid, () =>
    getMyMeetings(individualId, organizationUuid),
  )
  dispatch(patientMeetingsSuccess(meetings))
}
