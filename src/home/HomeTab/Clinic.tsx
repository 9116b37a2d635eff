/*
 * Draws a clinic's cover, logo and name from whatever details the organization has, with pictures
 * from the app where the banner or the logo is missing. The link beside the name leaves for the
 * public page in a browser, while the two buttons stay in the app and go through open to screens
 * of the clinic page stack. The logo lies over both the cover and the name row, so the sizes in
 * the styles depend on one another.
 */
import {useNavigation} from '@react-navigation/native'
import ExternalLink from 'lucide-react-native/icons/external-link'
import {Image, View} from 'react-native'

import clinicCover from '@/_assets/images/clinic-cover-strip.svg'
import profileDefault from '@/_assets/images/profile-default.svg'
import {Button} from '@/components/controls/Button'
import {Icon} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {digitalClinicHostUrl} from '@/core/settings/environment'
import {formatOrganizationName} from '@/core/text/organization-name'
import {DravonelBlack, DravonelWhite, LightGrey2} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {DialogTitle} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {
  REPRESENTATIVES_CLINIC_PAGE,
  REPRESENTATIVES_CLINIC_PAGE_EDIT,
  REPRESENTATIVES_CLINIC_PAGE_SHARE,
} from '@/navigation/route-names'
import type {ClinicPageScreens} from '@/navigation/screens'
import type {Navigation} from '@/navigation/types'
import type {OrganizationDetails} from '@/state/organization'

/** The clinic's public page in small, with the ways to change it and to show it to patients. */
export function Clinic({organization}: {organization: Partial<OrganizationDetails>}) {
  // Subscribes to the translation instance: when renew puts a new function in place, the component
  // is drawn again with the current texts.
  const translate = useTranslate()
  const styles = useStyles()
  const navigation = useNavigation<Navigation>()
  // The details may be partial, so each of these can be undefined; a missing name is shown as an
  // empty text.
  const {name, logo, bannerImageUrl, publicId} = organization
  // Names the stack and the screen within it; the type admits only screens that the clinic page
  // stack knows.
  const open = (screen: keyof ClinicPageScreens) =>
    navigation.navigate(REPRESENTATIVES_CLINIC_PAGE, {screen})
  // A rejection is dropped here, so a page that fails to open shows no message and leaves no
  // unhandled rejection.
  const openPage = () => openInBrowser(`${digitalClinicHostUrl()}/${publicId}`).catch(ignoreError)

  return (
    <View style={styles.clinic}>
      {bannerImageUrl ? (
        <Image source={{uri: bannerImageUrl}} style={styles.cover} resizeMode="cover" />
      ) : (
        <Picture source={clinicCover} style={styles.cover} isCover />
      )}
      <View style={styles.profile}>
        {logo ? (
          <Image source={{uri: logo}} style={styles.logo} resizeMode="cover" />
        ) : (
          <Picture source={profileDefault} style={styles.logo} />
        )}
      </View>
      <View style={styles.nameRow}>
        <SensitiveText numberOfLines={2} style={styles.name}>
          {formatOrganizationName(name, translate)}
        </SensitiveText>
        <Touchable
          aria-label={translate('CLINIC_PAGE_PREVIEW_TITLE')}
          onPress={openPage}
          style={styles.link}
        >
          <Icon of={ExternalLink} size={20} color={styles.linkColor.color} />
        </Touchable>
      </View>
      <View style={styles.buttons}>
        <Button
          text={translate('HOME_EDIT_PAGE')}
          buttonStyle="grey"
          size="medium"
          onPress={() => open(REPRESENTATIVES_CLINIC_PAGE_EDIT)}
        />
        <View style={styles.share}>
          <Button
            text={translate('HOME_INVITE_AND_PROMOTE')}
            buttonStyle="primary-color"
            size="medium"
            wideButton
            onPress={() => open(REPRESENTATIVES_CLINIC_PAGE_SHARE)}
          />
        </View>
      </View>
    </View>
  )
}

/**
 * The logo's 88 points and a border of 4 on either side make the circle of 96. With its margin of
 * -4 it begins at 51 - 4 = 47, so its centre lies at 95, on the cover's lower edge. It ends at 16
 * - 4 + 96 = 108 from the left, and the name's padding of 120 leaves 12 between them. Change one
 * of these numbers and the others have to follow. The name may shrink, so that a long one wraps
 * instead of pushing the link out. linkColor is never applied as a style: the icon reads its
 * colour from it.
 */
const useStyles = themedStyles(theme => ({
  clinic: {borderBottomWidth: 1, borderColor: LightGrey2},
  cover: {width: '100%', height: 95},
  profile: {
    position: 'absolute',
    left: 16,
    top: 51,
    width: 96,
    height: 96,
    margin: -4,
    borderWidth: 4,
    borderRadius: 48,
    borderColor: DravonelWhite,
    backgroundColor: DravonelWhite,
    overflow: 'hidden',
  },
  logo: {width: 88, height: 88, borderRadius: 44},
  nameRow: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingVertical: 8,
    paddingLeft: 120,
    paddingRight: 8,
  },
  name: {flexShrink: 1, minWidth: 0, ...DialogTitle, color: DravonelBlack},
  link: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
  linkColor: {color: readableOnWhite(theme.PrimaryColor)},
  buttons: {flexDirection: 'row', gap: 12, maxWidth: 440, padding: 16, paddingTop: 4},
  share: {flex: 1},
}))
