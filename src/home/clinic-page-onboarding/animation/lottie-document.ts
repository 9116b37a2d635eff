/** What the app itself reads and changes of an animation. */
export interface LottieDocument {
  w: number
  h: number
  assets: {u?: string; p?: string; layers?: CaptionLayer[]}[]
}

interface CaptionLayer {
  ks?: {p: {k: number[]}}
  /** The text's look at each moment from which it changes; `lh` is the height of a line. */
  t?: {d: {k: {s: {lh: number}}[]}}
}

export interface LottiePlayerProps {
  src: LottieDocument
  autoplay?: boolean
  loop?: boolean
}
