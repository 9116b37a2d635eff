import {FILE_PICKER_TYPE_IMAGE, FILE_PICKER_TYPE_MEDIA} from '@/core/settings/constants'
import type {MediaType} from './picked-media'

const typesByEnding: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  heic: 'image/heic',
  gif: 'image/gif',
  webp: 'image/webp',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
  pdf: 'application/pdf',
}

/** The file's own type, or else what its address ends with. */
export const getFileMIMEType = (file?: {uri?: unknown}) => {
  const uri = file?.uri
  if (uri instanceof Blob) return uri.type
  if (typeof uri !== 'string') return undefined
  const ending =
    uri
      .replace(/[?#].*/, '')
      .split('.')
      .pop() ?? ''
  return typesByEnding[ending.toLowerCase()] ?? 'image/jpeg'
}

export const toMediaType = (mimeType = ''): MediaType =>
  mimeType.startsWith('image/') ? FILE_PICKER_TYPE_IMAGE : FILE_PICKER_TYPE_MEDIA

/** Whether the file was chosen on this device. Browsers call such a file a blob. */
export const isLocalUri = (uri: string) => /^(file:\/\/|blob:)/.test(uri)

const units = ['B', 'KB', 'MB', 'GB', 'TB']

/** A size for people: 1536 is "1.5 KB". */
export const formatBytes = (bytes: number, decimals = 2) => {
  if (bytes === 0) return '0 Bytes'
  const unit = Math.min(Math.floor(Math.log(bytes) / Math.log(1024)), units.length - 1)
  return `${Number((bytes / 1024 ** unit).toFixed(Math.max(0, decimals)))} ${units[unit]}`
}
