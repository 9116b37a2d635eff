import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {leave} from '@/backend/session/logout'
import {getPersistedLoginState, type PersistedLoginState} from '@/backend/session/stored-logins'
import {alertService} from '@/components/overlays/alert-service'
import {DravonelWhite} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {replacing, safelyGoBack} from '@/navigation/navigation'
import {LOGIN} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'

/** The address "/logout". Anybody can send a link to it, so it asks first. */
export function Logout({navigation}: ScreenProps) {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()

  const ask = (login?: PersistedLoginState | null) => {
    const stay = {
      text: translate('GENERIC_CANCEL'),
      style: 'cancel' as const,
      onPress: () => safelyGoBack(navigation),
    }
    const logOut = {
      text: translate('LOG_OUT'),
      // The address opens before the login is brought back, so the store can't tell whether it has a PIN.
      onPress: () =>
        leave({
          dispatch,
          navigation: replacing(navigation),
          hardLogout: login?.otpToken?.passCodeOptional,
        }),
    }
    const message = login?.userInfo?.firstNameAndLastName
    alertService({title: translate('LOG_OUT'), message, buttons: [stay, logOut]}, dispatch)
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the address is opened
  useEffect(() => {
    getPersistedLoginState().then(ask, () => navigation.replace(LOGIN))
  }, [])

  return <View style={styles.screen} />
}

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: DravonelWhite}})
