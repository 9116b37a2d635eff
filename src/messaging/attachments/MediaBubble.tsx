/*
 * Shows a sent picture or video in its bubble, and changes to another bubble when the content
 * turns out to be something else. MediaBubble decides between the local copy, the stored one and
 * that fallback. StoredMedia asks useMediaSource for an address, and passes it to an image or a
 * VideoPreview. Failures go one of two ways: onFailed offers another try, while onUnknown gives up
 * on showing the media.
 */
import {useState} from 'react'
import {Image, StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {Pressable} from '@/components/controls/Pressable'
import {toMimeType} from '@/core/text/mime-type'
import {LightGrey2} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {showAttachmentViewer} from '@/state/attachment-viewer'
import type {MessageAttachment} from '@/state/records/message'
import type {BubbleProps} from '../bubble-props'
import {BubbleStyle} from '../bubble-style'
import {TextBubble} from '../bubbles/TextBubble'
import {AttachmentMediaType} from '../message-type'
import {FileBubble} from './FileBubble'
import {toShownName} from './file-address'
import {FailedSign, WaitingSign} from './media-signs'
import {isVideo} from './media-source'
import {useMediaSource} from './useMediaSource'
import {VideoPreview} from './VideoPreview'

/** A picture, or a video's first frame. A press shows it on the whole screen. */
export function MediaBubble(props: BubbleProps) {
  const {
    message: {attachment, failed},
    isFirstPerson,
  } = props
  // Never set back to false, so the fallback stays for as long as this bubble is mounted.
  const [isUnknown, setUnknown] = useState(false)
  if (!attachment) return null
  // What can't be shown here can still be had.
  if (isUnknown)
    return attachment.isSynthetic ? <TextBubble {...props} /> : <FileBubble {...props} />
  // An attachment with an id, or a synthetic one with a link of its own, is loaded from its
  // address. Before that a picture is drawn from the phone's or browser's local copy, with the
  // waiting or failed sign on top. A local video gets the sign alone.
  const {attachmentId, isSynthetic, localUri} = attachment
  const isStored = attachmentId || isSynthetic
  return (
    <View
      style={[BubbleStyle.media, styles.frame, isFirstPerson ? BubbleStyle.own : BubbleStyle.other]}
    >
      {isStored && <StoredMedia attachment={attachment} onUnknown={() => setUnknown(true)} />}
      {!isStored && localUri && !isVideo(attachment) && (
        <Image source={{uri: localUri}} style={styles.whole} />
      )}
      {!isStored && (failed ? <FailedSign text={toShownName(attachment)} /> : <WaitingSign />)}
    </View>
  )
}

interface StoredMediaProps {
  attachment: MessageAttachment
  onUnknown: () => void
}

function StoredMedia({attachment, onUnknown}: StoredMediaProps) {
  const translate = useTranslate()
  const dispatch = useDispatch()
  const {source, hasFailed, load, onFailed} = useMediaSource(attachment)
  const [isLoaded, setLoaded] = useState(false)
  const label = toShownName(attachment) || translate('GENERIC_FILE')
  // A page about a picture can be called like one, and not every browser draws an iPhone's photos. Both can be opened.
  const isDoubtful =
    attachment.isSynthetic || !AttachmentMediaType.includes(toMimeType(attachment.type))
  // For a doubtful type another try would most likely end the same way, so an error leads to the
  // fallback bubble. A synthetic link that ends like a picture but answers with a web page becomes
  // a text bubble.
  const onBroken = isDoubtful ? onUnknown : onFailed

  // Has to come before the check of the source: when an image breaks after its address was found,
  // the source is still set. The press calls load, which clears both the failure and the old
  // address and asks for a new one.
  if (hasFailed) {
    return (
      <Pressable onPress={load} style={styles.whole}>
        <FailedSign text={translate('GENERIC_ERROR_TRY_AGAIN')} />
      </Pressable>
    )
  }
  if (!source) return <WaitingSign />
  // The preview gets both callbacks, as it can tell by itself that a kind of video is unknown,
  // even where the type isn't doubtful.
  if (isVideo(attachment)) {
    return (
      <VideoPreview address={source.uri} label={label} onFailed={onBroken} onUnknown={onUnknown} />
    )
  }
  // The image is mounted under the waiting sign from the start, because onLoad would never come
  // otherwise. The sign lets presses through. The viewer gets the whole source, including the
  // headers that a phone needs.
  return (
    <Pressable
      aria-label={label}
      onPress={() => dispatch(showAttachmentViewer(source))}
      style={styles.whole}
    >
      {!isLoaded && <WaitingSign />}
      <Image
        source={source}
        onLoad={() => setLoaded(true)}
        onError={onBroken}
        style={styles.whole}
      />
    </Pressable>
  )
}

/**
 * The media fill the frame absolutely, so it is the frame's hidden overflow that rounds their
 * corners.
 */
const styles = StyleSheet.create({
  // A photographed sheet of paper is as white as the page.
  frame: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: LightGrey2,
    borderRadius: 20,
    backgroundColor: LightGrey2,
  },
  whole: StyleSheet.absoluteFill,
})
