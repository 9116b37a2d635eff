/** In milliseconds. */
export interface PlaybackStatus {
  isPlaying: boolean
  position: number
  /** 0 while it isn't known. */
  duration: number
}

export interface FilmProps {
  url: string
  onLoad: () => void
  onError: (error: unknown) => void
  onPlaybackStatusUpdate: (status: PlaybackStatus) => void
}
