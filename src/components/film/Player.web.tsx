import {useEffect, useRef} from 'react'

import {ignoreError} from '@/core/async/do-nothing'
import {type PlayerProps, toPercent} from './player-props'

export function Player({url, plays, onReady, onPlayingChange, onUnplayable}: PlayerProps) {
  const video = useRef<HTMLVideoElement>(null)

  useEffect(() => {
    if (plays) video.current?.play().catch(ignoreError)
    else video.current?.pause()
  }, [plays])

  const report = (isPlaying: boolean) => {
    const {currentTime = 0, duration = 0} = video.current ?? {}
    onPlayingChange(isPlaying, toPercent(currentTime, duration))
  }

  return (
    // biome-ignore lint/a11y/useMediaCaption: people's own films have no captions
    <video
      ref={video}
      // An iPhone shows no frame before it is asked for one.
      src={`${url}#t=0.001`}
      preload="metadata"
      playsInline
      controls={plays}
      tabIndex={plays ? 0 : -1}
      onLoadedMetadata={({currentTarget: {videoWidth, videoHeight}}) => {
        // A browser that knows the sound but not the pictures finds them without a width.
        if (videoWidth) onReady(videoWidth / videoHeight)
        else onUnplayable?.()
      }}
      onPlay={() => report(true)}
      onPause={() => report(false)}
      onTimeUpdate={({currentTarget: {paused}}) => report(!paused)}
      onError={() => onUnplayable?.()}
      style={{width: '100%', height: '100%', objectFit: 'contain'}}
    />
  )
}
