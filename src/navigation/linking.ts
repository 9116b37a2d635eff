import {
  findFocusedRoute,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type ParamListBase,
  type PathConfigMap,
} from '@react-navigation/native'

import {
  PARAMETER_ARTICLE_ITEM_ID,
  PARAMETER_LEFT_MEETING,
  PARAMETER_PHONE,
} from '@/core/settings/constants'
import {meetingHostname} from '@/core/settings/environment'
import {linkHosts} from '@/core/settings/product-settings'
import {pathOf, testMeetingUrl} from './meeting-url'
import * as routes from './route-names'
import {isRunningCall} from './running-call'
import type {RootScreens, Screens} from './screens'
import type {ScreenName} from './types'

export const parseBooleanParameterValue = (text?: string) => text === 'true' || text === '1'
const stringifyBooleanParameterValue = (value: unknown) => (value ? '1' : '0')

/** Opened from other screens only. A reload leads from them to the user's home. */
type WithoutAddress =
  | typeof routes.INDIVIDUALS_FORM
  | typeof routes.REPRESENTATIVES_PATIENT_INFO
  | typeof routes.REPRESENTATIVES_PATIENT_SCHEDULE_MESSAGE_DETAILS
  | typeof routes.REPRESENTATIVES_PATIENT_REQUESTER
  | typeof routes.REPRESENTATIVES_PATIENT_ASSIGNED_REPRESENTATIVES
  | typeof routes.REPRESENTATIVES_INVITE_REPRESENTATIVE
  | typeof routes.REPRESENTATIVES_INVITED_REPRESENTATIVES
  | typeof routes.REPRESENTATIVES_FORM
  | typeof routes.REPRESENTATIVES_BROADCAST
  | typeof routes.REPRESENTATIVES_SET_WORKSPACE_NAME
  | typeof routes.MESSAGE_TEMPLATE_DETAIL
  | typeof routes.LOGIN_ENTER_PHONE_NUMBER
  | typeof routes.LOGIN_ENTER_ONE_TIME_PASSWORD
  | typeof routes.LOGIN_CREATE_PASSCODE
  | typeof routes.LOGIN_REPEAT_PASSCODE
  | typeof routes.LOGIN_SET_NAME
  | typeof routes.LOGIN_SET_EMAIL
  | typeof routes.LOGIN_SELECT_ROLE
  | typeof routes.LOGIN_ENTER_WORKSPACE_CODE
  | typeof routes.LOGIN_ENTER_PASSCODE
  | typeof routes.REPRESENTATIVES_CLINIC_PAGE_ADD_PROFILE_IMAGE
  | typeof routes.REPRESENTATIVES_CLINIC_PAGE_ADD_BANNER_IMAGE
  | typeof routes.REPRESENTATIVES_ONBOARDING_STEP_ADD_APPOINTMENT_SLOTS
  | typeof routes.REPRESENTATIVES_ONBOARDING_STEP_CALENDAR_SETTINGS
  | typeof routes.NOTIFICATIONS
  | typeof routes.SUPPORT
  | typeof routes.DELETE_ACCOUNT
  | 'AddMedia'

interface Address {
  path: string
  /** Screens that are nothing without this one. After a reload, their addresses lead here. */
  alias?: string[]
  parse?: Record<string, (text: string) => unknown>
  stringify?: Record<string, (value: unknown) => string>
  screens?: AnyAddresses
}
type AnyAddresses = {[route: string]: string | Address}

/** A screen that holds others names their addresses, too. */
type AddressOf<Parameters> = [Parameters] extends [{screen: infer Inner}]
  ? Address & {screens: Addresses<Pick<Screens, Inner & ScreenName>>}
  : string | Address
type Addresses<Group> = {
  [Name in Exclude<keyof Group, WithoutAddress>]: AddressOf<Group[Name]>
}

