import {StyleSheet, View} from 'react-native'
import {useSelector} from 'react-redux'

import {Button} from '@/components/controls/Button'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import {SYSTEM_MESSAGE_MORE_DELETE_ACCOUNT_ERROR} from '@/core/settings/system-message-keys'
import {DravonelBlack, LightGrey2} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText, LabelText} from '@/core/theme/text'
import {type TextKey, useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {selectRole} from '@/state/login-state'
import {useDeleteAccount} from './useDeleteAccount'

const stepsByRole: Record<string, TextKey[]> = {
  ORGANIZATION_INDIVIDUAL: [
    'DELETE_ACCOUNT_STEP_ONE_INDIVIDUAL',
    'DELETE_ACCOUNT_STEP_TWO_INDIVIDUAL',
  ],
  ORGANIZATION_REPRESENTATIVE: ['DELETE_ACCOUNT_STEP_ONE'],
}

export function DeleteAccount({navigation}: ScreenProps) {
  const translate = useTranslate()
  const {isLoading, onDeleteAccount, onBack} = useDeleteAccount({navigation})
  const steps = stepsByRole[useSelector(selectRole) ?? ''] ?? []

  return (
    <FormView>
      <FormView.Header title={translate('DELETE_ACCOUNT_HEADER')} onBack={onBack} />
      <LoadingModal loading={isLoading} />
      <Banners
        items={[
          errorBanner(SYSTEM_MESSAGE_MORE_DELETE_ACCOUNT_ERROR, 'DELETE_ACCOUNT_ERROR_MESSAGE'),
        ]}
      />
      <FormView.ScrollContent>
        <View style={styles.steps}>
          {steps
            .map(step => translate(step))
            // A language may leave one out.
            .filter(Boolean)
            .map((text, index) => (
              <View key={text} style={styles.step}>
                <View style={styles.circle}>
                  <SensitiveText style={styles.number} maxFontSizeMultiplier={1}>
                    {index + 1}
                  </SensitiveText>
                </View>
                <SensitiveText style={styles.text}>{text}</SensitiveText>
              </View>
            ))}
        </View>
        <View style={styles.button}>
          <Button
            text={translate('DELETE_ACCOUNT_BUTTON')}
            buttonStyle="secondary-white"
            size="large"
            wideButton
            onPress={onDeleteAccount}
          />
        </View>
      </FormView.ScrollContent>
    </FormView>
  )
}

const styles = StyleSheet.create({
  steps: {gap: 24, marginTop: isWeb && !isMobileWeb ? 72 : 32, marginHorizontal: SideMargin},
  step: {flexDirection: 'row', gap: 16},
  circle: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: LightGrey2,
  },
  number: {...LabelText, color: DravonelBlack},
  text: {flex: 1, paddingTop: 4, ...BodyText, color: DravonelBlack},
  button: {marginTop: 32, marginHorizontal: SideMargin},
})
