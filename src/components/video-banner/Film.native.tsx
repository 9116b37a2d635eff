import {useEventListener} from 'expo'
import {useVideoPlayer, VideoView} from 'expo-video'
import {StyleSheet} from 'react-native'

import {isMotionReduced} from '@/core/device/reduced-motion'
import type {FilmProps} from './film-props'

/** A silent film that starts by itself and never ends. For whoever asks for less movement it stands still. */
export function Film({url, onLoad, onError, onPlaybackStatusUpdate}: FilmProps) {
  const player = useVideoPlayer(url, created => {
    created.muted = true
    created.loop = true
    // Music that the person listens to goes on.
    created.audioMixingMode = 'mixWithOthers'
    if (!isMotionReduced()) created.play()
  })

  useEventListener(player, 'statusChange', ({status, error}) => {
    if (status === 'readyToPlay') onLoad()
    if (status === 'error') onError(error)
  })
  useEventListener(player, 'playingChange', ({isPlaying}) =>
    onPlaybackStatusUpdate({
      isPlaying,
      position: player.currentTime * 1000,
      duration: player.duration * 1000,
    }),
  )

  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="cover"
      importantForAccessibility="no-hide-descendants"
      accessibilityElementsHidden
      style={StyleSheet.absoluteFill}
    />
  )
}
