import {renderHook, waitFor} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {keepUnsent} from '@/backend/messaging/unsent-messages'
import {forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {eventsService} from '@/core/async/events'
import {timeout} from '@/core/async/timeout'
import {keepFile} from '@/core/device/kept-files'
import {navigationContainerRefNavigation} from '@/navigation/navigation'
import {LOGIN, LOGIN_ENTER_PASSCODE} from '@/navigation/route-names'
import {openDraft} from '@/state/drafts'
import type {Message} from '@/state/records/message'
import {hideSplashScreen} from '@/state/splash-screen'
import {sessionHolder} from '@/state/store/session-holder'
import {leave, logout} from './logout'
import {savePhoneNumber} from './session'
import {getOwnLoginId, getPersistedLoginState} from './stored-logins'
import {useLogoutListener} from './useLogoutListener'

const {dispatch, getState} = store

const signInAnn = async (passCodeOptional = false) => {
  const {ann, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {passCodeOptional, worksIn: ['harbour']}},
  )
  await signIn(ann, harbour)
  return ann
}

beforeEach(forgetEverybody)

test.each([
  ['keeps the login on the device', {}, false, true],
  ['forgets the login when it is to', {hardLogout: true}, false, false],
  ['forgets a login that needs no PIN', {}, true, false],
])('a logout %s', async (_, request, passCodeOptional, isKept) => {
  const ann = await signInAnn(passCodeOptional)
  dispatch(hideSplashScreen())
  const navigate = vi.fn()
  await logout({dispatch, navigation: {navigate}, ...request})

  expect(navigate.mock.calls).toEqual([[LOGIN]])
  expect(getState().loginState).toEqual({})
  expect(getState().splashScreen).toEqual({visible: false})
  expect(Boolean((await getPersistedLoginState(ann.phoneNumber))?.otpToken)).toBe(isKept)
})

test('a logout can keep what is loaded, and begin a new login', async () => {
  const ann = await signInAnn()
  const navigate = vi.fn()
  const reloginWithPhoneNumber = ann.phoneNumber
  await logout({dispatch, navigation: {navigate}, resetStore: false, reloginWithPhoneNumber})
  expect(navigate).toHaveBeenCalledWith(LOGIN, {phone: ann.phoneNumber})
  expect(getState().loginState.userInfo?.uuid).toBe(ann.id)
})

test('whoever chooses to go leaves no words behind on the device', async () => {
  const ann = await signInAnn()
  const draft = openDraft({what: 'answers'})
  draft.hold()
  draft.keep('Insulin')
  await waitFor(() => expect(sessionStorage.drafts).toContain('Insulin'))
  await leave({dispatch, navigation: {navigate: vi.fn()}})
  expect(sessionStorage.drafts).toBeUndefined()
  // The other tabs hear it by this.
  expect(await getPersistedLoginState(ann.phoneNumber)).toMatchObject({hasLeft: true})
})

test('whoever goes takes along their own words and pictures, not those of a colleague in the next tab', async () => {
  const files = new Map<string, Response>()
  const cache = {
    put: async (key: string, file: Response) => files.set(key, file),
    match: async (key: string) => files.get(key),
    keys: async () => [...files.keys()],
    delete: async (key: string) => files.delete(key),
  }
  vi.stubGlobal('caches', {open: async () => cache})
  const write = async (id: string) => {
    await keepUnsent({id, chat: 'Per', message: {} as Message, after: ''})
    await keepFile(id, new Blob(), getOwnLoginId())
  }
  await savePhoneNumber('+46701740699')
  await write('theirs')
  await signInAnn()
  await write('own')
  await leave({dispatch, navigation: {navigate: vi.fn()}})

  await waitFor(() => expect([...files.keys()]).toEqual(['/theirs']))
  const unsent = Object.keys(localStorage).filter(key => key.startsWith('unsentMessage'))
  expect(unsent).toEqual(['unsentMessage:theirs'])
  vi.unstubAllGlobals()
})

describe('the app', () => {
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  )
  const listen = () => {
    renderHook(useLogoutListener, {wrapper})
    return vi.spyOn(navigationContainerRefNavigation, 'navigate')
  }

  test.each([
    ['the login is over', 'OTP_TOKEN_EXPIRED', false, LOGIN],
    ['the session is over', 'PASSCODE_REFRESH_TOKEN_EXPIRED', false, LOGIN_ENTER_PASSCODE],
    ['nobody touches the page', 'WEB_IDLE', false, LOGIN_ENTER_PASSCODE],
    ['nobody touches the page, and no PIN would be asked', 'WEB_IDLE', true, LOGIN],
  ] as const)('signs out when %s', async (_, event, passCodeOptional, route) => {
    await signInAnn(passCodeOptional)
    const navigate = listen()
    eventsService.emit(event as 'WEB_IDLE')
    await waitFor(() => expect(navigate).toHaveBeenCalledWith(route))
    expect(sessionHolder.hasSession()).toBe(false)
  })

  test('opens a new session by itself where no PIN is asked', async () => {
    await signInAnn(true)
    const token = sessionHolder.getToken()
    const navigate = listen()
    eventsService.emit('PASSCODE_REFRESH_TOKEN_EXPIRED')
    await waitFor(() => expect(sessionHolder.getToken()).not.toBe(token))
    expect(navigate).not.toHaveBeenCalled()
  })

  type StoredLogin = {session?: object; roleType?: string}

  test.each([
    ['a failure', ({session, roleType, ...login}: StoredLogin) => login, false, true],
    ['somebody who leaves', () => ({hasLeft: true}), false, false],
    ['a logout that forgets the login', () => null, false, false],
    ['a PIN lock', ({session, ...login}: StoredLogin) => login, true, true],
  ])('follows another tab: %s there', async (_, change, staysOpen, keepsWords) => {
    const ann = await signInAnn()
    const draft = openDraft({what: 'answers'})
    draft.hold()
    draft.keep('Insulin')
    const navigate = listen()
    const key = `DV_SESSION_${getOwnLoginId()}`
    const oldValue = localStorage.getItem(key)
    const login = change(JSON.parse(oldValue ?? ''))
    const newValue = login && JSON.stringify(login)
    if (newValue) localStorage.setItem(key, newValue)
    else localStorage.removeItem(key)
    window.dispatchEvent(new StorageEvent('storage', {key: 'DV_CURRENT_SESSION', newValue: '"bo"'}))
    window.dispatchEvent(new StorageEvent('storage', {key, oldValue, newValue}))

    await timeout(50)
    expect(navigate.mock.calls).toEqual(staysOpen ? [] : [[LOGIN]])
    expect(sessionHolder.getRoleIndependentUserId()).toBe(staysOpen ? ann.id : undefined)
    expect(Boolean(sessionStorage.drafts)).toBe(keepsWords)
    // It may be open again there.
    expect(localStorage.getItem(key)).toBe(newValue)
  })

  test('leaves whoever is not signed in yet where they are', async () => {
    await savePhoneNumber('+46701740699')
    const navigate = listen()
    eventsService.emit('WEB_IDLE')
    await timeout(50)
    expect(navigate).not.toHaveBeenCalled()
  })
})
