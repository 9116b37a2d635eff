import {createQueue} from '@/core/async/queue'
import {createStorage} from '@/core/device/storage-entry'
import {crashReportExtraData, logger} from '@/core/logger'
import {
  appLocalSettingsUpdate,
  type LocalSettings,
  localSettingsDefaultValues,
  localSettingsName,
  userLocalSettingsUpdate,
} from '@/state/local-settings'
import {selectOrganizationUuid, selectRoleIndependentUserUuid} from '@/state/login-state'
import {currentState, getDispatch} from '@/state/store/store-access'

type Name = keyof LocalSettings

/** Shared by everybody on the device; every other scope is named by a user's uuid. */
const appScope = ''

const storage = createStorage<Record<string, Partial<LocalSettings>>>(localSettingsName)
const inTurn = createQueue()

const currentUser = () => selectRoleIndependentUserUuid(currentState())

export const getLocalSetting = async <N extends Name>(
  scope: string,
  name: N,
): Promise<LocalSettings[N]> =>
  (await storage.get(scope))?.[name] ?? localSettingsDefaultValues[name]

export const setLocalSetting = <N extends Name>(scope: string, name: N, value: LocalSettings[N]) =>
  inTurn(async () => storage.set(scope, {...(await storage.get(scope)), [name]: value}))

export const getAppLocalSetting = <N extends Name>(name: N) => getLocalSetting(appScope, name)

export const setAppLocalSetting = <N extends Name>(name: N, value: LocalSettings[N]) =>
  setLocalSetting(appScope, name, value)

export const updateUserLocalSetting = async <N extends Name>(name: N, value: LocalSettings[N]) => {
  try {
    const user = currentUser()
    if (typeof user !== 'string') throw new Error('saving local settings outside of a session')
    await setLocalSetting(user, name, value)
    // The settings in the store are those of whoever is signed in now.
    if (currentUser() === user) getDispatch()?.(userLocalSettingsUpdate({[name]: value}))
  } catch (error) {
    logger.warn(`Could not save the user local setting in storage, error: ${error}`)
  }
}

export const updateAppLocalSetting = async <N extends Name>(name: N, value: LocalSettings[N]) => {
  try {
    await setAppLocalSetting(name, value)
    getDispatch()?.(appLocalSettingsUpdate({[name]: value}))
  } catch (error) {
    logger.warn(`Could not save the app local setting in storage, error: ${error}`)
  }
}

export const importAppLocalSettingsToRedux = async () => {
  getDispatch()?.(appLocalSettingsUpdate((await storage.get(appScope)) ?? {}))
}

export const importUserLocalSettingsToRedux = async () => {
  const user = currentUser()
  crashReportExtraData.user(user)
  crashReportExtraData.workspace(selectOrganizationUuid(currentState()))
  // Whatever this user hasn't set must not stay as the user before had it.
  const settings = {...localSettingsDefaultValues, ...(await storage.get(user ?? ''))}
  if (currentUser() === user) getDispatch()?.(userLocalSettingsUpdate(settings))
}
