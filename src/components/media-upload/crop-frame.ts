export interface Size {
  width: number
  height: number
}
/** The part of a picture that is kept. */
export interface Frame extends Size {
  x: number
  y: number
}
/** Which way a corner lies from the frame's middle. */
export interface Corner {
  x: -1 | 1
  y: -1 | 1
}

const smallest = 48

const limit = (value: number, least: number, most: number) =>
  Math.max(Math.min(value, most), Math.min(least, most))

/** As much of the picture as has the ratio, from its middle. */
export const largestFrame = ({width, height}: Size, ratio = width / height): Frame => {
  const kept = {width: Math.min(width, height * ratio), height: Math.min(height, width / ratio)}
  return {...kept, x: (width - kept.width) / 2, y: (height - kept.height) / 2}
}

/** Moves the frame as far as the picture reaches. */
export const moveFrame = (frame: Frame, x: number, y: number, picture: Size): Frame => ({
  ...frame,
  x: limit(frame.x + x, 0, picture.width - frame.width),
  y: limit(frame.y + y, 0, picture.height - frame.height),
})

/** Pulls one corner; the opposite one stays where it is. */
export const pullCorner = (
  frame: Frame,
  corner: Corner,
  x: number,
  y: number,
  picture: Size,
  ratio?: number,
): Frame => {
  const right = frame.x + frame.width
  const bottom = frame.y + frame.height
  const room = {
    width: corner.x > 0 ? picture.width - frame.x : right,
    height: corner.y > 0 ? picture.height - frame.y : bottom,
  }
  let width = limit(frame.width + corner.x * x, smallest, room.width)
  let height = limit(frame.height + corner.y * y, smallest, room.height)
  if (ratio) {
    width = limit(
      Math.max(width, height * ratio),
      smallest,
      Math.min(room.width, room.height * ratio),
    )
    height = width / ratio
  }
  return {
    width,
    height,
    x: corner.x > 0 ? frame.x : right - width,
    y: corner.y > 0 ? frame.y : bottom - height,
  }
}
