import type {AspectRatio} from './picked-media'

export interface CropDialogProps {
  /** Open while there is one. */
  file?: File
  title: string
  aspectRatio?: AspectRatio
  onCropped: (address: string) => void
  onCancel: () => void
  /** The file is damaged, or no picture at all. */
  onUnreadable: () => void
}
