import {createElement, type ReactNode} from 'react'
import {Provider} from 'react-redux'

import type {Role} from '@/api-clients/authentication/UserApi'
import {noOps} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {apiEndpoint, translationsEndpoint} from '@/core/settings/environment'
import {configureI18n} from '@/core/translate'
import {resetApp} from '@/state/store/root-reducer'
import {configureStore} from '@/state/store/store'
import {keepStore} from '@/state/store/store-access'
import type {CreatedScenario, Scenario} from '../../local-backend/controls/scenario'
import {
  scenarioMaker,
  type TestPerson,
  type TestWorkspace,
} from '../../local-backend/controls/scenario-maker'
import {createOtp, createOtpAuthToken} from './session/authentication'
import {initSessionWithPasscode} from './session/init-session-with-passcode'
import {schedulePasscodeRefresh} from './session/refresh-passcode'
import {saveOtp, savePhoneNumber, saveRoleAndOrganization} from './session/session'
import {closeSessionWithCleanup} from './session/session-closer'

export type {TestPerson, TestWorkspace}

// For tests: the app's real store, and the local backend, which runs once for all of them (vitest.global-setup.ts).

configureI18n(translationsEndpoint(), noOps)
// Component tests that ran before in the same worker have made a store without it.
keepStore(undefined as never)
export const store = configureStore([schedulePasscodeRefresh()])

/** The wrapper of hooks that need it. */
export const inStore = ({children}: {children: ReactNode}) =>
  createElement(Provider, {store, children})

/** Steers the backend. */
export const control = async <Answer = unknown>(
  path: string,
  body?: object,
  method = body ? 'POST' : 'GET',
): Promise<Answer> => {
  const response = await fetch(`${apiEndpoint()}/controls/${path}`, {
    method,
    headers: body && {'content-type': 'application/json'},
    body: body && JSON.stringify(body),
  })
  if (!response.ok) throw new Error(`${path}: ${await response.text()}`)
  return response.json()
}

/** Makes workspaces and people of the test's own. They are called as they are named here. */
export const makeScenario = scenarioMaker(control)

/** Adds to what has been made, which it names by the ids. */
export const addScenario = (more: Scenario) => control<CreatedScenario>('scenario', more)

interface Fault {
  /** A regular expression. */
  path: string
  method?: string
  person?: string
  status?: number
  body?: object
  delayMs?: number
  times?: number
}
/** Name the person: other tests use the same backend at the same time. Gives a function that removes the fault. */
export const addFault = async (fault: Fault & {isHeld?: boolean; isLost?: boolean}) => {
  const {id} = await control<{id: string}>('faults', fault)
  return () => control(`faults/${id}`, undefined, 'DELETE')
}

/** Keeps answers back until the test calls the function that it gets. */
export const holdAnswers = (fault: Fault) => addFault({...fault, isHeld: true})

interface LoggedRequest {
  method: string
  path: string
  headers: Record<string, string>
  body?: Record<string, unknown>
  /** Missing while the answer is under way. */
  status?: number
}
export const getRequests = ({id}: TestPerson, path = '') =>
  control<LoggedRequest[]>(`requests?path=${encodeURIComponent(path)}&person=${id}`)

/** Goes the way of a person who types the number, the code and the PIN. */
export const signIn = async (
  {phoneNumber, pin}: TestPerson,
  organization: TestWorkspace,
  role: Role = 'ORGANIZATION_REPRESENTATIVE',
) => {
  await savePhoneNumber(phoneNumber)
  await createOtp(phoneNumber)
  await saveOtp(await createOtpAuthToken(phoneNumber, '111111'))
  await initSessionWithPasscode(pin, store.dispatch, {navigate: noOps})
  await saveRoleAndOrganization(role, organization)
}

/** Leaves a device that nobody has used yet. */
export const forgetEverybody = async () => {
  eventsService.emit('LOGGING_OUT')
  await closeSessionWithCleanup()
  store.dispatch(resetApp())
  localStorage.clear()
}
