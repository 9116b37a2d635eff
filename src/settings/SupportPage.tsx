/*
 * Offers a button that starts an email to support, with texts around it that depend on the role in
 * the store. The role picks both what is shown and whose data goes into the email. Individuals see
 * two extra paragraphs and a coloured strip at the bottom; others see just the button.
 */
import {ScrollView, StyleSheet, View} from 'react-native'
import {useSelector} from 'react-redux'

import {
  sendSupportEmailWithIndividualData,
  sendSupportEmailWithRepresentativeData,
} from '@/backend/support/support-email'
import {Button} from '@/components/controls/Button'
import {Header, ThemedBackIcon} from '@/components/Header'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, DravonelWhite, LightRed} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {MORE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectIndividual} from '@/state/individual'
import {selectRole} from '@/state/login-state'
import {selectRepresentative} from '@/state/representative'

/** The way to the support team; patients are also told what it can't help with. */
export function SupportPage({navigation}: ScreenProps) {
  const translate = useTranslate()
  // Compared with this one role, so any other value, including none at all, gets the page and the
  // email for representatives.
  const isIndividual = useSelector(selectRole) === 'ORGANIZATION_INDIVIDUAL'
  // Both records are read whatever the role, because hooks must run in the same order on each
  // render. The choice between them is left to writeEmail.
  const individual = useSelector(selectIndividual)
  const representative = useSelector(selectRepresentative)

  // Sends the record that matches the role, as it was at the last render. The translate function
  // goes along because the email is put together outside this component.
  const writeEmail = () =>
    isIndividual
      ? sendSupportEmailWithIndividualData(translate, individual)
      : sendSupportEmailWithRepresentativeData(translate, representative)

  // The strip for individuals stands outside the ScrollView, so it stays in view at the bottom
  // while the texts above it scroll. It is plain text and reacts to no press.
  return (
    <View style={styles.screen}>
      <Header
        title={translate('GENERIC_SUPPORT_HELP')}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => navigation.navigate(MORE)}
      />
      <ScrollView contentContainerStyle={styles.column}>
        {isIndividual && (
          <>
            <SensitiveText style={styles.text}>
              {translate('SUPPORT_VIEW_CONTACT_ORGANIZATION_TEXT')}
            </SensitiveText>
            <SensitiveText style={styles.text}>
              {translate('SUPPORT_VIEW_CONTACT_US_TEXT')}
            </SensitiveText>
          </>
        )}
        <Button
          text={translate('GENERIC_EMAIL_US')}
          buttonStyle="primary-color"
          size="large"
          wideButton
          onPress={writeEmail}
        />
      </ScrollView>
      {isIndividual && (
        <View style={styles.emergency}>
          <SensitiveText style={styles.emergencyText}>
            {translate('SUPPORT_VIEW_BUTTON_TITLE')}
          </SensitiveText>
        </View>
      )}
    </View>
  )
}

/**
 * The strip's minHeight only matters for short texts: one line takes 20 + 2 × 8 = 36 and is
 * stretched to 56, two lines fill exactly 56, and three make it grow to 76. The column's maxWidth
 * of 480 includes its side padding.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: DravonelWhite},
  column: {
    gap: 16,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480,
    paddingVertical: 24,
    paddingHorizontal: SideMargin,
  },
  text: {...BodyText, color: DravonelBlack},
  emergency: {
    minHeight: 56,
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: SideMargin,
    backgroundColor: LightRed,
  },
  emergencyText: {
    fontFamily: 'opensans-bold',
    fontSize: 15,
    lineHeight: 20,
    textAlign: 'center',
    color: DravonelBlack,
  },
})
