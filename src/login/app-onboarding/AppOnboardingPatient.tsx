/*
 * Tells patients in three lines of text why they can't go on here, and offers a link for writing
 * to support. It is a dead end in the sign-up: apart from that link, the back button is the way
 * out. The texts come from the translations, and an a tag inside them becomes the link.
 */
import {StyleSheet, View} from 'react-native'

import invitation from '@/_assets/images/invitation.svg'
import {supportAddress} from '@/backend/support/support-email'
import {FormattedText} from '@/components/FormattedText'
import {FormView} from '@/components/form-view'
import {TitleStyle} from '@/components/form-view/Title'
import {useHideSplashScreen} from '@/components/loading/useHideSplashScreen'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {Cerulean, GraphiteGrey} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'

/**
 * The literal types from as const let translate check these keys; the order here is the order on
 * screen. Each key also serves as the React key, so it must not occur twice.
 */
const lines = [
  'APP_ONBOARDING_PATIENT_LINE_1',
  'APP_ONBOARDING_PATIENT_LINE_2',
  'APP_ONBOARDING_PATIENT_LINE_3',
] as const

/** Patients can't sign up by themselves. */
export function AppOnboardingPatient({navigation}: ScreenProps) {
  const translate = useTranslate()
  useHideSplashScreen()
  // A failure to open the address is swallowed, so the press then has no visible effect and causes
  // no unhandled rejection.
  const writeToSupport = () => openInBrowser(supportAddress(translate)).catch(ignoreError)

  return (
    <FormView>
      <FormView.Header onBack={() => safelyGoBack(navigation)} showBottomBorder={false} />
      <FormView.ScrollContent>
        <Picture source={invitation} style={styles.picture} />
        <SensitiveText role="heading" style={[TitleStyle.title, styles.title]}>
          {translate('APP_ONBOARDING_PATIENT_TITLE')}
        </SensitiveText>
        <View style={styles.lines}>
          {lines.map(line => (
            <FormattedText
              key={line}
              text={translate(line).trim()}
              formatMap={{a: {style: styles.link, onPress: writeToSupport}}}
              style={styles.line}
            />
          ))}
        </View>
      </FormView.ScrollContent>
    </FormView>
  )
}

/**
 * In a style list or a spread the later value wins: the title's margin and alignment go over
 * TitleStyle, and the grey goes over any colour in BodyText.
 */
const styles = StyleSheet.create({
  picture: {alignSelf: 'center', width: 280, height: 250, marginTop: 16},
  title: {marginTop: 24, textAlign: 'center'},
  lines: {gap: 16, marginTop: 16, marginHorizontal: SideMargin},
  line: {...BodyText, color: GraphiteGrey, textAlign: 'center'},
  link: {color: Cerulean, textDecorationLine: 'underline'},
})
