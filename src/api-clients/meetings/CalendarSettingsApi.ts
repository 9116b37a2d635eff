/*
 * Reads, validates and saves the booking hours of one representative, and reads a workspace's
 * public settings without a token. Saving and validating send the same `CalendarSettings` body to
 * neighbouring routes, but validating answers with a count instead of settings.
 */
import {date, flag, listOf, model, number, optional, text, untouched, type ValueOf} from '../codec'
import {createApi, inBody, operation, publicOperation} from '../operation'

const DateRangeCalendarSettings = model({
  startDate: optional(date),
  endDate: optional(date),
  ...untouched('rrule'),
})

/** The hours in which patients can book a representative. */
export const CalendarSettings = model({
  enabled: flag,
  cancelMeetingsOutSideOfNewSettings: optional(flag),
  rrule: optional(text),
  extraDateRangeRRuleSettings: optional(listOf(DateRangeCalendarSettings)),
  ...untouched('uuid', 'formDesign', 'timeslotDurationMinutes'),
})
export type CalendarSettings = ValueOf<typeof CalendarSettings>

/**
 * `count` may be missing, so callers must tell that apart from 0.
 */
const CalendarSettingsChangeResult = model({count: optional(number)})

const CalendarSettingsPublicInfo = model({
  ...untouched(
    'enabled',
    'rrule',
    'workingHoursStartTime',
    'workingHoursEndTime',
    'timeslotDurationMinutes',
  ),
})

/**
 * The representative's routes take two ids, the public one just `organizationUuid`. The POSTs go
 * out once, and a second time only after a 403 when `onForbidden` is set.
 */
export class CalendarSettingsApi extends createApi({
  getCalendarSettings: operation(
    'GET /meetings/{organizationUuid}/{organizationRepresentativeUuid}/calendar-settings',
    {},
    CalendarSettings,
  ),
  getPublicCalendarSettings: publicOperation(
    'GET /meetings/{organizationUuid}/calendar-settings',
    {},
    CalendarSettingsPublicInfo,
  ),
  saveCalendarSettings: operation(
    'POST /meetings/{organizationUuid}/{organizationRepresentativeUuid}/calendar-settings',
    {calendarSettings: inBody(CalendarSettings)},
    CalendarSettings,
  ),
  validateCalendarSettings: operation(
    'POST /meetings/{organizationUuid}/{organizationRepresentativeUuid}/calendar-settings/validate',
    {calendarSettings: inBody(CalendarSettings)},
    CalendarSettingsChangeResult,
  ),
}) {}
