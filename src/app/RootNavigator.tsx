import {useSelector} from 'react-redux'

import {lazyScreen} from '@/components/loading/lazy-screen'
import {ignoreError} from '@/core/async/do-nothing'
import {loginRoutes} from '@/login/flow/login-routes'
import * as routes from '@/navigation/route-names'
import {Stack} from '@/navigation/Stack'
import type {CommonScreens, PublicScreens} from '@/navigation/screens'
import type {Routes} from '@/navigation/types'
import {selectLoginStateComplete, selectRole} from '@/state/login-state'
import {FallbackLinkingRedirecter} from './FallbackLinkingRedirecter'
import {fetchHome} from './fetch-home'
import {individualRoutes} from './individual/routes'
import {Logout} from './Logout'
import {representativeRoutes} from './representative/routes'

const publicRoutes: Routes<PublicScreens> = {
  [routes.MEETING_CALL]: lazyScreen(async () => {
    // It shows what follows "End". Fetched only after the first screen, it could be gone after an update of the app.
    import('./Overlays').catch(ignoreError)
    return (await import('@/meetings/CallView')).CallView
  }),
  [routes.PATIENT_TRIAGE]: lazyScreen(async () => (await import('./Triage')).Triage),
  [routes.LOGOUT]: Logout,
  [routes.FALLBACK_LINKING_REDIRECTER]: FallbackLinkingRedirecter,
}

/** For everybody who is signed in, in whatever role. */
const commonRoutes: Routes<CommonScreens> = {
  [routes.LIBRARY_ARTICLE_DETAIL]: lazyScreen(
    async () => (await import('@/library/ArticleDetail')).ArticleDetail,
  ),
  [routes.MESSAGE_TEMPLATE_DETAIL]: lazyScreen(
    async () => (await import('@/care/PreviewScreenDetail')).PreviewScreenDetail,
  ),
}

const routesByRole: Record<string, object> = {
  ORGANIZATION_INDIVIDUAL: individualRoutes,
  ORGANIZATION_REPRESENTATIVE: representativeRoutes,
}

/** Every screen. Those of a role exist only while somebody is signed in with it in a workspace. */
export function RootNavigator() {
  const isComplete = useSelector(selectLoginStateComplete)
  const role = useSelector(selectRole)

  return (
    <Stack
      screens={{
        ...loginRoutes,
        ...publicRoutes,
        ...(isComplete && {...routesByRole[role ?? ''], ...commonRoutes}),
      }}
      screenListeners={({route}) =>
        route.name === routes.LOGIN_ENTER_PASSCODE ? {focus: fetchHome} : {}
      }
    />
  )
}
