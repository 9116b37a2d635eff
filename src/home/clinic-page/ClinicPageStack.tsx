import type {ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import * as routes from '@/navigation/route-names'
import {stackSettings} from '@/navigation/stack-settings'
import {AddBannerImage, AddProfileImage} from './add-images'
import {Edit} from './Edit'
import {PreviewScreen} from './PreviewScreen'
import {ShareScreen} from './ShareScreen'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

/** The clinic's public page: changed, seen as patients see it, and shared. */
export const ClinicPageStack = () => (
  <Navigator {...stackSettings}>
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
