import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {ignoreError} from '@/core/async/do-nothing'
import {isAndroid, isMobileWeb, isMobileWebAndroid, isWeb} from '@/core/device/platform'
import {SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {pickPicture} from './pick-picture'

const uploadText = () => {
  if (isWeb && !isMobileWeb) return 'ARTICLE_CREATE_UPLOAD_FILE_WEB'
  return isAndroid || isMobileWebAndroid
    ? 'ARTICLE_CREATE_UPLOAD_FILE_ANDROID'
    : 'ARTICLE_CREATE_UPLOAD_FILE_IOS'
}

/** Where a picture comes from that somebody wants to upload. The screen around it decides what becomes of it. */
export function MediaUploadBrowser({
  onMediaSelected,
}: {
  onMediaSelected: (address: string) => void
}) {
  const translate = useTranslate()

  const onUpload = async () => {
    // The picker has logged what went wrong.
    const address = await pickPicture().catch(ignoreError)
    if (address) onMediaSelected(address)
  }

  return (
    <View style={styles.upload}>
      <Button
        text={translate(uploadText())}
        buttonStyle="primary-color"
        size="medium"
        wideButton
        onPress={onUpload}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  upload: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 400 + 2 * SideMargin,
    marginTop: 16,
    paddingHorizontal: SideMargin,
  },
})
