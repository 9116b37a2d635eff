import {type SyntheticEvent, useRef, useState} from 'react'
import {StyleSheet, type View} from 'react-native'

import {Pressable} from '@/components/controls/Pressable'
import {ignoreError} from '@/core/async/do-nothing'
import {PlaySign, WaitingSign} from './media-signs'
import type {VideoPreviewProps} from './video-preview-props'

/** Storage elsewhere tells no status, but that it has answered. */
const canBeHad = (address: string) =>
  fetch(address, {method: 'HEAD', mode: 'no-cors'}).then(
    ({status}) => status < 500,
    () => false,
  )

/** On iPhones nothing but a video fills the screen, and in a way of its own. */
type Video = HTMLVideoElement & {webkitEnterFullscreen?: () => void}

export function VideoPreview({address, label, onFailed, onUnknown}: VideoPreviewProps) {
  const button = useRef<View>(null)
  const video = useRef<Video>(null)
  const [isReady, setReady] = useState(false)
  const isRepeated = useRef(false)

  const play = () => {
    const element = video.current
    // There, the browser's own controls take the press.
    if (!element || document.fullscreenElement === element) return
    element.onfullscreenchange = () => {
      const fills = document.fullscreenElement === element
      // In its bubble the film loses its edges, as photos do; on the whole screen it is shown whole.
      element.style.objectFit = fills ? 'contain' : 'cover'
      if (fills) return element.focus()
      element.pause()
      button.current?.focus()
    }
    if (element.requestFullscreen) element.requestFullscreen().catch(ignoreError)
    else element.webkitEnterFullscreen?.()
    element.play().catch(ignoreError)
  }

  // A browser that knows the sound but not the pictures finds them without a width.
  const onLoaded = ({currentTarget}: SyntheticEvent<HTMLVideoElement>) => {
    if (currentTarget.videoWidth) setReady(true)
    else onUnknown()
  }
  // Browsers say of a film that a weak network keeps away, too, that they don't know its kind.
  const onError = async ({currentTarget: {error}}: SyntheticEvent<HTMLVideoElement>) => {
    const isDoubtful = error?.code === MediaError.MEDIA_ERR_SRC_NOT_SUPPORTED
    if (!isDoubtful || !(await canBeHad(address))) return onFailed()
    if (isRepeated.current) return onUnknown()
    isRepeated.current = true
    video.current?.load()
  }

  return (
    <Pressable ref={button} aria-label={label} onPress={play} style={StyleSheet.absoluteFill}>
      {/* biome-ignore lint/a11y/useMediaCaption: people's own videos have no captions */}
      <video
        ref={video}
        // An iPhone shows no frame before it is asked for one.
        src={`${address}#t=0.001`}
        preload="metadata"
        playsInline
        tabIndex={-1}
        onLoadedData={onLoaded}
        onError={onError}
        style={{width: '100%', height: '100%', objectFit: 'cover'}}
      />
      {isReady ? <PlaySign /> : <WaitingSign />}
    </Pressable>
  )
}
