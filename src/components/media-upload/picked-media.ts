import type {FILE_PICKER_TYPE_IMAGE, FILE_PICKER_TYPE_MEDIA} from '@/core/settings/constants'

/** A picture is an "image", any other file "media". */
export type MediaType = typeof FILE_PICKER_TYPE_IMAGE | typeof FILE_PICKER_TYPE_MEDIA

/** What pictures are cut to: 85 to 44, or a square. Otherwise the person is free. */
export type AspectRatio = 'landscape' | 'portrait'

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
