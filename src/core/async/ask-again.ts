import {timeout} from './timeout'

/** For calls that may come twice. A shaky network cuts off single ones, which `fetch` reports as a `TypeError`. */
export const askAgain = async <Answer>(
  ask: () => Promise<Answer>,
  pauses = [300, 900],
): Promise<Answer> => {
  for (const pause of pauses) {
    try {
      return await ask()
    } catch (error) {
      if (!(error instanceof TypeError)) throw error
      await timeout(pause)
    }
  }
  return ask()
}
