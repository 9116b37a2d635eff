import type {FILE_PICKER_TYPE_IMAGE, FILE_PICKER_TYPE_MEDIA} from '@/core/settings/constants'

/** A picture is an "image", any other file "media". */
export type MediaType = typeof FILE_PICKER_TYPE_IMAGE | typeof FILE_PICKER_TYPE_MEDIA

/** What pictures are cut to, width by height. Otherwise the person is free. */
export const aspectRatios = {
  landscape: [85, 44] as [number, number],
  portrait: [1, 1] as [number, number],
}
export type AspectRatio = keyof typeof aspectRatios

export interface MediaWishes {
  onlyImages?: boolean
  aspectRatio?: AspectRatio
}

export interface PickedMedia {
  uri: string
  type: MediaType
  /** The file itself, where a browser gives one. It isn't cut yet. */
  file?: File
}
