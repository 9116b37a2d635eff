import {getOwnLoginId} from '@/backend/session/stored-logins'
import {keepFile, readFile, removeFile} from '@/core/device/kept-files'
import {FILE_PICKER_TYPE_IMAGE, FILE_PICKER_TYPE_MEDIA} from '@/core/settings/constants'
import {toMediaType} from './file-facts'
import {launchBrowserPicker} from './launch-browser-picker'
import type {MediaWishes, PickedMedia} from './picked-media'

// The page's content policy lets it show a file by such an address, but not read it.
const files = new Map<string, Blob>()

/** Gives the file an address that this page knows it by. */
export const toAddress = (file: Blob) => {
  const address = URL.createObjectURL(file)
  files.set(address, file)
  return address
}

/** For what somebody is still writing: the file can be had again after a reload. */
export const keepLocalFile = async (address: string) => {
  const file = files.get(address)
  if (file) await keepFile(address, file, getOwnLoginId())
}

/** The address by which this page knows a file that an earlier one has kept; nothing when it is lost. */
export const reopenLocalFile = async (address: string) => {
  if (files.has(address)) return address
  const file = await readFile(address)
  if (!file) return undefined
  const own = toAddress(file)
  await keepFile(own, file, getOwnLoginId())
  await removeFile(address)
  return own
}

/** Lets the person choose a picture, or a film where wished; nothing when they choose none. */
export const pickMedia = async ({onlyImages}: MediaWishes): Promise<PickedMedia | undefined> => {
  const file = await launchBrowserPicker(
    onlyImages ? FILE_PICKER_TYPE_IMAGE : FILE_PICKER_TYPE_MEDIA,
  )
  return file && {uri: toAddress(file), type: toMediaType(file.type), file}
}

/** What is uploaded of a file that is known by its address. */
export const createLocalFile = async (address: string) => {
  const own = files.get(address)
  if (own) return own
  const response = await fetch(address)
  if (!response.ok) throw new Error(`The picture answered ${response.status}`)
  return response.blob()
}
