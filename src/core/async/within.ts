import {timeout} from './timeout'

/** Fails when the promise takes longer, for what may never settle. */
export const within = <T>(milliseconds: number, promise: Promise<T>) =>
  Promise.race([
    promise,
    timeout(milliseconds).then((): never => {
      throw new Error(`No answer within ${milliseconds} ms`)
    }),
  ])
