export interface PlayerProps {
  url: string
  /** Begins to play, with the platform's own controls. */
  plays: boolean
  /** Width by height, once the film is there. */
  onReady: (aspectRatio: number) => void
  /** Also called while it plays, so that the last position is known of a film that goes with its screen. */
  onPlayingChange: (isPlaying: boolean, playedPercent?: number) => void
  /** This device can't show the film. */
  onUnplayable?: () => void
  /** The person has left the full screen of a phone. */
  onClosed?: () => void
}

/** How much of a film has been played. Nothing is known of one without a length. */
export const toPercent = (position: number, duration: number) =>
  duration > 0 ? Math.floor((position / duration) * 100) : undefined
