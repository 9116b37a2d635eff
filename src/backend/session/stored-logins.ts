import {OtpAuthToken} from '@/api-clients/authentication/OtpApi'
import {Token} from '@/api-clients/authentication/Token'
import type {Role} from '@/api-clients/authentication/UserApi'
import {flag, model, optional, plain, text, type ValueOf} from '@/api-clients/codec'
import {createQueue} from '@/core/async/queue'
import {isWeb} from '@/core/device/platform'
import {createSecureStorageEntry} from '@/core/device/secure-storage-entry'
import {onStorageChange} from '@/core/device/storage-changes'
import {createTabEntry} from '@/core/device/tab-entry'
import {logger} from '@/core/logger'
import {forgetTouch, isLeft, noteTouch} from './last-touch'
import {sha256} from './sha256'

/**
 * What the device remembers of one phone number or e-mail address, so that its next login needs the PIN only. Whatever
 * else a record holds is not stored: above all not the session's tokens by role, which open patients' data.
 */
const PersistedLoginState = model({
  phoneNumberSnippet: optional(text),
  otpToken: optional(OtpAuthToken),
  roleType: optional(plain<Role>()),
  session: optional(model({userUuid: text, passCodeRefreshToken: Token})),
  organization: optional(model({uuid: optional(text)})),
  userInfo: optional(
    model({
      firstName: optional(text),
      lastName: optional(text),
      firstNameAndLastName: optional(text),
    }),
  ),
  latestRole: optional(plain<Role>()),
  /** The person has chosen to go: other tabs must not keep what was written in them. */
  hasLeft: optional(flag),
})
export type PersistedLoginState = ValueOf<typeof PersistedLoginState>

/** Whatever touches the stored logins runs in here, one after another. */
export const inTurn = createQueue()

/** Names the current login. All tabs of a browser share it. */
const pointer = createSecureStorageEntry<string>('DV_CURRENT_SESSION')

const getCurrentId = async () => {
  const id: unknown = await pointer.get()
  return typeof id === 'string' && id ? id : undefined
}

// The login of this tab; null once it was closed. Another tab may have made another person's login current since.
let ownId: string | null | undefined

export const getOwnLoginId = () => ownId

/** Whether nobody has touched this tab's login for hours, in whatever tab it is or was open. */
export const isLoginLeft = async () => Boolean(ownId && (await isLeft(ownId)))
export const noteLoginTouch = async () => {
  if (ownId) await noteTouch(ownId)
}

const entryOf = (id: string) => createSecureStorageEntry<unknown>(`DV_SESSION_${id}`)

const read = async (id: string) => {
  const stored = await entryOf(id).get()
  return stored && PersistedLoginState.read(stored)
}

type Choice = Pick<PersistedLoginState, 'roleType' | 'organization'>

/**
 * Tabs share their login, but each stays with its person, in the role and the workspace that were chosen in it: a PIN
 * lock or a reload must not lead from one clinic or colleague to another unseen.
 */
const ownChoice = createTabEntry<{id: string; choice: Choice}>('DV_TAB_CHOICE')

const makeOwn = async (id: string) => {
  ownId = id
  if ((await ownChoice.get())?.id !== id) await ownChoice.set({id, choice: {}})
}

const makeCurrent = async (id: string) => {
  await pointer.set(id)
  await makeOwn(id)
}

const readChoice = async (id: string) => {
  const kept = await ownChoice.get()
  return kept?.id === id ? kept.choice : undefined
}

const keepChoice = async (id: string, {roleType, organization}: Choice) => {
  const choice = {...(roleType && {roleType}), ...(organization && {organization})}
  if (Object.keys(choice).length)
    await ownChoice.set({id, choice: {...(await readChoice(id)), ...choice}})
}

/** A login has its snippet from the first step on, and later a role. Only a logout takes them away, in whatever tab. */
const isOpenLogin = async (id: string) => {
  const {phoneNumberSnippet, roleType} = (await read(id)) ?? {}
  return Boolean(phoneNumberSnippet || roleType)
}

/**
 * A new tab takes the current login, unless somebody is still at its first step elsewhere. Any other has its own person's
 * or none, whoever has signed in elsewhere since.
 */
