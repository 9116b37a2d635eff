/*
 * Shows the present picture as a round button and lets the user choose another one in an overlay.
 * The only state here is whether that overlay is open; the address and the mark of failure belong
 * to the parent. A press opens the overlay, and a selection goes up to the parent and closes it.
 */
import Camera from 'lucide-react-native/icons/camera'
import CircleAlert from 'lucide-react-native/icons/circle-alert'
import {useState} from 'react'
import {Image, StyleSheet, View} from 'react-native'
import profileDefault from '@/_assets/images/profile-default.svg'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {FormView} from '@/components/form-view'
import {MediaUploadBrowser} from '@/components/media-upload/MediaUploadBrowser'
import {Overlay} from '@/components/overlays/Overlay'
import {Picture} from '@/components/pictures/Picture'
import {DravonelWhite, LightGrey2, RedStrong, Transparent} from '@/core/theme/colors'
import {CardShadow} from '@/core/theme/shadows'
import {useTranslate} from '@/core/translate'

interface Props {
  /** Empty before anything was chosen. */
  address: string
  /**
   * Makes the border red and puts an alert in the camera's place. The button still works, so
   * another picture can be chosen.
   */
  hasFailed: boolean
  /**
   * Gets the address of the chosen picture. The parent has to pass it back as `address`, or the
   * old picture stays on show.
   */
  onSelected: (address: string) => void
}

/** The workspace's logo or the professional's portrait; a press chooses another one. */
export function ProfileImage({address, hasFailed, onSelected}: Props) {
  const translate = useTranslate()
  const [isChoosing, setChoosing] = useState(false)
  // Closing by itself tells the parent nothing, so cancelling keeps the picture that was there.
  const close = () => setChoosing(false)
  const title = translate('CLINIC_PAGE_ADD_PROFILE_IMAGE_TITLE')

  return (
    <>
      <Pressable
        aria-label={title}
        onPress={() => setChoosing(true)}
        style={({hovered, pressed}) => [
          styles.picture,
          hasFailed && styles.failed,
          hovered && styles.hovered,
          pressed && styles.pressed,
        ]}
      >
        {address ? (
          <Image source={{uri: address}} style={styles.image} />
        ) : (
          <Picture source={profileDefault} style={styles.image} />
        )}
        <View style={styles.badge}>
          {hasFailed ? (
            <Icon of={CircleAlert} size={20} color={RedStrong} />
          ) : (
            <Icon of={Camera} size={20} />
          )}
        </View>
      </Pressable>
      <Overlay visible={isChoosing} ground={Transparent} label={title} onRequestClose={close}>
        <FormView>
          <FormView.Header title={title} leftTitle={translate('GENERIC_CANCEL')} onBack={close} />
          <MediaUploadBrowser
            onlyImages
            aspectRatio="portrait"
            onMediaSelected={selected => {
              onSelected(selected)
              // The overlay doesn't wait for the parent to do anything with the picture. A failure
              // shows later, through `hasFailed`.
              close()
            }}
          />
        </FormView>
      </Overlay>
    </>
  )
}

/**
 * Half of it as radius makes the circle: 104 gives 52. The image has the same radius, as these
 * styles don't clip what the button holds.
 */
const size = 104

/**
 * `pressed` follows `hovered` in the button's list, so a press under the mouse gives an opacity of
 * 0.7, not 0.9.
 */
const styles = StyleSheet.create({
  picture: {
    alignSelf: 'flex-start',
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: 1,
    borderColor: LightGrey2,
  },
  failed: {borderWidth: 2, borderColor: RedStrong},
  hovered: {opacity: 0.9},
  pressed: {opacity: 0.7},
  image: {width: '100%', height: '100%', borderRadius: size / 2},
  badge: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: DravonelWhite,
    boxShadow: CardShadow,
  },
})
