/*
 * Lays out a page of the onboarding: header, banners, scrolling content and the button that leads
 * on. The button is built once and then placed by platform, so its handler and its enabled state
 * are the same in both places.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {FormView} from '@/components/form-view'
import {type Banner, Banners} from '@/components/overlays/Banners'
import {SafeAreaFoot} from '@/components/safe-area'
import {isWeb} from '@/core/device/platform'
import {LightGrey2} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'

interface Props {
  onBack?: () => void
  onNext: () => void
  isNextEnabled?: boolean
  banners?: Banner[]
  children: ReactNode
}

/** "Next" ends the content in browsers. On phones it stays within the thumb's reach. */
export function WizardScreen({
  onBack,
  onNext,
  isNextEnabled = true,
  banners = [],
  children,
}: Props) {
  const translate = useTranslate()
  const next = (
    <View style={styles.next}>
      <Button
        text={translate('GENERIC_NEXT')}
        buttonStyle="primary-color"
        size="large"
        disabled={!isNextEnabled}
        onPress={onNext}
      />
    </View>
  )
  // With 'handled', a tap on a control in the content works while the keyboard is open, instead of
  // only closing the keyboard.
  return (
    <FormView>
      <FormView.Header
        title={translate('REPRESENTATIVES_ONBOARDING_WELCOME_HEADER')}
        onBack={onBack}
      />
      <Banners items={banners} />
      <FormView.ScrollContent keyboardShouldPersistTaps="handled">
        {children}
        {isWeb && next}
      </FormView.ScrollContent>
      {!isWeb && next}
      {!isWeb && <SafeAreaFoot room={10} />}
    </FormView>
  )
}

/**
 * The side room is a margin in browsers, which insets the line above the button as well. On phones
 * it is padding, so the line spans the full width.
 */
const styles = StyleSheet.create({
  next: {
    alignItems: 'flex-end',
    marginTop: 24,
    marginHorizontal: isWeb ? SideMargin : 0,
    paddingVertical: 16,
    paddingHorizontal: isWeb ? 0 : SideMargin,
    borderTopWidth: 1,
    borderTopColor: LightGrey2,
  },
})
