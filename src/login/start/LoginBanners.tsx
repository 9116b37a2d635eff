import {StyleSheet, View} from 'react-native'
import {type Banner, Banners, errorBanner} from '@/components/overlays/Banners'
import {useSafeAreaTop} from '@/components/safe-area'
import * as keys from '@/core/settings/system-message-keys'

const banners: Banner[] = [
  {
    messageKey: keys.SYSTEM_MESSAGE_LOGIN_PASSCODE_RESET_INFO,
    text: 'LOGIN_ENTER_PASSCODE_RESET_PASSCODE_INFO_MESSAGE',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_SERVICE_UNAVAILABLE,
    text: 'SERVICE_UNAVAILABLE_MESSAGE',
    look: 'info',
    // Until somebody presses "Log In".
    stays: true,
  },
  errorBanner(
    keys.SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR,
    'SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR',
  ),
  errorBanner(
    keys.SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ORGANIZATION_ERROR,
    'LOGIN_ENTER_PASSCODE_NO_ORGANIZATION_ERROR',
  ),
  errorBanner(
    keys.SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ACTIVE_ORGANIZATION_ERROR,
    'LOGIN_ENTER_PASSCODE_NO_ACTIVE_ORGANIZATION_ERROR',
  ),
]

/** Why somebody is back at the start screen. They stand over its sky, where there is nothing to press. */
export const LoginBanners = () => (
  <View style={[styles.place, {top: useSafeAreaTop()}]}>
    <Banners items={banners} />
  </View>
)

const styles = StyleSheet.create({
  place: {position: 'absolute', left: 0, right: 0},
})