const findTabLogin = async () => {
  const id = (await ownChoice.get())?.id
  if (id) return (await isOpenLogin(id)) ? id : null
  const currentId = await getCurrentId()
  return currentId && (await read(currentId))?.otpToken ? currentId : undefined
}

const readForTab = async (id: string) => {
  const stored = await read(id)
  return stored?.roleType ? {...stored, ...(await readChoice(id))} : stored
}

/** A member without a value is removed. */
const merge = async (id: string, members: PersistedLoginState) =>
  entryOf(id).set(PersistedLoginState.write({...(await read(id)), ...members}))

/** Without an address it reads this tab's login, or the current one; with one, that login becomes current. */
export const getPersistedLoginState = (phoneNumberOrEmail?: string) =>
  inTurn(async () => {
    if (!phoneNumberOrEmail) {
      // Whoever has logged out here must not land in the login of another tab.
      if (ownId !== null) ownId ??= await findTabLogin()
      if (!ownId) throw new Error('Could find no valid current session')
      await makeOwn(ownId)
      return readForTab(ownId)
    }
    const id = sha256(phoneNumberOrEmail)
    const stored = await read(id)
    if (!stored) throw new Error('Could find no valid session for this address')
    await makeCurrent(id)
    return stored
  })

/** Reads the login of an address without making it the current one. */
export const findStoredLogin = (phoneNumberOrEmail: string) =>
  inTurn(() => read(sha256(phoneNumberOrEmail)))

export const openLogin = async (phoneNumberOrEmail: string, members: PersistedLoginState) => {
  const id = sha256(phoneNumberOrEmail)
  await makeCurrent(id)
  await merge(id, members)
}

/** Leaves the storage alone when this tab's login has been closed in another. */
export const updateLogin = async (members: PersistedLoginState) => {
  if (ownId) await keepChoice(ownId, members)
  if (ownId && (ownId === (await getCurrentId()) || (await isOpenLogin(ownId)))) {
    return merge(ownId, members)
  }
  logger.error('Could not save persist login state data, no current session available')
}

export const removeStoredSession = async () => {
  if (ownId) await merge(ownId, {session: undefined})
}

const closeLogin = async (closeEntry: (id: string) => Promise<void>) => {
  // A tab without a login closes none: somebody may have signed in in another since it was opened.
  const id = ownId
  ownId = null
  // The choice ends with the login. The tab stays its person's, or a reload would lead it into another's login.
  const tabId = id ?? (await ownChoice.get())?.id
  if (isWeb && tabId) await ownChoice.set({id: tabId, choice: {}})
  else await ownChoice.remove()
  if (!id) return
  try {
    await closeEntry(id)
    await forgetTouch(id)
  } finally {
    if (id === (await getCurrentId())) await pointer.remove()
  }
}

export const deleteLogin = () => closeLogin(id => entryOf(id).remove())

/** Keeps what takes the next login straight to the PIN, and nothing more of the person. */
export const closeLoginKeepingAddress = (hasLeft?: boolean) =>
  closeLogin(async id => {
    const stored = await read(id)
    if (!stored) return
    const {otpToken, organization, userInfo, roleType, latestRole} = stored
    const kept = {
      otpToken,
      organization,
      userInfo: {firstName: userInfo?.firstName},
      latestRole: roleType ?? latestRole,
      hasLeft,
    }
    await entryOf(id).set(PersistedLoginState.write(kept))
  })

/** A PIN lock takes the session only, a logout the role as well. */
const isOpen = (json: string | null) => {
  const {session, roleType} = PersistedLoginState.read(JSON.parse(json ?? '{}'))
  return Boolean(session || roleType)
}

/** A login that the device has forgotten takes along what was written, as one does whose person has chosen to go. */
const hasLeft = (json: string | null) =>
  !json || Boolean(PersistedLoginState.read(JSON.parse(json)).hasLeft)

/** Calls when another tab of the browser has logged out the person of this one. */
export const onLoginClosedElsewhere = (handler: (hasLeft: boolean) => void) =>
  onStorageChange(({key, oldValue, newValue}) => {
    if (!ownId || (key && key !== entryOf(ownId).getStorageKey())) return
    if (key && (isOpen(newValue) || !isOpen(oldValue))) return
    // It may be open again there by the time a sleeping tab hears of it: this one must not close it.
    ownId = null
    handler(hasLeft(newValue))
  })
