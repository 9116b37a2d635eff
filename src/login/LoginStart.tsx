import {StatusBar, View} from 'react-native'

import logo from '@/_assets/images/logo-light.svg'
import people from '@/_assets/images/start-people.svg'
import {Button} from '@/components/Button'
import {Picture} from '@/components/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {SideBubbles} from '@/components/SideBubbles'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {useStyles} from './LoginStartStyle'
import {useLoginStart} from './useLoginStart'

/** The first screen, and the one that every logout returns to. */
export function LoginStart({navigation, route}: ScreenProps<{phone?: string}>) {
  const {isResuming, onLogin, onOpenTerms, onOpenPrivacy} = useLoginStart({navigation, route})
  const translate = useTranslate()
  const styles = useStyles()

  if (isResuming) return <View style={styles.screen} />
  return (
    <View style={styles.screen}>
      <StatusBar translucent barStyle="light-content" />
      <SideBubbles dark />
      <Picture source={logo} style={styles.logo} />
      <Picture source={people} style={styles.people} />
      <View style={styles.actions}>
        <Button
          text={translate('GENERIC_LOGIN_SIGNUP')}
          buttonStyle="primary-color"
          size="large"
          wideButton
          onPress={onLogin}
        />
      </View>
      <SensitiveText style={styles.consent}>
        {translate('LOGIN_USER_CONSENT_TEXT_POLICY_1')}
        <SensitiveText style={styles.link} role="link" onPress={onOpenTerms}>
          {translate('GENERIC_EULA')}
        </SensitiveText>{' '}
        {translate('LOGIN_USER_CONSENT_TEXT_POLICY_2')}{' '}
        <SensitiveText style={styles.link} role="link" onPress={onOpenPrivacy}>
          {translate('LOGIN_LINK_PRIVACYPOLICY')}
        </SensitiveText>
        {translate('LOGIN_USER_CONSENT_TEXT_POLICY_3')}
      </SensitiveText>
    </View>
  )
}
