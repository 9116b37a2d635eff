import {StyleSheet, View} from 'react-native'
import {useSelector} from 'react-redux'

import {type Banner, Banners, errorBanner} from '@/components/overlays/Banners'
import {useSafeAreaTop} from '@/components/safe-area'
import * as keys from '@/core/settings/system-message-keys'
import {DarkBlue} from '@/core/theme/colors'
import {selectSystemMessage} from '@/state/system-message'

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
export const LoginBanners = () => {
  const {data} = useSelector(selectSystemMessage)
  const isAnyRaised = banners.some(({messageKey}) => data[messageKey])
  return (
    <>
      {isAnyRaised && <View style={styles.logoCover} />}
      <View style={[styles.place, {top: useSafeAreaTop()}]}>
        <Banners items={banners} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  /** Or a banner would cut through the logo, which is also in the film. */
  logoCover: {position: 'absolute', top: 0, width: 200, height: '13%', backgroundColor: DarkBlue},
  place: {position: 'absolute', left: 0, right: 0},
})
