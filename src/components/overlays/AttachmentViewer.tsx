/*
 * Shows the picture named in the store over the whole window, on black. Setting a source with a
 * `uri` opens the viewer, and closing clears it through the store. Until the picture is loaded a
 * spinner takes its place, and a failure puts a text there instead.
 */
import {useRef, useState} from 'react'
import {StatusBar, StyleSheet, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'
import {CornerClose} from '@/components/controls/CornerClose'
import {Spinner} from '@/components/loading/Spinner'
import {useLoadedImage} from '@/components/pictures/useLoadedImage'
import {ZoomableImage} from '@/components/pictures/ZoomableImage'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelWhite} from '@/core/theme/colors'
import {StrongText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {
  hideAttachmentViewer,
  type ImageSource,
  selectAttachmentViewer,
} from '@/state/attachment-viewer'
import {Overlay} from './Overlay'

/** One picture over the whole window, to zoom into. */
export function AttachmentViewer() {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const {sourceFile} = useSelector(selectAttachmentViewer).attachmentViewer
  const isOpen = Boolean(sourceFile?.uri)

  // The picture stays while the viewer slides out.
  const last = useRef(sourceFile)
  // Updated only while open, so closing leaves the previous source to draw. Before the first
  // picture there may be none, and then no image is mounted.
  if (isOpen) last.current = sourceFile

  const close = () => dispatch(hideAttachmentViewer())

  return (
    <Overlay
      visible={isOpen}
      ground="#000"
      label={translate('GENERIC_FILE')}
      onRequestClose={close}
    >
      <View style={styles.layer} dataSet={{ground: 'dark'}}>
        <StatusBar barStyle="light-content" />
        {last.current && <LoadedImage key={last.current.uri} source={last.current} />}
        <CornerClose onPress={close} />
      </View>
    </Overlay>
  )
}

/**
 * Mounted with the `uri` as its key, so another picture starts with the spinner and without the
 * failure of the one before.
 */
function LoadedImage({source}: {source: ImageSource}) {
  const translate = useTranslate()
  const [hasFailed, setFailed] = useState(false)
  // Serves both steps, loading the picture and displaying it. Once set, it stays until another
  // `uri` mounts this afresh.
  const onFailed = () => setFailed(true)
  const image = useLoadedImage(source, onFailed)

  // The failure is checked as well, because a picture that was loaded can still fail to display.
  if (image && !hasFailed) return <ZoomableImage sourceFile={image} onError={onFailed} />
  return (
    <View style={styles.middle}>
      {hasFailed ? (
        <SensitiveText style={styles.text}>{translate('GENERIC_ERROR_TRY_AGAIN')}</SensitiveText>
      ) : (
        <Spinner size="large" color={DravonelWhite} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {flex: 1},
  middle: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  text: {...StrongText, color: DravonelWhite},
})
