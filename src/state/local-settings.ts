/*
 * Keeps two sets of settings of one shape in the store, one for the user and one for the app. Each
 * action creator wraps a partial set as its payload, and the reducer lays that over the matching
 * half and leaves the other as it was. A selector reads from one half, so a value written to the
 * other never shows up there.
 */
import {type AppTheme, DefaultAppTheme} from '@/core/theme/default-theme'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

export interface LocalSettings {
  'meetings-onboarding-completed': boolean
  'home-tab-br-visited': boolean
  'pin-creation-in-progress': boolean
  'meeting-list-tutorial-displayed': boolean
  'guest-name'?: string
  'patient-onboarding-completed': boolean
  'meetings-shown-on-first-login': boolean
  'onboarding-funnel-id'?: string
  'zuvo-app-theme-colors': AppTheme
}

/**
 * The two optional keys have no default here and read as undefined until an update sets them.
 */
export const localSettingsDefaultValues: LocalSettings = {
  'meetings-onboarding-completed': false,
  'home-tab-br-visited': false,
  'pin-creation-in-progress': false,
  'meeting-list-tutorial-displayed': false,
  'patient-onboarding-completed': false,
  'meetings-shown-on-first-login': false,
  'zuvo-app-theme-colors': DefaultAppTheme,
}

export const localSettingsName = 'localSettings'

/**
 * Both halves start as the same object. That holds up because updates build a new object and never
 * write into this one.
 */
const initial = {
  userSettings: localSettingsDefaultValues,
  appSettings: localSettingsDefaultValues,
}

export const localSettingReducer = createReducer(initial, {
  // The merge is shallow: keys missing from the payload keep their value, while a key passed as
  // undefined overwrites the old one. Theme colours are replaced as a whole.
  USER_LOCAL_SETTINGS_UPDATE: (state, settings: Partial<LocalSettings>) => ({
    ...state,
    userSettings: {...state.userSettings, ...settings},
  }),
  APP_LOCAL_SETTINGS_UPDATE: (state, settings: Partial<LocalSettings>) => ({
    ...state,
    appSettings: {...state.appSettings, ...settings},
  }),
})

export const userLocalSettingsUpdate = (settings: Partial<LocalSettings>) => ({
  type: 'USER_LOCAL_SETTINGS_UPDATE',
  payload: settings,
})
export const appLocalSettingsUpdate = (settings: Partial<LocalSettings>) => ({
  type: 'APP_LOCAL_SETTINGS_UPDATE',
  payload: settings,
})

export const selectUserLocalSettings = (state: RootState) => state.localSettings.userSettings
export const selectAppLocalSettings = (state: RootState) => state.localSettings.appSettings
/**
 * Reads the app half, so a theme sent with userLocalSettingsUpdate has no effect here.
 */
export const selectAppTheme = (state: RootState) =>
  selectAppLocalSettings(state)['zuvo-app-theme-colors']
export const selectLocalSettingsMeetingListTutorialDisplayed = (state: RootState) =>
  selectUserLocalSettings(state)['meeting-list-tutorial-displayed']
