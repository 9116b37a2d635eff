import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'

import {lazyScreen} from '@/components/loading/lazy-screen'
import {defaultNavigationOptions} from '@/navigation/linking'
import {returnToOpenScreens} from '@/navigation/return-to-open-screens'
import * as routes from '@/navigation/route-names'
import {screenLayout} from '@/navigation/screen-layout'
import {More} from './More'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

const Notifications = lazyScreen(async () => (await import('./Notifications')).Notifications)
const SupportPage = lazyScreen(async () => (await import('./SupportPage')).SupportPage)
const DeleteAccount = lazyScreen(async () => (await import('./DeleteAccount')).DeleteAccount)
const SetName = lazyScreen(async () => (await import('@/login/account/SetName')).SetName)
const SetEmail = lazyScreen(async () => (await import('@/login/account/SetEmail')).SetEmail)

/** The settings of whoever is signed in: a tab for patients, a screen of its own for professionals. */
export const MoreStack = () => (
  <Navigator
    screenLayout={screenLayout}
    screenOptions={{...defaultNavigationOptions, headerShown: false}}
    UNSTABLE_router={returnToOpenScreens}
  >
    <Screen name={routes.MORE} component={More} />
    <Screen name={routes.NOTIFICATIONS} component={Notifications} />
    <Screen name={routes.SUPPORT} component={SupportPage} />
    <Screen name={routes.DELETE_ACCOUNT} component={DeleteAccount} />
    <Screen name={routes.LOGIN_SET_NAME} component={SetName} />
    <Screen name={routes.LOGIN_SET_EMAIL} component={SetEmail} />
  </Navigator>
)
