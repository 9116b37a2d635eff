import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {type Banner, Banners} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {isAndroid, isMobileWeb, isMobileWebAndroid, isWeb} from '@/core/device/platform'
import {stockPhotos} from '@/core/settings/environment'
import {SYSTEM_MESSAGE_UNREADABLE_PICTURE} from '@/core/settings/system-message-keys'
import {GraphiteGrey} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {LabelText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {CropDialog} from './CropDialog'
import {tooLargeBanner} from './file-too-large'
import type {MediaWishes} from './picked-media'
import {StockPhotoBrowser} from './StockPhotoBrowser'
import {type OnMediaSelected, useMediaUploadBrowser} from './useMediaUploadBrowser'

const uploadText = (onlyImages?: boolean) => {
  if (isWeb && !isMobileWeb) {
    return onlyImages ? 'ARTICLE_CREATE_UPLOAD_FILE_WEB' : 'ARTICLE_CREATE_UPLOAD_IMAGE_VIDEO_WEB'
  }
  return isAndroid || isMobileWebAndroid
    ? 'ARTICLE_CREATE_UPLOAD_FILE_ANDROID'
    : 'ARTICLE_CREATE_UPLOAD_FILE_IOS'
}

const unreadableBanner: Banner = {
  messageKey: SYSTEM_MESSAGE_UNREADABLE_PICTURE,
  text: 'REPRESENTATIVES_ONBOARDING_PROFILE_IMAGE_ERROR',
  look: 'error',
  dismissable: true,
}

interface Props extends MediaWishes {
  onMediaSelected: OnMediaSelected
}

/** Where a picture or film comes from that somebody wants to upload. The screen around it decides what becomes of it. */
export function MediaUploadBrowser({onMediaSelected, onlyImages, aspectRatio}: Props) {
  const translate = useTranslate()
  const {
    uncut,
    handleUploadButtonPressed,
    handleCropped,
    handleCropCancelled,
    handleUnreadable,
    handleStockPhotoSelected,
  } = useMediaUploadBrowser(onMediaSelected, {onlyImages, aspectRatio})

  return (
    <View style={styles.browser}>
      <Banners items={[tooLargeBanner, unreadableBanner]} />
      <View style={styles.upload}>
        <Button
          text={translate(uploadText(onlyImages))}
          buttonStyle="primary-color"
          size="medium"
          wideButton
          onPress={handleUploadButtonPressed}
        />
      </View>
      {/* Without the service's key nobody could find any. */}
      {stockPhotos().key && (
        <>
          <SensitiveText style={styles.or}>{translate('GENERIC_OR')}</SensitiveText>
          <StockPhotoBrowser onImageSelected={handleStockPhotoSelected} />
        </>
      )}
      <CropDialog
        file={uncut}
        title={translate('ARTICLE_CREATE_ADD_IMAGE')}
        aspectRatio={aspectRatio}
        onCropped={handleCropped}
        onCancel={handleCropCancelled}
        onUnreadable={handleUnreadable}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  browser: {flex: 1},
  upload: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 400 + 2 * SideMargin,
    marginTop: 16,
    paddingHorizontal: SideMargin,
  },
  or: {
    marginVertical: 12,
    textAlign: 'center',
    textTransform: 'uppercase',
    ...LabelText,
    color: GraphiteGrey,
  },
})
