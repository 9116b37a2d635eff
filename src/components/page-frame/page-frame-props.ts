export interface PageFrameProps {
  url: string
  /** What the page is, for screen readers. */
  title: string
  /** Also called when the page couldn't be loaded. */
  onLoadEnd?: () => void
}
