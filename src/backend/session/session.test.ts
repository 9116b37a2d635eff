/*
 * Runs the session code against a test backend and looks at both its results: the Redux store and
 * the raw records in localStorage. The store, the storages and the tab's own login id in
 * stored-logins are shared by all tests, so forgetEverybody comes before each. Another tab is
 * imitated by writing straight into localStorage, which leaves the own login id of this one as it
 * was. A reload is imitated by resetting the modules, which loses that id but keeps the storages.
 */
import {forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {logger} from '@/core/logger'
import {LOGIN} from '@/navigation/route-names'
import {logout} from './logout'
import {
  clearSession,
  getPhoneNumberSnippet,
  saveOrganization,
  savePhoneNumber,
  saveRoleType,
  saveSession,
  saveUserInfo,
} from './session'
import {closeSessionAndResetRole, closeSessionWithCleanup} from './session-closer'
import {sha256} from './sha256'
import {getPersistedLoginState} from './stored-logins'

const {dispatch, getState} = store
const keyOf = (phoneNumber: string) => `DV_SESSION_${sha256(phoneNumber)}`
/**
 * A missing record becomes the text 'null' and so parses to null, which is what a deleted login is
 * compared with.
 */
const storedLogin = (phoneNumber: string) =>
  JSON.parse(localStorage.getItem(keyOf(phoneNumber)) ?? 'null')
/**
 * Gives the raw JSON text, quotes included, so an expected id has to go through JSON.stringify
 * first.
 */
const pointer = () => localStorage.getItem('DV_CURRENT_SESSION')

const makePeople = () =>
  makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}, bo: {worksIn: ['harbour']}})

beforeEach(forgetEverybody)

test('the device keeps what the next login needs, and nothing that opens patients’ data', async () => {
  const {ann, harbour} = await makePeople()
  await signIn(ann, harbour)
  const {session, organization} = getState().loginState
  // Without a token by role in the store, its absence from the device would prove nothing.
  expect(session?.passCodeTokensByRole).toHaveLength(1)
  expect(organization).toEqual(harbour)

  // toEqual fails on any further member, so this also shows that the tokens by role were left out.
  // The round trip through JSON gives the expected tokens the form they have in storage.
  expect(storedLogin(ann.phoneNumber)).toEqual({
    phoneNumberSnippet: getPhoneNumberSnippet(ann.phoneNumber),
    otpToken: JSON.parse(JSON.stringify(getState().loginState.otpAuthToken)),
    roleType: 'ORGANIZATION_REPRESENTATIVE',
    session: {
      userUuid: ann.id,
      passCodeRefreshToken: JSON.parse(JSON.stringify(session?.passCodeRefreshToken)),
    },
    organization: {uuid: harbour.uuid},
    userInfo: {firstName: 'ann', lastName: 'Tester', firstNameAndLastName: 'ann Tester'},
  })
})

test('a soft logout leaves what takes the next login straight to the PIN', async () => {
  const {ann, harbour} = await makePeople()
  await signIn(ann, harbour)
  const {otpAuthToken} = getState().loginState
  await closeSessionAndResetRole()
  expect(pointer()).toBeNull()
  // The logout has set the own login id to null, so a read without an address fails instead of
  // looking for a current login.
  await expect(getPersistedLoginState()).rejects.toThrow('Could find no valid current session')

  const login = await getPersistedLoginState(ann.phoneNumber)
  expect(login).toMatchObject({
    otpToken: otpAuthToken,
    latestRole: 'ORGANIZATION_REPRESENTATIVE',
    organization: {uuid: harbour.uuid},
  })
  // The role has moved to latestRole. A record with a roleType would still count as an open login.
  expect(login).not.toHaveProperty('session')
  expect(login).not.toHaveProperty('roleType')
  // The read with an address has made the login current and this tab's own again, so now none is
  // needed.
  expect(await getPersistedLoginState()).toEqual(login)
})

test('a hard logout deletes the login of its person only', async () => {
  const {ann, bo, harbour} = await makePeople()
  await signIn(ann, harbour)
  // Leaves a closed record of ann, which the hard logout of bo could wrongly take along.
  await closeSessionAndResetRole()
  await signIn(bo, harbour)
  await closeSessionWithCleanup()
  expect(storedLogin(bo.phoneNumber)).toBeNull()
  expect(storedLogin(ann.phoneNumber)).toHaveProperty('otpToken')
})

test.each([
  ['a logout', () => logout({dispatch, navigation: {navigate: noOps}})],
  ['a PIN lock', clearSession],
])('what is saved during %s does not bring the session back', async (_, end) => {
  const {ann, harbour} = await makePeople()
  await signIn(ann, harbour)
  const {session, userInfo} = getState().loginState
  // Not awaited: the saves must be called while the login is still open. Each notes the login id
  // and user at its call, and when its turn comes it finds that one of them has changed and
  // rejects.
  end()
  const saved = [saveSession(session as never), saveUserInfo(userInfo as never)]
  for (const {status} of await Promise.allSettled(saved)) expect(status).toBe('rejected')
  expect(getState().loginState.session).toBeUndefined()
  expect(storedLogin(ann.phoneNumber)).not.toHaveProperty('session')
})

