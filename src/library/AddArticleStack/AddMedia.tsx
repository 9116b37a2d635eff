/*
 * Lets the author of a post choose a picture or film, and hands the choice to the editor through
 * the store. A chosen file is written into the article being edited, then the screen closes.
 * Cancelling closes it without a dispatch, so the article keeps the media it had.
 */
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {Header} from '@/components/Header'
import {MediaUploadBrowser} from '@/components/media-upload/MediaUploadBrowser'
import {DravonelWhite} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {articleEditUpdateMedia} from '@/state/article'

/** The post's picture or film. */
export function AddMedia({navigation}: ScreenProps) {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const goBack = () => safelyGoBack(navigation)

  return (
    <View style={styles.screen}>
      <Header
        title={translate('ARTICLE_CREATE_ADD_IMAGE_VIDEO')}
        leftTitle={translate('GENERIC_CANCEL')}
        leftOnPress={goBack}
      />
      <MediaUploadBrowser
        onMediaSelected={(uri, type) => {
          // A slow crop may end when somebody has gone back already.
          if (!navigation.isFocused()) return
          // Only the address and the type are stored here; nothing is uploaded by this screen
          // itself.
          dispatch(articleEditUpdateMedia({uri, type}))
          goBack()
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: DravonelWhite}})
