import {lazyScreen} from '@/components/loading/lazy-screen'
import * as routes from '@/navigation/route-names'

/** The steps that follow the start screen. */
export const laterSteps = {
  [routes.LOGIN_ENTER_PHONE_NUMBER]: lazyScreen(
    async () => (await import('@/login/address/EnterPhoneNumber')).EnterPhoneNumber,
  ),
  [routes.LOGIN_ENTER_ONE_TIME_PASSWORD]: lazyScreen(
    async () => (await import('@/login/address/EnterOneTimePassword')).EnterOneTimePassword,
  ),
  [routes.LOGIN_CREATE_PASSCODE]: lazyScreen(
    async () => (await import('@/login/passcode/CreatePasscode')).CreatePasscode,
  ),
  [routes.LOGIN_REPEAT_PASSCODE]: lazyScreen(
    async () => (await import('@/login/passcode/RepeatPasscode')).RepeatPasscode,
  ),
  [routes.LOGIN_SET_NAME]: lazyScreen(
    async () => (await import('@/login/account/SetName')).SetName,
  ),
  [routes.LOGIN_SET_EMAIL]: lazyScreen(
    async () => (await import('@/login/account/SetEmail')).SetEmail,
  ),
  [routes.LOGIN_SELECT_ROLE]: lazyScreen(
    async () => (await import('@/login/account/SelectRole')).SelectRole,
  ),
  [routes.LOGIN_ENTER_WORKSPACE_CODE]: lazyScreen(
    async () => (await import('@/login/account/EnterWorkspaceCode')).EnterWorkspaceCode,
  ),
  [routes.LOGIN_ENTER_PASSCODE]: lazyScreen(
    async () => (await import('@/login/passcode/EnterPasscode')).EnterPasscode,
  ),
  [routes.REPRESENTATIVES_SET_WORKSPACE_NAME]: lazyScreen(
    async () => (await import('@/login/account/SetWorkspaceName')).SetWorkspaceName,
  ),
  [routes.APP_ONBOARDING_SELECT_ROLE]: lazyScreen(
    async () =>
      (await import('@/login/app-onboarding/AppOnboardingSelectRole')).AppOnboardingSelectRole,
  ),
  [routes.APP_ONBOARDING_ROLE_PATIENT]: lazyScreen(
    async () => (await import('@/login/app-onboarding/AppOnboardingPatient')).AppOnboardingPatient,
  ),
}

/** They are small. Once they are here, none keeps anybody waiting. */
export const fetchLaterSteps = () =>
  Promise.all(Object.values(laterSteps).map(step => step.fetchCode()))
