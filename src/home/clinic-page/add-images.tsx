/*
 * Lets the person choose a picture for the clinic page and puts its address into the edit state in
 * Redux. One inner screen serves both pictures: the two exported wrappers give it a title, a shape
 * and the action that stores the address. Cancelling goes back without dispatching anything.
 */
import {useDispatch} from 'react-redux'

import {FormView} from '@/components/form-view'
import {MediaUploadBrowser} from '@/components/media-upload/MediaUploadBrowser'
import type {AspectRatio} from '@/components/media-upload/picked-media'
import {type TextKey, useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {editClinicSetBannerImageUrl, editClinicSetProfileImageUrl} from '@/state/edit-clinic'

interface Props extends ScreenProps {
  titleKey: TextKey
  aspectRatio: AspectRatio
  /**
   * Both wrappers pass their action creator here, so the two must keep the same signature.
   */
  setImageUrl: typeof editClinicSetBannerImageUrl
}

/** Chooses a picture for the page. It is uploaded with the rest of the page. */
function AddImage({navigation, titleKey, aspectRatio, setImageUrl}: Props) {
  const dispatch = useDispatch()
  const translate = useTranslate()

  // A choice that arrives after the screen has lost focus is dropped whole. Otherwise it would
  // change the draft after a cancel, and going back would close a screen the person is still
  // using.
  const handleImageSelected = (address: string) => {
    // A slow crop may end when somebody has gone back already.
    if (!navigation.isFocused()) return
    // The address is stored before going back, so the editor already finds it in the state when it
    // returns.
    dispatch(setImageUrl(address))
    safelyGoBack(navigation)
  }

  return (
    <FormView>
      <FormView.Header
        title={translate(titleKey)}
        leftTitle={translate('GENERIC_CANCEL')}
        onBack={() => safelyGoBack(navigation)}
      />
      <MediaUploadBrowser
        onlyImages
        aspectRatio={aspectRatio}
        onMediaSelected={handleImageSelected}
      />
    </FormView>
  )
}

export const AddProfileImage = (props: ScreenProps) => (
  <AddImage
    {...props}
    titleKey="CLINIC_PAGE_ADD_PROFILE_IMAGE_TITLE"
    aspectRatio="portrait"
    setImageUrl={editClinicSetProfileImageUrl}
  />
)

export const AddBannerImage = (props: ScreenProps) => (
  <AddImage
    {...props}
    titleKey="CLINIC_PAGE_ADD_BANNER_IMAGE_TITLE"
    aspectRatio="landscape"
    setImageUrl={editClinicSetBannerImageUrl}
  />
)
