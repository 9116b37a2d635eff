import type {ImageSource} from '@/state/attachment-viewer'

/** Phones send the headers themselves. */
export const useLoadedImage = (source: ImageSource, _onFailed: () => void) => source
