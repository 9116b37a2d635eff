import type {Frame} from './crop-frame'

/** Cuts in the picture's own resolution and format. What is kept whole stays the very file. */
export const cutPicture = (file: File, picture: ImageBitmap, frame: Frame, scale: number) => {
  const width = Math.round(frame.width * scale)
  const height = Math.round(frame.height * scale)
  if (width >= picture.width && height >= picture.height) return file

  const canvas = new OffscreenCanvas(width, height)
  canvas.getContext('2d')?.drawImage(picture, -frame.x * scale, -frame.y * scale)
  return canvas.convertToBlob({type: file.type, quality: 0.9})
}
