import type {SyntheticEvent} from 'react'

import {isMotionReduced} from '@/core/device/reduced-motion'
import type {FilmProps} from './film-props'

/** A silent film that starts by itself and never ends. For whoever asks for less movement it stands still. */
export function Film({url, onLoad, onError, onPlaybackStatusUpdate}: FilmProps) {
  const report = ({currentTarget}: SyntheticEvent<HTMLVideoElement>) => {
    const {paused, currentTime, duration} = currentTarget
    onPlaybackStatusUpdate({
      isPlaying: !paused,
      position: currentTime * 1000,
      duration: Number.isFinite(duration) ? duration * 1000 : 0,
    })
  }

  return (
    <video
      src={url}
      muted
      loop
      autoPlay={!isMotionReduced()}
      playsInline
      disablePictureInPicture
      aria-hidden
      tabIndex={-1}
      onLoadedData={onLoad}
      onError={({currentTarget}) => onError(currentTarget.error)}
      onPlaying={report}
      style={{width: '100%', height: '100%', objectFit: 'cover'}}
    />
  )
}
