import type {Role} from '@/api-clients/authentication/UserApi'
import {findStoredLogin} from '@/backend/session/stored-logins'
import {ignoreError} from '@/core/async/do-nothing'
import {selectPhoneNumber, selectRole} from '@/state/login-state'
import {currentState} from '@/state/store/store-access'

const homes: Partial<Record<Role, () => Promise<unknown>[]>> = {
  ORGANIZATION_INDIVIDUAL: () => [
    import('./individual/SideMenuDrawer'),
    import('@/messaging/IndividualChat'),
  ],
  ORGANIZATION_REPRESENTATIVE: () => [
    import('./representative/SideMenuDrawer'),
    import('@/home/HomeTab'),
    import('@/contacts/contacts-view'),
  ],
}

/**
 * Fetches the code of the first screens while the PIN is typed, or the server still resumes the last login: they would
 * come one after another. On a device that doesn't know the person's role yet, these are the screens of both.
 */
export const fetchHome = async () => {
  try {
    const state = currentState()
    const role =
      selectRole(state) ?? (await findStoredLogin(selectPhoneNumber(state) ?? ''))?.latestRole
    const wanted = role ? [homes[role]] : Object.values(homes)
    await Promise.all(wanted.flatMap(fetchScreens => fetchScreens?.() ?? []))
  } catch (error) {
    ignoreError(error)
  }
}