test('writes at the same time lose nothing of each other', async () => {
  await savePhoneNumber('+46700000001')
  // Each save reads the whole record, merges its member and writes it back. Outside the queue both
  // could read the same old record, and the later write would drop the member of the earlier.
  await Promise.all([
    saveOrganization({uuid: 'one'}),
    saveUserInfo({uuid: 'two', firstName: 'Ann'} as never),
  ])
  expect(storedLogin('+46700000001')).toMatchObject({
    organization: {uuid: 'one'},
    userInfo: {firstName: 'Ann'},
  })
})

test('a lock or a reload leaves each tab in its own workspace', async () => {
  const {ann, harbour} = await makePeople()
  await signIn(ann, harbour)
  const byOtherTab = {...storedLogin(ann.phoneNumber), organization: {uuid: 'forest'}}
  localStorage.setItem(keyOf(ann.phoneNumber), JSON.stringify(byOtherTab))
  // The shared record now says forest, but the choice kept for this tab is laid over it.
  expect(await getPersistedLoginState()).toMatchObject({organization: {uuid: harbour.uuid}})
})

describe('when another tab has made another login current', () => {
  // The snippet alone makes the record an open login. As it has no otpToken, a new tab would not
  // take it over.
  const openOtherTab = (phoneNumber: string) => {
    localStorage.setItem('DV_CURRENT_SESSION', JSON.stringify(sha256(phoneNumber)))
    localStorage.setItem(keyOf(phoneNumber), '{"phoneNumberSnippet":"other"}')
  }
  const other = '+46700000002'

  test('this one writes nothing into it, but goes on itself', async () => {
    await savePhoneNumber('+46700000001')
    openOtherTab(other)
    // The pointer names the other login by now, but the own record still has its snippet and so
    // counts as open: the write goes there.
    await saveOrganization({uuid: 'one'})
    expect(getState().loginState.organization).toEqual({uuid: 'one'})
    expect(storedLogin(other)).toEqual({phoneNumberSnippet: 'other'})
    expect(await getPersistedLoginState()).toMatchObject({phoneNumberSnippet: '...00001'})
  })

  test('a reload stays with the person of here, and after their logout with nobody', async () => {
    // The fresh module has no own login id and must find it through what was kept for the tab.
    const reload = async () => {
      vi.resetModules()
      return (await import('./stored-logins')).getPersistedLoginState()
    }
    await savePhoneNumber('+46700000001')
    openOtherTab(other)
    await saveRoleType('ORGANIZATION_REPRESENTATIVE')
    expect(await reload()).toMatchObject({
      phoneNumberSnippet: '...00001',
      roleType: 'ORGANIZATION_REPRESENTATIVE',
    })
    // This still runs in the module loaded at the start, which has its own login id. It takes
    // snippet and role from the record, so the next reload finds the tab's login closed and
    // doesn't turn to the current one.
    await closeSessionAndResetRole()
    await expect(reload()).rejects.toThrow('Could find no valid current session')
  })

  test('going back from the first step of a new login leaves the other alone', async () => {
    // With the tab's storage empty and the module fresh, this counts as a new tab that has no
    // login yet.
    sessionStorage.clear()
    vi.resetModules()
    const {closeLoginKeepingAddress, getPersistedLoginState} = await import('./stored-logins')
    openOtherTab(other)
    await expect(getPersistedLoginState()).rejects.toThrow('Could find no valid current session')
    // Without an own login id the closing ends before it touches a record or the pointer.
    await closeLoginKeepingAddress()
    expect(storedLogin(other)).toEqual({phoneNumberSnippet: 'other'})
  })

  test('a logout here closes the login of here, and does not open the other', async () => {
    const {ann, harbour} = await makePeople()
    await signIn(ann, harbour)
    openOtherTab(other)
    await closeSessionAndResetRole()
    expect(storedLogin(ann.phoneNumber)).not.toHaveProperty('session')
    await expect(getPersistedLoginState()).rejects.toThrow('Could find no valid current session')

    // As when somebody goes back from the first step of the next login.
    await closeSessionWithCleanup()
    expect(storedLogin(other)).toEqual({phoneNumberSnippet: 'other'})
    // The pointer is removed only when it names the login being closed.
    expect(pointer()).toBe(JSON.stringify(sha256(other)))
  })
})

test('a logout goes on when the device can store nothing', async () => {
  await savePhoneNumber('+46700000001')
  // The error ends up in close, which logs it and still resolves, so logout gets as far as the
  // navigation.
  vi.spyOn(Storage.prototype, 'removeItem').mockImplementation(() => {
    throw new Error('no storage')
  })
  const warn = vi.spyOn(logger, 'warn')
  const navigate = vi.fn()
  await logout({dispatch, navigation: {navigate}})
  expect(navigate).toHaveBeenCalledWith(LOGIN)
  expect(warn).toHaveBeenCalledWith('Could not close the stored login: Error: no storage')
})
