/*
 * Gathers what the main settings page shows and does. Values come from the store, navigation
 * handlers lead to the other settings screens, and two action modals are opened from here.
 * Creating a PIN is the longest path: modal, reset of the passcode, a stored flag and a logout
 * that carries the phone number to the next login.
 */
import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {messagingService} from '@/backend/push'
import {resetPasscode} from '@/backend/session/authentication'
import {setAppLocalSetting} from '@/backend/session/local-settings'
import {leave, logout} from '@/backend/session/logout'
import {useShowActionModal} from '@/components/action-modal/useShowActionModal'
import {useAttempt} from '@/components/overlays/useAttempt'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {isNative} from '@/core/device/platform'
import {PARAMETER_OUTSIDE_ONBOARDING_FLOW} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_MORE_CREATE_PIN_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import * as routes from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {
  selectOtpAuthTokenObject,
  selectPhoneNumber,
  selectRole,
  selectUserInfo,
} from '@/state/login-state'
import {selectWorkspaceName} from '@/state/organization'
import type {Dispatch} from '@/state/store/store-access'

/** Whether the way to the page about push messages is needed: on phones that show none. */
const useMissingNotifications = () => {
  // Starts as false, so the row stays hidden until the check has shown that permission is missing.
  const [isMissing, setMissing] = useState(false)
  // Runs on each focus and not just on mount, so a permission changed in the phone's settings is
  // noticed when the page is next focused. The empty dependency list keeps the callback the same
  // between renders; a new one each time would repeat the check on every render.
  useFocusEffect(
    useCallback(() => {
      if (!isNative) return
      messagingService
        .isAuthorized()
        .then(isAuthorized => setMissing(!isAuthorized))
        .catch(ignoreError)
    }, []),
  )
  return isMissing
}

export const useMore = ({navigation}: Pick<ScreenProps, 'navigation'>) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const attempt = useAttempt()
  const phoneNumber = useSelector(selectPhoneNumber)
  const showCreatePin = useShowActionModal('CreatePin')
  const showAbout = useShowActionModal('About')

  // Tells the two login screens that they were opened from the settings and not as a step of
  // signing up.
  const outsideLogin = {[PARAMETER_OUTSIDE_ONBOARDING_FLOW]: true}

  const onCreatePin = async () => {
    // Any other status, such as a modal closed without an answer, ends it here with nothing reset.
    if ((await showCreatePin()).status !== 'responded') return
    await attempt(SYSTEM_MESSAGE_MORE_CREATE_PIN_ERROR, async () => {
      // Must succeed before the rest: if it throws, the person stays signed in and the error
      // appears under the PIN key.
      await resetPasscode()
      // The login's PIN steps read it, once the new code has been typed.
      setAppLocalSetting('pin-creation-in-progress', true).catch(ignoreError)
      // The phone number was read from the store during render, before the logout, and lets the
      // login start again with it.
      logout({dispatch, navigation, hardLogout: true, reloginWithPhoneNumber: phoneNumber})
    })
  }

  // Several hooks are called inside this object. They run on each render in the order written, so
  // none may be moved behind a condition or an early return.
  return {
    isIndividual: useSelector(selectRole) === 'ORGANIZATION_INDIVIDUAL',
    workspaceName: useSelector(selectWorkspaceName),
    user: useSelector(selectUserInfo),
    showsNotifications: useMissingNotifications(),
    showsCreatePin: useSelector(selectOtpAuthTokenObject)?.passCodeOptional ?? false,
    onBack: () => safelyGoBack(navigation),
    onNotifications: () => navigation.navigate(routes.NOTIFICATIONS),
    onName: () => navigation.navigate(routes.LOGIN_SET_NAME, outsideLogin),
    onEmail: () => navigation.navigate(routes.LOGIN_SET_EMAIL, outsideLogin),
    onCreatePin,
    onSupport: () => navigation.navigate(routes.SUPPORT),
    // The address is itself a translation, so it can differ by language.
    onTerms: () => openInBrowser(translate('GENERIC_EULA_URL')).catch(ignoreError),
    onDeleteAccount: () => navigation.navigate(routes.DELETE_ACCOUNT),
    onLogout: () => leave({dispatch, navigation}),
    // The wrapper keeps the press event from being passed on to the modal as an argument.
    onAbout: () => showAbout(),
  }
}
