import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'

import {defaultNavigationOptions} from '@/navigation/linking'
import {returnToOpenScreens} from '@/navigation/return-to-open-screens'
import * as routes from '@/navigation/route-names'
import {screenLayout} from '@/navigation/screen-layout'
import {AddBannerImage, AddProfileImage} from './add-images'
import {Edit} from './Edit'
import {PreviewScreen} from './PreviewScreen'
import {ShareScreen} from './ShareScreen'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

/** The clinic's public page: changed, seen as patients see it, and shared. */
export const ClinicPageStack = () => (
  <Navigator
    screenLayout={screenLayout}
    screenOptions={{...defaultNavigationOptions, headerShown: false}}
    UNSTABLE_router={returnToOpenScreens}
  >
    <Screen name={routes.REPRESENTATIVES_CLINIC_PAGE_EDIT} component={Edit} />
    <Screen
      name={routes.REPRESENTATIVES_CLINIC_PAGE_ADD_PROFILE_IMAGE}
      component={AddProfileImage}
    />
    <Screen name={routes.REPRESENTATIVES_CLINIC_PAGE_ADD_BANNER_IMAGE} component={AddBannerImage} />
    <Screen name={routes.REPRESENTATIVES_CLINIC_PAGE_PREVIEW} component={PreviewScreen} />
    <Screen name={routes.REPRESENTATIVES_CLINIC_PAGE_SHARE} component={ShareScreen} />
  </Navigator>
)
