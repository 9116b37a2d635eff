export interface Point {
  x: number
  y: number
}

/** How a picture lies in its frame: its size, and how far its middle is from the frame's. */
export interface Zoom extends Point {
  scale: number
}

export interface Frame {
  width: number
  height: number
}

export const unzoomed: Zoom = {scale: 1, x: 0, y: 0}

const between = (least: number, value: number, most: number) =>
  Math.min(most, Math.max(least, value))

/** Between 1 and 3 times as large; what lies under the point stays there, and no gap opens at the edges. */
export const zoomAround = ({scale, x, y}: Zoom, factor: number, at: Point, frame: Frame): Zoom => {
  const next = between(1, scale * factor, 3)
  const reachX = ((next - 1) * frame.width) / 2
  const reachY = ((next - 1) * frame.height) / 2
  return {
    scale: next,
    x: between(-reachX, at.x - ((at.x - x) * next) / scale, reachX),
    y: between(-reachY, at.y - ((at.y - y) * next) / scale, reachY),
  }
}

const middle = (fingers: Point[]): Point => ({
  x: fingers.reduce((sum, {x}) => sum + x, 0) / fingers.length,
  y: fingers.reduce((sum, {y}) => sum + y, 0) / fingers.length,
})

const spread = ([first, second]: Point[]) =>
  first && second ? Math.hypot(first.x - second.x, first.y - second.y) : 1

/** The picture goes where one finger drags it, and grows as two part. */
export const followFingers = (zoom: Zoom, before: Point[], after: Point[], frame: Frame): Zoom => {
  if (before.length !== after.length) return zoom
  const from = middle(before)
  const to = middle(after)
  const dragged = {...zoom, x: zoom.x + to.x - from.x, y: zoom.y + to.y - from.y}
  return zoomAround(dragged, spread(after) / (spread(before) || 1), to, frame)
}
