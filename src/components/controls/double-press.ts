interface Press {
  /** How many clicks a browser has counted, none for a key. */
  detail?: number
  pointerType?: string
  pageX?: number
  pageY?: number
  /** When it happened, in browsers. A slow phone may get to it much later. */
  timeStamp?: number
  /** The same in the phones' apps. */
  timestamp?: number
}

const LONGEST_PAUSE = 500
const FINGERTIP = 24

/** The last that was no second half: whoever goes on pressing after that pause means it. */
let last = {target: '', at: 0, x: 0, y: 0}

/** Browsers count the clicks of a mouse. Those of a finger follow each other at one place. */
const isSecondHalf = (
  {detail, pointerType, pageX = Number.NaN, pageY = Number.NaN}: Press,
  at: number,
) => {
  if (detail === 0) return false
  const isSoon = Math.abs(at - last.at) < LONGEST_PAUSE
  // For a second click, computers wait as long as their owner needs.
  if (pointerType === 'mouse') return detail === 2 || (Number(detail) > 2 && isSoon)
  return isSoon && Math.hypot(pageX - last.x, pageY - last.y) < FINGERTIP
}

/**
 * Called at each press. The second half of a double one is stray when the first was for something else, which has made
 * room for this.
 */
export const notePress = (target: string, press: Press) => {
  const {pageX: x = 0, pageY: y = 0, timeStamp, timestamp: at = timeStamp ?? 0} = press
  const isSecond = isSecondHalf(press, at)
  const isStray = isSecond && target !== last.target
  if (!isSecond) last = {target, at, x, y}
  return {isSecond, isStray}
}
