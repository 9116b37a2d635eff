/*
 * Wraps the phone's video player so that playing and full screen go together. When plays turns
 * true, the view enters full screen, and only its arrival there starts the film. Leaving full
 * screen pauses it and tells the parent. The player's events are passed on as shape, progress and
 * failure.
 */
import {useEventListener} from 'expo'
import {useVideoPlayer, VideoView} from 'expo-video'
import {useEffect, useRef} from 'react'
import {StyleSheet} from 'react-native'

import {ignoreError} from '@/core/async/do-nothing'
import {type PlayerProps, toPercent} from './player-props'

/** Shows the first picture in its place, and plays over the whole screen. */
export function Player({
  url,
  plays,
  onReady,
  onPlayingChange,
  onUnplayable,
  onClosed,
}: PlayerProps) {
  const player = useVideoPlayer(url)
  const view = useRef<VideoView>(null)

  useEffect(() => {
    if (plays) view.current?.enterFullscreen().catch(ignoreError)
    else player.pause()
  }, [plays, player])

  useEventListener(player, 'sourceLoad', ({availableVideoTracks: [track]}) => {
    // A source without a picture track reports no shape. One of 1920 by 1080 gives about 1.78.
    if (track) onReady(track.size.width / track.size.height)
  })
  useEventListener(player, 'playingChange', ({isPlaying}) =>
    onPlayingChange(isPlaying, toPercent(player.currentTime, player.duration)),
  )
  useEventListener(player, 'statusChange', ({status}) => {
    if (status === 'error') onUnplayable?.()
  })

  return (
    <VideoView
      ref={view}
      player={player}
      nativeControls={plays}
      contentFit="contain"
      onFullscreenEnter={() => player.play()}
      onFullscreenExit={() => {
        player.pause()
        // The parent should set plays to false here. If it stayed true, the next press would
        // change nothing and the effect above would not open the full screen again.
        onClosed?.()
      }}
      style={StyleSheet.absoluteFill}
    />
  )
}
