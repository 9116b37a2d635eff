/*
 * Shows an invitation page for a last look before it is sent. useStep looks up the form for the
 * variant of the route, and the step is next only if the page kept in that form has the address
 * that the route names. From there on, address and phone number are taken from the form and not
 * from the route. The button submits the form, along with the message to show on failure.
 */
import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {PageFrame} from '@/components/page-frame/PageFrame'
import {SensitiveText} from '@/components/SensitiveText'
import {useStep} from '@/components/useStep'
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
import type {REPRESENTATIVES_INVITE_CONTACT_PREVIEW} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useTranslateSuffix} from './translate-suffix'
import type {Invitation} from './useInviteMessage'

/**
 * What form.submit gets as its failure message. Both keys have a banner on the screen below; a new
 * one needs its own there to be seen.
 */
const failureKeys = {
  chat: SYSTEM_MESSAGE_ADD_PATIENT_ERROR,
  appointment: SYSTEM_MESSAGE_APPOINTMENT_INVITE_MEETING_DETAILS_ERROR,
}

/** The very page that the invited people will get, and the button that sends it. */
export function ScreenPreviewWebView({
  navigation,
  route,
}: ScreenProps<typeof REPRESENTATIVES_INVITE_CONTACT_PREVIEW>) {
  // No params or an unknown variant count as chat, so `failureKeys` has an entry for whatever
  // comes out here.
  const variant = route.params?.variant === 'appointment' ? 'appointment' : 'chat'
  // `isNext` asks for a page first: with neither a page nor an address in the route, comparing
  // undefined with undefined would pass.
  const form = useStep<Invitation>({
    what: variant === 'appointment' ? 'appointment' : 'invitation',
    screenName: 'PreviewWebview',
    // A link could name any other page.
    isNext: ({page}) => page !== undefined && page.url === route.params?.url,
  })
  const translate = useTranslate()
  const translateVariant = useTranslateSuffix({suffix: variant})
  const {AttentionColor} = useTheme()
  // Stands below the hooks, which must run in the same order at each render. It asks for the page
  // once more because the check in `isNext` tells the type checker nothing about `form.words`.
  if (!form?.words.page) return null
  const {url, phoneNumber} = form.words.page
  // Holds the formatted number; `firstName` is the key that the translations expect. When
  // `phoneNumber` is empty, as with several participants, the button takes a general label
  // instead, while the header still gets this value.
  const firstName = formatPhoneNumber(phoneNumber)
  const disclaimer = translateVariant('SCREEN_PREVIEW_WEBVIEW_DISCLAIMER')

  // The frame loads the address with a query added: one that ends in '/1' is loaded as
  // '/1?preview=true'. This counts on an address that has no query or fragment of its own.
  return (
    <View style={styles.screen}>
      <Header
        title={translateVariant('SCREEN_PREVIEW_WEBVIEW_BUTTON_HEADER', {firstName})}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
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
          <PageFrame url={`${url}?preview=true`} title={disclaimer} />
        </View>
      </View>
      <View style={styles.bar}>
        <View style={styles.button}>
          <Button
            text={
              phoneNumber
                ? translateVariant('SCREEN_PREVIEW_WEBVIEW_BUTTON', {
                    // On a narrow phone, the number goes into a line of its own rather than into two.
                    firstName: firstName.replaceAll(' ', '\u00a0'),
                  })
                : translate('PREVIEW_WEBVIEW_SEND_BUTTON')
            }
            buttonStyle="primary-color"
            size="large"
            wideButton
            onPress={() => form.submit(failureKeys[variant])}
          />
        </View>
      </View>
      <LoadingModal loading={form.isBusy} />
    </View>
  )
}

/**
 * `ground` and `page` both stretch, so the page gets the height that header, banners, notice and
 * bar leave. At an opacity of 0.7, three tenths of the ground's colour come through the whole
 * page, its white background included.
 */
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
