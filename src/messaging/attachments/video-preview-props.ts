export interface VideoPreviewProps {
  address: string
  /** What a screen reader calls the button that plays it. */
  label: string
  onFailed: () => void
  /** A browser doesn't know every kind of video. */
  onUnknown: () => void
}
