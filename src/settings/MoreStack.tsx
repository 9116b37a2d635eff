import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'

import {lazyScreen} from '@/components/loading/lazy-screen'
import * as routes from '@/navigation/route-names'
import {stackSettings} from '@/navigation/stack-settings'
import {More} from './More'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

const Notifications = lazyScreen(async () => (await import('./Notifications')).Notifications)
const SupportPage = lazyScreen(async () => (await import('./SupportPage')).SupportPage)
const DeleteAccount = lazyScreen(async () => (await import('./DeleteAccount')).DeleteAccount)
const SetName = lazyScreen(async () => (await import('@/login/account/SetName')).SetName)
const SetEmail = lazyScreen(async () => (await import('@/login/account/SetEmail')).SetEmail)

/** The settings of whoever is signed in: a tab for patients, a screen of its own for professionals. */
export const MoreStack = () => (
  <Navigator {...stackSettings}>
    <Screen name={routes.MORE} component={More} />
    <Screen name={routes.NOTIFICATIONS} component={Notifications} />
    <Screen name={routes.SUPPORT} component={SupportPage} />
    <Screen name={routes.DELETE_ACCOUNT} component={DeleteAccount} />
    <Screen name={routes.LOGIN_SET_NAME} component={SetName} />
    <Screen name={routes.LOGIN_SET_EMAIL} component={SetEmail} />
  </Navigator>
)
