import type {ReactNode} from 'react'

export interface LayerProps {
  /** False while it leaves: what lies beneath can be used again from then on. */
  isOpen: boolean
  /** True once nothing of it is to be seen any more. */
  hasLeft?: boolean
  /** Called on iPhones, which then take a moment to close its window. */
  onClosed?: () => void
  /** What the layer is for, in words for screen readers. */
  label?: string
  /** Escape, or the phone's or the browser's back button. */
  onRequestClose: () => void
  children: ReactNode
}