/** Which address opens which screen, nested as the navigators are. */
const screens: Addresses<RootScreens> = {
  [routes.LOGIN]: '',
  [routes.APP_ONBOARDING_SELECT_ROLE]: 'app/onboarding',
  [routes.APP_ONBOARDING_ROLE_PATIENT]: 'app/onboarding/role-patient',
  [routes.LOGOUT]: 'logout',
  [routes.REPRESENTATIVES_HOME]: {
    path: 'pro',
    screens: {
      [routes.REPRESENTATIVES_TAB_BAR]: {
        path: '',
        screens: {
          [routes.REPRESENTATIVES_HOME_TAB]: 'home',
          [routes.REPRESENTATIVES_PATIENTS]: {
            path: 'contacts',
            screens: {[routes.REPRESENTATIVES_CONTACT_LIST]: ''},
          },
          [routes.REPRESENTATIVE_MEETINGS]: {
            path: 'meetings',
            screens: {[routes.REPRESENTATIVE_MEETINGS_LIST]: ''},
          },
          [routes.LIBRARY]: {path: 'library', screens: {[routes.LIBRARY_MASTER]: ''}},
          [routes.REPRESENTATIVES_COLLEAGUES]: 'colleagues',
        },
      },
    },
  },
  [routes.REPRESENTATIVES_ADD_INDIVIDUAL_PHONE]: 'contacts/add',
  [routes.REPRESENTATIVES_PATIENT_CHAT]: 'contacts/chat',
  [routes.REPRESENTATIVES_MESSAGE_ZUVO_SUPPORT]: 'contacts/zuvo-support',
  [routes.REPRESENTATIVE_MEETINGS_DETAILS]: 'meetings/:meetingId/details',
  [routes.REPRESENTATIVE_MEETINGS_ADD_PARTICIPANTS]: 'meetings/guests',
  [routes.REPRESENTATIVE_MEETINGS_ADD_BY_PHONE_NUMBER]: 'meetings/add-by-phone-number',
  [routes.REPRESENTATIVES_MORE]: {path: 'settings', screens: {[routes.MORE]: ''}},
  [routes.REPRESENTATIVES_ADD_PATIENTS]: {
    path: 'contacts/add-patients',
    parse: {importContacts: parseBooleanParameterValue},
    stringify: {importContacts: stringifyBooleanParameterValue},
  },
  [routes.REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE]: 'contacts/invite/message',
  [routes.REPRESENTATIVES_INVITE_CONTACT_PREVIEW]: {
    path: 'contacts/invite/preview',
    // The library leaves out what is called so: the browser's history would lead whoever comes next to the patient's page.
    stringify: {url: () => 'undefined'},
  },
  [routes.INDIVIDUALS_HOME]: {
    path: 'patient',
    screens: {
      [routes.INDIVIDUALS_TAB_BAR]: {
        path: '',
        screens: {
          [routes.INDIVIDUALS_MESSAGES]: 'messages',
          [routes.LIBRARY]: {path: 'library', screens: {[routes.LIBRARY_MASTER]: ''}},
          [routes.INDIVIDUALS_MORE]: {path: 'more', screens: {[routes.MORE]: ''}},
        },
      },
    },
  },
  [routes.MEETING_CALL]: {
    path: 'meetings/:meetingId/call',
    parse: {showDetails: parseBooleanParameterValue, isInstantCall: parseBooleanParameterValue},
    stringify: {
      showDetails: stringifyBooleanParameterValue,
      isInstantCall: stringifyBooleanParameterValue,
    },
  },
  [routes.PATIENT_TRIAGE]: 'triage',
  [routes.REPRESENTATIVE_MEETINGS_BANNER]: 'meetings/banner',
  [routes.REPRESENTATIVE_MEETINGS_NEW]: 'meetings/new',
  [routes.REPRESENTATIVES_ADD_ARTICLE]: {
    path: 'library/new',
    screens: {EditContent: {path: '', alias: ['AddMedia']}},
  },
  [routes.REPRESENTATIVES_CASE_NOTES]: 'representative/case-notes',
  [routes.REPRESENTATIVES_CASE_NOTES_EDIT]: 'representative/case-notes/edit',
  [routes.REPRESENTATIVES_CASE_NOTES_NEW]: 'representative/case-notes/new',
  [routes.REPRESENTATIVES_CASE_NOTES_PREVIEW]: 'representative/case-notes/preview',
  [routes.LIBRARY_ARTICLE_DETAIL]: `library/:${PARAMETER_ARTICLE_ITEM_ID}`,
  [routes.REPRESENTATIVES_CLINIC_PAGE]: {
    path: 'clinic-page',
    screens: {
      [routes.REPRESENTATIVES_CLINIC_PAGE_EDIT]: 'edit',
      [routes.REPRESENTATIVES_CLINIC_PAGE_PREVIEW]: 'preview',
      [routes.REPRESENTATIVES_CLINIC_PAGE_SHARE]: 'share',
    },
  },
  [routes.REPRESENTATIVES_EDIT_WELCOME_MESSAGE]: 'settings/welcome-message',
  [routes.REPRESENTATIVES_CALENDAR_SETTINGS]: 'settings/calendar',
  [routes.REPRESENTATIVES_TIPS_ARTICLE_DETAIL]: 'tips/:type/:id',
  [routes.REPRESENTATIVES_CLINIC_PAGE_ONBOARDING_STEP_CREATE_PAGE]:
    'onboarding/clinic-page/create-page',
  [routes.REPRESENTATIVES_TASK_LIST]: 'tasks',
  [routes.REPRESENTATIVES_TASK_EDIT]: 'tasks/edit/:taskId',
  [routes.REPRESENTATIVES_TASK_CREATE]: 'tasks/create',
  [routes.INDIVIDUALS_MEETING_CONFIRMATION]: 'patient/get-started',
  [routes.REPRESENTATIVES_MOBILE_WEB_BLOCK]: 'download-app',
  [routes.REPRESENTATIVES_ONBOARDING_WELCOME]: 'onboarding/welcome',
  [routes.REPRESENTATIVES_ONBOARDING_FILL_DETAILS]: 'onboarding/details',
  [routes.FALLBACK_LINKING_REDIRECTER]: '*',
}

