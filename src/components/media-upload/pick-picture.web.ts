import {FILE_PICKER_TYPE_IMAGE} from '@/core/settings/constants'
import {launchBrowserPicker} from './launch-browser-picker'

/** Keeps the middle, in the picture's own resolution and format. */
const cropToSquare = async (file: File): Promise<Blob> => {
  const picture = await createImageBitmap(file)
  const side = Math.min(picture.width, picture.height)
  if (side === Math.max(picture.width, picture.height)) return file

  const canvas = new OffscreenCanvas(side, side)
  canvas
    .getContext('2d')
    ?.drawImage(picture, (side - picture.width) / 2, (side - picture.height) / 2)
  return canvas.convertToBlob({type: file.type, quality: 0.9})
}

// The page's content policy lets it show a picture by such an address, but not read it.
const picked = new Map<string, Blob>()

/** Lets the person choose a picture, and gives the address of its square; nothing when they choose none. */
export const pickPicture = async () => {
  const file = await launchBrowserPicker(FILE_PICKER_TYPE_IMAGE)
  if (!file) return undefined
  // Whether a picture that this browser can't read will do is for the server to say.
  const square = await cropToSquare(file).catch(() => file)
  const address = URL.createObjectURL(square)
  picked.set(address, square)
  return address
}

/** What is uploaded of a picture that is known by its address. */
export const createLocalFile = async (address: string) => {
  const square = picked.get(address)
  if (square) return square
  const response = await fetch(address)
  if (!response.ok) throw new Error(`The picture answered ${response.status}`)
  return response.blob()
}
