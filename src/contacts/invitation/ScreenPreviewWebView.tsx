import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {PageFrame} from '@/components/page-frame/PageFrame'
import {SensitiveText} from '@/components/SensitiveText'
import {
  SYSTEM_MESSAGE_ADD_PATIENT_ERROR,
  SYSTEM_MESSAGE_APPOINTMENT_INVITE_MEETING_DETAILS_ERROR,
} from '@/core/settings/system-message-keys'
import {formatPhoneNumber} from '@/core/text/phone-numbers'
import {DravonelBlack, DravonelWhite, LightGrey2} from '@/core/theme/colors'
import {textOn} from '@/core/theme/contrast'
import {ContentColumn, SideMargin} from '@/core/theme/sizes'
import {useTheme} from '@/core/theme/ThemeProvider'
import {LargeBodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {useTranslateSuffix} from './translate-suffix'
import type {InvitationScreenProps} from './useInvitation'
import {useSendInvitation} from './useSendInvitation'

/** The very page that the invited people will get, and the button that sends it. */
export function ScreenPreviewWebView(props: InvitationScreenProps) {
  const {variant, previewUrl, phoneNumber, isSending, onSend} = useSendInvitation(props)
  const translate = useTranslate()
  const translateVariant = useTranslateSuffix({suffix: variant})
  const {AttentionColor} = useTheme()
  const firstName = formatPhoneNumber(phoneNumber)
  const disclaimer = translateVariant('SCREEN_PREVIEW_WEBVIEW_DISCLAIMER')

  return (
    <View style={styles.screen}>
      <Header
        title={translateVariant('SCREEN_PREVIEW_WEBVIEW_BUTTON_HEADER', {firstName})}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(props.navigation)}
      />
      <Banners
        items={[
          errorBanner(
            SYSTEM_MESSAGE_APPOINTMENT_INVITE_MEETING_DETAILS_ERROR,
            'APPOINTMENT_INVITE_MEETING_DETAILS_GENERIC_ERROR',
          ),
          errorBanner(SYSTEM_MESSAGE_ADD_PATIENT_ERROR),
        ]}
      />
      <View style={[styles.notice, {backgroundColor: AttentionColor}]}>
        <SensitiveText style={[styles.noticeText, {color: textOn(AttentionColor)}]}>
          {disclaimer}
        </SensitiveText>
      </View>
      <View style={styles.ground}>
        <View style={styles.page}>
          <PageFrame url={previewUrl} title={disclaimer} />
        </View>
      </View>
      <View style={styles.bar}>
        <View style={styles.button}>
          <Button
            text={
              phoneNumber
                ? translateVariant('SCREEN_PREVIEW_WEBVIEW_BUTTON', {firstName})
                : translate('PREVIEW_WEBVIEW_SEND_BUTTON')
            }
            buttonStyle="primary-color"
            size="large"
            wideButton
            onPress={onSend}
          />
        </View>
      </View>
      <LoadingModal loading={isSending} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: DravonelWhite},
  notice: {paddingHorizontal: SideMargin, paddingVertical: 14},
  noticeText: {...ContentColumn, ...LargeBodyText, textAlign: 'center'},
  /** Dims the page, so that it doesn't pass for a part of the app. */
  ground: {flex: 1, backgroundColor: DravonelBlack},
  page: {flex: 1, opacity: 0.7, backgroundColor: DravonelWhite},
  bar: {
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: SideMargin,
    borderTopWidth: 1,
    borderTopColor: LightGrey2,
  },
  button: {width: '100%', maxWidth: 440},
})
