import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {useSelector} from 'react-redux'

import {lazyScreen} from '@/components/loading/lazy-screen'
import {loginRoutes} from '@/login/flow/login-routes'
import * as routes from '@/navigation/route-names'
import {stackSettings} from '@/navigation/stack-settings'
import type {Routes} from '@/navigation/types'
import {selectLoginStateComplete, selectRole} from '@/state/login-state'
import {FallbackLinkingRedirecter} from './FallbackLinkingRedirecter'
import {fetchHome} from './fetch-home'
import {individualRoutes} from './individual/routes'
import {Logout} from './Logout'
import {representativeRoutes} from './representative/routes'

const publicRoutes: Routes = {
  [routes.MEETING_CALL]: lazyScreen(async () => (await import('@/meetings/CallView')).CallView),
  [routes.PATIENT_TRIAGE]: lazyScreen(async () => (await import('./Triage')).Triage),
}

/** For everybody who is signed in, in whatever role. */
const commonRoutes: Routes = {
  [routes.LIBRARY_ARTICLE_DETAIL]: lazyScreen(
    async () => (await import('@/library/ArticleDetail')).ArticleDetail,
  ),
  [routes.MESSAGE_TEMPLATE_DETAIL]: lazyScreen(
    async () => (await import('@/care/PreviewScreenDetail')).PreviewScreenDetail,
  ),
}

const routesByRole: Record<string, Routes> = {
  ORGANIZATION_INDIVIDUAL: individualRoutes,
  ORGANIZATION_REPRESENTATIVE: representativeRoutes,
}

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

const register = (table: Routes = {}) =>
  Object.entries(table).map(([name, component]) => (
    <Screen key={name} name={name} component={component} />
  ))

/** Every screen. Those of a role exist only while somebody is signed in with it in a workspace. */
export function RootNavigator() {
  const isComplete = useSelector(selectLoginStateComplete)
  const role = useSelector(selectRole)

  return (
    <Navigator
      screenListeners={({route}) =>
        route.name === routes.LOGIN_ENTER_PASSCODE ? {focus: fetchHome} : {}
      }
      {...stackSettings}
    >
      {register(loginRoutes)}
      {register(publicRoutes)}
      {isComplete && register(routesByRole[role ?? ''])}
      {isComplete && register(commonRoutes)}
      <Screen name={routes.LOGOUT} component={Logout} />
      <Screen name={routes.FALLBACK_LINKING_REDIRECTER} component={FallbackLinkingRedirecter} />
    </Navigator>
  )
}
