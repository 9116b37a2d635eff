/*
 * Draws the start screen with its login button, legal links, film and banners, or one of two
 * substitutes: the update reminder, or an empty ground while a login resumes. useLoginStart
 * decides which applies and supplies the handlers.
 */
import {useIsFocused} from '@react-navigation/native'
import {StatusBar, View} from 'react-native'

import logo from '@/_assets/images/logo-light.svg'
import people from '@/_assets/images/start-people.svg'
import {Button} from '@/components/controls/Button'
import {lazyPart} from '@/components/loading/lazy-part'
import {Picture} from '@/components/pictures/Picture'
import {SideBubbles} from '@/components/pictures/SideBubbles'
import {SensitiveText} from '@/components/SensitiveText'
import {useTranslate} from '@/core/translate'
import {useStyles} from './LoginStartStyle'
import type {StartProps} from './useGuestCalls'
import {useLoginStart} from './useLoginStart'

/**
 * The import sits inside a function, so the module is not requested until lazyPart calls it. The
 * same holds for the two below.
 */
const UpdateReminder = lazyPart(async () => (await import('./UpdateReminder')).UpdateReminder)
const LoginFilm = lazyPart(async () => (await import('./LoginFilm')).LoginFilm)
const LoginBanners = lazyPart(async () => (await import('./LoginBanners')).LoginBanners)

/** The first screen, and the one that every logout returns to. */
export function LoginStart(props: StartProps) {
  const {isResuming, isUpdateDue, isShown, ...start} = useLoginStart(props)
  const translate = useTranslate()
  const styles = useStyles()
  const isFocused = useIsFocused()

  // Tested first, so a due update wins even while a login is resuming. Both early returns stand
  // below the hooks, which React needs to run in the same order on each render.
  if (isUpdateDue) return <UpdateReminder onClose={start.onCloseReminder} />
  // Uses the same screen style as the full page, so the ground stays the same and no button
  // appears that could be pressed in the meantime.
  if (isResuming) return <View style={styles.screen} />
  // Later siblings are drawn over earlier ones: the film covers the picture but stays under the
  // bubbles and the button, and the banners come last.
  return (
    <View style={styles.screen} dataSet={{ground: 'dark'}}>
      {/* The steps that lie above are white. */}
      {isFocused && <StatusBar translucent barStyle="light-content" />}
      <Picture source={logo} style={styles.logo} />
      <View style={styles.sky} />
      <Picture source={people} style={styles.people} />
      {isShown && <LoginFilm />}
      <SideBubbles />
      <View style={styles.actions}>
        <Button
          text={translate('GENERIC_LOGIN_SIGNUP')}
          buttonStyle="primary-color"
          size="large"
          wideButton
          onPress={start.onLogin}
        />
      </View>
      <SensitiveText style={styles.consent}>
        {translate('LOGIN_USER_CONSENT_TEXT_POLICY_1')}
        <SensitiveText style={styles.link} role="link" onPress={start.onOpenTerms}>
          {translate('GENERIC_EULA')}
        </SensitiveText>{' '}
        {translate('LOGIN_USER_CONSENT_TEXT_POLICY_2')}{' '}
        <SensitiveText style={styles.link} role="link" onPress={start.onOpenPrivacy}>
          {translate('LOGIN_LINK_PRIVACYPOLICY')}
        </SensitiveText>
        {translate('LOGIN_USER_CONSENT_TEXT_POLICY_3')}
      </SensitiveText>
      {isShown && <LoginBanners />}
    </View>
  )
}
