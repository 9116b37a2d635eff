/*
 * Maps the settings routes to their screens and wraps them in one navigation stack. The main page
 * is imported directly, so it is there as soon as the stack is; the others are loaded through
 * dynamic imports when lazyScreen asks for them.
 */
import {lazyScreen} from '@/components/loading/lazy-screen'
import * as routes from '@/navigation/route-names'
import {Stack} from '@/navigation/Stack'
import type {MoreScreens} from '@/navigation/screens'
import type {Routes} from '@/navigation/types'
import {More} from './More'

/**
 * An import() resolves to the whole module, so each loader picks out the named export. The name
 * and email screens are borrowed from the login, and useMore passes them a parameter that says so.
 */
const screens: Routes<MoreScreens> = {
  [routes.MORE]: More,
  [routes.NOTIFICATIONS]: lazyScreen(async () => (await import('./Notifications')).Notifications),
  [routes.SUPPORT]: lazyScreen(async () => (await import('./SupportPage')).SupportPage),
  [routes.DELETE_ACCOUNT]: lazyScreen(async () => (await import('./DeleteAccount')).DeleteAccount),
  [routes.LOGIN_SET_NAME]: lazyScreen(
    async () => (await import('@/login/account/SetName')).SetName,
  ),
  [routes.LOGIN_SET_EMAIL]: lazyScreen(
    async () => (await import('@/login/account/SetEmail')).SetEmail,
  ),
}

/** The settings of whoever is signed in: a tab for patients, a screen of its own for professionals. */
export const MoreStack = () => <Stack screens={screens} />
