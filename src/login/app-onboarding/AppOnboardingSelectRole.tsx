/*
 * Lets somebody who signs up choose between patient and professional. Both rows call handlers from
 * useAppOnboarding: the patient row leads on to an explaining screen, while the professional row
 * runs the whole sign-up from here, including the captcha. The loading modal and the error banner
 * therefore belong to the professional's way.
 */
import {StyleSheet, View} from 'react-native'

import patient from '@/_assets/images/role-patient.svg'
import professional from '@/_assets/images/role-professional.svg'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {Recaptcha} from '@/components/recaptcha/Recaptcha'
import {recaptchaSiteKey} from '@/core/settings/environment'
import {SYSTEM_MESSAGE_ONBOARDING_SIGNUP_GENERIC_ERROR} from '@/core/settings/system-message-keys'
import {SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {RoleRow} from '@/login/account/RoleRow'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {useAppOnboarding} from './useAppOnboarding'

/** Where a sign-up begins: only professionals may go on by themselves. */
export function AppOnboardingSelectRole({navigation}: ScreenProps) {
  // The ref links two sides: Recaptcha receives it as showRef, and the hook calls the function in
  // it when a professional signs up. Without the Recaptcha element below, the hook would find
  // nothing to call.
  const {isLoading, showCaptchaRef, onPatient, onProfessional} = useAppOnboarding(navigation)
  const translate = useTranslate()

  // The banner has to use the same message key that the hook passes to attempt, or a failed
  // sign-up would show nothing here.
  return (
    <FormView>
      <LoadingModal loading={isLoading} />
      <FormView.Header
        title={translate('APP_ONBOARDING_HEADER_TITLE')}
        onBack={() => safelyGoBack(navigation)}
      />
      <Banners items={[errorBanner(SYSTEM_MESSAGE_ONBOARDING_SIGNUP_GENERIC_ERROR)]} />
      <FormView.ScrollContent>
        <FormView.Title>{translate('APP_ONBOARDING_TITLE')}</FormView.Title>
        <View style={styles.rows}>
          <RoleRow
            picture={patient}
            text={translate('APP_ONBOARDING_PATIENT')}
            onPress={onPatient}
          />
          <RoleRow
            picture={professional}
            text={translate('APP_ONBOARDING_HEALTHCARE_PROVIDER')}
            onPress={onProfessional}
          />
        </View>
      </FormView.ScrollContent>
      <Recaptcha siteKey={recaptchaSiteKey()} showRef={showCaptchaRef} />
    </FormView>
  )
}

const styles = StyleSheet.create({
  rows: {gap: 12, marginTop: 32, marginHorizontal: SideMargin},
})
