/*
 * Draws the cover and the round profile picture as two pressable areas, each with a badge in its
 * corner. It keeps no state: addresses and error codes come from the editor, and presses go back
 * to it through the two callbacks. The error codes are grouped by picture, so a failure of one
 * leaves the other's badge as it was.
 */
import Camera from 'lucide-react-native/icons/camera'
import CircleAlert from 'lucide-react-native/icons/circle-alert'
import {Image, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import clinicCover from '@/_assets/images/clinic-cover-strip.svg'
import profileDefault from '@/_assets/images/profile-default.svg'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {Picture} from '@/components/pictures/Picture'
import {DravonelWhite, RedStrong} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {CardShadow} from '@/core/theme/shadows'
import {ContentColumn} from '@/core/theme/sizes'
import {useTheme} from '@/core/theme/ThemeProvider'
import {useTranslate} from '@/core/translate'
import {bannerImageErrors, type ErrorCode, profileImageErrors} from './save-page'

interface Props {
  /**
   * When empty, the drawn default picture is shown; the same holds for the banner.
   */
  profileImageUrl: string
  bannerImageUrl: string
  errors: ReadonlySet<ErrorCode>
  onProfileImagePress: () => void
  onBannerImagePress: () => void
}

/** The cover with the profile picture over its lower edge, as on the page itself. A press chooses another one. */
export function PagePictures({
  profileImageUrl,
  bannerImageUrl,
  errors,
  onProfileImagePress,
  onBannerImagePress,
}: Props) {
  const translate = useTranslate()
  // One code of the group is enough to mark the picture, whether it is missing, too large or
  // failed to upload.
  const hasFailed = (codes: ErrorCode[]) => codes.some(code => errors.has(code))

  // The profile picture comes after the cover, so it is drawn on top and takes the presses where
  // the two overlap. In its style list `failed` must follow `profile`, because later entries win
  // and it replaces the border's width and colour.
  return (
    <View style={styles.pictures}>
      <Pressable
        aria-label={translate('CLINIC_PAGE_ADD_BANNER_IMAGE_TITLE')}
        onPress={onBannerImagePress}
        style={({hovered, pressed}) => [hovered && styles.hovered, pressed && styles.pressed]}
      >
        {bannerImageUrl ? (
          <Image source={{uri: bannerImageUrl}} style={styles.cover} resizeMode="cover" />
        ) : (
          <Picture source={clinicCover} style={styles.cover} isCover />
        )}
        <Badge hasFailed={hasFailed(bannerImageErrors)} style={styles.coverBadge} />
      </Pressable>
      <Pressable
        aria-label={translate('CLINIC_PAGE_ADD_PROFILE_IMAGE_TITLE')}
        onPress={onProfileImagePress}
        style={({hovered, pressed}) => [
          styles.profile,
          hasFailed(profileImageErrors) && styles.failed,
          hovered && styles.hovered,
          pressed && styles.pressed,
        ]}
      >
        {profileImageUrl ? (
          <Image source={{uri: profileImageUrl}} style={styles.profileImage} resizeMode="cover" />
        ) : (
          <Picture source={profileDefault} style={styles.profileImage} />
        )}
        <Badge hasFailed={hasFailed(profileImageErrors)} style={styles.profileBadge} />
      </Pressable>
    </View>
  )
}

/**
 * A failure swaps the camera for a red warning sign. The camera takes the theme's primary colour
 * through `readableOnWhite`, since the disc behind it is white and a pale primary colour would
 * hardly show.
 */
const Badge = ({hasFailed, style}: {hasFailed: boolean; style: StyleProp<ViewStyle>}) => {
  const color = readableOnWhite(useTheme().PrimaryColor)
  return (
    <View style={[styles.badge, style]}>
      <View style={styles.disc}>
        {hasFailed ? (
          <Icon of={CircleAlert} size={22} color={RedStrong} />
        ) : (
          <Icon of={Camera} size={20} color={color} />
        )}
      </View>
    </View>
  )
}

/**
 * The picture is centred by `left: '50%'` and a margin of minus half this size, -70. From its top
 * at 124 it reaches down to 264, which is 65 below the cover's 199; the bottom padding of 102
 * holds that part and leaves 37 free. A change of size has to be matched in those numbers.
 */
const profileSize = 140
/**
 * The badge is 56 wide around a disc of 40, which leaves 8 on each side. On the cover it starts at
 * 170, so the disc's centre lies at 198, almost exactly on the lower edge at 199.
 */
const badgeSize = 56

/**
 * The failed border is 2 wide with a padding of 2, together as much as the usual border of 4. The
 * picture inside thus stays 132 wide and doesn't jump when an error appears.
 */
const styles = StyleSheet.create({
  /** The room below the cover is for the lower part of the profile picture. */
  pictures: {...ContentColumn, paddingBottom: 102},
  cover: {width: '100%', height: 199},
  hovered: {opacity: 0.9},
  pressed: {opacity: 0.7},
  profile: {
    position: 'absolute',
    top: 124,
    left: '50%',
    width: profileSize,
    height: profileSize,
    marginLeft: -profileSize / 2,
    borderWidth: 4,
    borderRadius: profileSize / 2,
    borderColor: DravonelWhite,
    backgroundColor: DravonelWhite,
  },
  failed: {borderWidth: 2, borderColor: RedStrong, padding: 2},
  profileImage: {width: '100%', height: '100%', borderRadius: profileSize / 2},
  badge: {
    position: 'absolute',
    width: badgeSize,
    height: badgeSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  coverBadge: {top: 170, right: 5},
  profileBadge: {right: -12, bottom: -12},
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: DravonelWhite,
    boxShadow: CardShadow,
  },
})
