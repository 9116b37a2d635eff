/*
 * Offers the clinic page's link for sharing, over a full-screen picture with a white panel at the
 * bottom. `useShare` does the work behind the buttons; the screen decides which of them appear and
 * which picture suits the window. On phones there is a general share button, in browsers there are
 * signs for WhatsApp and Facebook, and both have the button for copying.
 */
import Share from 'lucide-react-native/icons/share'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import Svg, {Path} from 'react-native-svg'

import clinicCover from '@/_assets/images/clinic-cover.svg'
import clinicCoverWide from '@/_assets/images/clinic-cover-wide.svg'
import clinicPreview from '@/_assets/images/clinic-preview.svg'
import {Button} from '@/components/controls/Button'
import {Touchable} from '@/components/controls/Touchable'
import {FormView} from '@/components/form-view'
import {Header} from '@/components/Header'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {FacebookSign, WhatsAppSign} from '@/components/pictures/network-signs'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {isWeb} from '@/core/device/platform'
import {
  SYSTEM_MESSAGE_COPY_ERROR,
  SYSTEM_MESSAGE_SHARE_CLINIC_PAGE_LINK_COPIED,
} from '@/core/settings/system-message-keys'
import {DravonelBlack, DravonelWhite, Transparent} from '@/core/theme/colors'
import {pressableHeight, SideMargin} from '@/core/theme/sizes'
import {StepTitle} from '@/core/theme/text'
import type {ScreenProps} from '@/navigation/types'
import {useShare} from './useShare'

/** Ways to show the clinic's page to patients. */
export function ShareScreen(props: ScreenProps) {
  const {translate, ...share} = useShare(props)
  // The hook renders the screen again when the window's size changes, so turning a device or
  // resizing a browser chooses the picture anew.
  const {width, height} = useWindowDimensions()
  // Held upright, a tablet would show the high picture so large that its faces lie outside.
  const isUprightTablet = height > width && width >= 660
  // A phone of 390 by 844 gets the high picture, and turned on its side the wide one. A tablet of
  // 800 by 1280 is upright and at least 660 wide, so it gets the wide picture, narrowed. A square
  // window counts as neither and gets the high one.
  const isWide = width > height || isUprightTablet

  // The ground comes first and fills the screen, so everything after it is drawn on top; the
  // header is transparent to let the picture through. The message about the copied link goes away
  // after 2 seconds, while the copy error is given no such time here. The two signs are mere
  // pictures, so their `aria-label` is what a screen reader has to announce.
  return (
    <FormView>
      <View style={styles.ground}>
        <Picture
          source={isWide ? clinicCoverWide : clinicCover}
          style={[styles.people, isWide && styles.wide, isUprightTablet && styles.narrower]}
          isCover
        />
      </View>
      <Header
        rightTitle={translate('GENERIC_CLOSE')}
        rightOnPress={share.handleClose}
        customStyle={styles.header}
        showBottomBorder={false}
      />
      <Banners
        items={[
          {
            messageKey: SYSTEM_MESSAGE_SHARE_CLINIC_PAGE_LINK_COPIED,
            text: 'CLINIC_PAGE_SHARE_MESSAGE_LINK_COPIED',
            dissolveAfter: 2_000,
          },
          errorBanner(SYSTEM_MESSAGE_COPY_ERROR),
        ]}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <Picture source={clinicPreview} style={styles.preview} />
        <Wave />
        <View style={styles.panel}>
          <SensitiveText role="heading" style={styles.title}>
            {translate('CLINIC_PAGE_SHARE_HEADER_LONG')}
          </SensitiveText>
          {!isWeb && (
            <Button
              text={translate('CLINIC_PAGE_SHARE_BUTTON_SHARE')}
              icon={Share}
              buttonStyle="primary-color"
              size="medium"
              wideButton
              onPress={share.handleSharePressed}
            />
          )}
          <View style={styles.row}>
            {isWeb && (
              <>
                <Touchable
                  aria-label="WhatsApp"
                  onPress={share.buttonShareWebWhatsApp}
                  style={styles.sign}
                >
                  <WhatsAppSign />
                </Touchable>
                <Touchable
                  aria-label="Facebook"
                  onPress={share.buttonShareWebFacebook}
                  style={styles.sign}
                >
                  <FacebookSign />
                </Touchable>
              </>
            )}
            <Button
              text={translate('CLINIC_PAGE_SHARE_BUTTON_COPY')}
              buttonStyle="secondary-white"
              size={isWeb ? 'small' : 'medium'}
              wideButton={!isWeb}
              onPress={share.handleCopyPressed}
            />
          </View>
        </View>
      </ScrollView>
    </FormView>
  )
}

/** The panel's upper edge, as wide as the screen and a little more: a seam would show. */
const Wave = () => (
  <Svg
    aria-hidden
    width="101%"
    height={48}
    viewBox="0 0 390 48"
    preserveAspectRatio="none"
    style={styles.wave}
  >
    <Path fill={DravonelWhite} d="M0 30C70 4 128 0 195 18s125 28 195-4v34H0Z" />
  </Svg>
)

/**
 * In the picture's style list `narrower` follows `wide`, so its width of 780 replaces 1280 while
 * the height limit of 800 stays. The wave's negative margin pulls the panel up by 1, so that no
 * line of the ground shows between them; the wave's fill and the panel's background must therefore
 * remain the same white. `flexGrow` on both the content and the panel carries the white down to
 * the bottom of a high window, and browsers also get a minimum height of 55%.
 */
const styles = StyleSheet.create({
  ground: {...StyleSheet.absoluteFill, alignItems: 'center', backgroundColor: '#d8eefa'},
  people: {width: '100%', height: '100%'},
  /** Any larger, and the panel below would cover their faces. */
  wide: {maxWidth: 1280, maxHeight: 800},
  /** Two of the four people, whole. */
  narrower: {maxWidth: 780},
  header: {backgroundColor: Transparent},
  content: {flexGrow: 1},
  preview: {alignSelf: 'center', width: 211, height: 240, marginBottom: 12},
  wave: {marginBottom: -1},
  panel: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 12,
    minHeight: isWeb ? '55%' : undefined,
    paddingTop: 16,
    paddingHorizontal: SideMargin,
    paddingBottom: 40,
    backgroundColor: DravonelWhite,
  },
  title: {maxWidth: 440, marginBottom: 20, ...StepTitle, textAlign: 'center', color: DravonelBlack},
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    width: '100%',
  },
  /** As high as the button beside them. */
  sign: {
    width: pressableHeight(40),
    height: pressableHeight(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '#c4c4c4',
  },
})