/**
 * The app's own address, which invitations hold, only brings the app to the front, as its icon does. So does the link of the
 * call that somebody is in.
 */
export const leadsElsewhere = (url: string) =>
  pathOf(url) !== '/' && !isRunningCall(testMeetingUrl(url)?.meetingId)

const hasAddress = (addresses: AnyAddresses, name: string): boolean =>
  Object.entries(addresses).some(
    ([route, address]) =>
      route === name ||
      (typeof address === 'object' &&
        (address.alias?.includes(name) || hasAddress(address.screens ?? {}, name))),
  )

export const linking: LinkingOptions<ParamListBase> = {
  prefixes: [...[...linkHosts, meetingHostname()].map(host => `https://${host}`), 'zuvo://'],
  config: {screens: screens as PathConfigMap<ParamListBase>},
  filter: leadsElsewhere,

  getStateFromPath(path, options) {
    // Most visits begin here. Sorting all addresses first would hold the start screen up.
    if (path === '/') return {routes: [{name: routes.LOGIN}]}
    const state = getStateFromPath(path, options)
    const params = state?.routes[0]?.name === routes.LOGIN ? state.routes[0].params : undefined
    // Only the app itself may hand these over: a foreign link could start a login for anybody's number.
    if (params) {
      const {
        [PARAMETER_PHONE]: _phone,
        [PARAMETER_LEFT_MEETING]: _meeting,
        ...rest
      } = params as Record<string, unknown>
      state?.routes.splice(0, 1, {name: routes.LOGIN, params: rest})
    }
    return state
  },

  getPathFromState(state, options) {
    const shown = findFocusedRoute(state)
    if (shown?.name === routes.LOGIN) return '/'
    // A screen without an address shows its name. After a reload that leads to the user's home.
    if (shown && !hasAddress(screens, shown.name)) return shown.name
    return getPathFromState(state, options)
  },
}
