/*
 * Shows a still video in the bubble on phones, and plays it on the whole screen after a press. The
 * press just asks for the full screen; playing and pausing follow from the view's own events on
 * entering and leaving it.
 */
import {useEvent, useEventListener} from 'expo'
import {useVideoPlayer, VideoView} from 'expo-video'
import {useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {Pressable} from '@/components/controls/Pressable'
import {isIOS} from '@/core/device/platform'
import {PlaySign, WaitingSign} from './media-signs'
import type {VideoPreviewProps} from './video-preview-props'

export function VideoPreview({address, label, onFailed}: VideoPreviewProps) {
  const player = useVideoPlayer(address)
  const view = useRef<VideoView>(null)
  const [isFullScreen, setFullScreen] = useState(false)
  // Read as state, so that the waiting sign changes to the play sign when the player is ready.
  const {status} = useEvent(player, 'statusChange', {status: player.status})
  // A listener rather than a check while rendering, since onFailed changes the state of a parent.
  useEventListener(player, 'statusChange', event => {
    if (event.status === 'error') onFailed()
  })

  const onEnter = () => {
    setFullScreen(true)
    player.play()
  }
  // Also reached when the person leaves by the system's own controls, so the film doesn't play on
  // inside the bubble.
  const onExit = () => {
    setFullScreen(false)
    player.pause()
  }

  return (
    <Pressable
      aria-label={label}
      onPress={() => view.current?.enterFullscreen()}
      style={StyleSheet.absoluteFill}
    >
      <View style={styles.untouchable}>
        <VideoView
          ref={view}
          player={player}
          nativeControls={isFullScreen}
          contentFit={isIOS ? 'cover' : 'contain'}
          onFullscreenEnter={onEnter}
          onFullscreenExit={onExit}
          style={StyleSheet.absoluteFill}
        />
      </View>
      {status === 'readyToPlay' ? <PlaySign /> : <WaitingSign />}
    </Pressable>
  )
}

/**
 * Without this the video view would take the touches, and the press around it would never come.
 */
const styles = StyleSheet.create({
  untouchable: {...StyleSheet.absoluteFill, pointerEvents: 'none'},
})
