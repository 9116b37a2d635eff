import {ignoreError} from './do-nothing'

/** Runs tasks one after another, so that none reads what another is about to write. */
export const createQueue = () => {
  let last: Promise<unknown> = Promise.resolve()
  return <T>(task: () => Promise<T>): Promise<T> => {
    const result = last.then(task)
    last = result.catch(ignoreError)
    return result
  }
}
