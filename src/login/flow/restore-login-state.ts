import {getPersistedLoginState} from '@/backend/session/stored-logins'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {createStorageEntry} from '@/core/device/storage-entry'
import {logger} from '@/core/logger'
import {
  updateOrganization,
  updateOtpAuthTokenInformation,
  updatePhoneNumberSnippet,
  updateRole,
  updateSession,
  updateUserInfo,
} from '@/state/login-state'
import {getDispatch} from '@/state/store/store-access'

const clearDeprecatedStorageEntry = () =>
  createStorageEntry('DV_SESSION_STORAGE_V2').remove().catch(ignoreError)

/** Puts a stored login into the store: the current one, or that of a phone number or e-mail address. */
export const restoreLoginState = async (phoneNumberOrEmail?: string) => {
  logger.info('Restore login state')
  await clearDeprecatedStorageEntry()
  const stored = await getPersistedLoginState(phoneNumberOrEmail)
  if (!stored) throw new Error('No previous session data found.')

  const dispatch = assertNonNull(getDispatch())
  const {otpToken, session, organization, roleType, userInfo, phoneNumberSnippet} = stored

  if (otpToken) dispatch(updateOtpAuthTokenInformation(otpToken))
  if (session) dispatch(updateSession(session))
  else logger.info('Session not stored.')
  if (organization) dispatch(updateOrganization(organization))
  else logger.info('Could not find a previously selected organization.')
  if (roleType) dispatch(updateRole(roleType))
  else logger.info('Could not find a previously selected role.')
  if (userInfo) dispatch(updateUserInfo(userInfo))
  else logger.info('Could not find a previously stored user info')
  if (phoneNumberSnippet) dispatch(updatePhoneNumberSnippet(phoneNumberSnippet))

  if (!otpToken) throw new Error('OtpToken not stored')
}
