import {timeout} from './timeout'

const longest = 15_000

/** Closing or reloading a page cuts off the answer, not the request: a slow server may still be at it. */
export const untilSettled = (sentAt: number) => timeout(Math.max(0, sentAt + longest - Date.now()))
