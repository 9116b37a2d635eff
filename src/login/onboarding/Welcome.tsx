import {useEffect} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import onboardingWelcome from '@/_assets/images/onboarding-welcome.svg'
import {setOnboardingState} from '@/backend/session/users'
import {FormView} from '@/components/form-view'
import {Picture} from '@/components/pictures/Picture'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {useTranslate} from '@/core/translate'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {
  REPRESENTATIVES_ONBOARDING_FILL_DETAILS,
  REPRESENTATIVES_ONBOARDING_WELCOME,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {sessionHolder} from '@/state/store/session-holder'
import {WizardScreen} from './WizardScreen'

/** The height that the texts and the button take. */
const others = 420

/** Greets new professionals before they tell about themselves. */
export function Welcome({navigation}: ScreenProps) {
  const translate = useTranslate()
  const {height} = useWindowDimensions()
  // The phone's and the browser's back button end the login here, as on its other steps.
  useLoginNavigate(REPRESENTATIVES_ONBOARDING_WELCOME, navigation)

  useEffect(() => {
    const userId = assertNonNull(sessionHolder.getRoleIndependentUserId())
    setOnboardingState({uuid: userId, onboardingState: 'onboarding_started'}).catch(ignoreError)
  }, [])

  return (
    <WizardScreen onNext={() => navigation.navigate(REPRESENTATIVES_ONBOARDING_FILL_DETAILS)}>
      <FormView.Title>{translate('REPRESENTATIVES_ONBOARDING_WELCOME_TITLE')}</FormView.Title>
      <FormView.Description>
        {translate('REPRESENTATIVES_ONBOARDING_WELCOME_BODY')}
      </FormView.Description>
      <View style={styles.picture}>
        <Picture
          source={onboardingWelcome}
          // In a low window it leaves room for the button.
          style={{height: Math.max(140, Math.min(346, height - others)), aspectRatio: 261 / 346}}
        />
      </View>
    </WizardScreen>
  )
}

const styles = StyleSheet.create({picture: {alignItems: 'center', marginTop: 24}})
