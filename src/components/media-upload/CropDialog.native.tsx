import type {CropDialogProps} from './crop-dialog-props'

/** The phone's own picker has cut the picture. */
export const CropDialog = (_: CropDialogProps) => null
