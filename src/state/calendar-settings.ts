/*
 * Keeps the calendar settings once they have loaded; each success replaces the previous ones
 * entirely.
 */
import type {CalendarSettings} from '@/api-clients/meetings/CalendarSettingsApi'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

/**
 * Until the first success the settings are undefined, and callers of the selector have to allow
 * for that.
 */
const initial: {calendarSettings?: CalendarSettings} = {}

export const calendarSettingsReducer = createReducer(initial, {
  CALENDAR_SETTINGS_SUCCESS: (_, calendarSettings: CalendarSettings) => ({calendarSettings}),
})

export const calendarSettingsSuccess = (settings: CalendarSettings) => ({
  type: 'CALENDAR_SETTINGS_SUCCESS',
  payload: settings,
})

export const selectCalendarSettings = (state: RootState) => state.calendarSettings.calendarSettings
