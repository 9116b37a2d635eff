import {timeout} from './timeout'

/** Links and notifications wake phones up, which take a few seconds to find their network. */
export const untilNetworkIsBack = [300, 900, 2_000, 4_000]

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
