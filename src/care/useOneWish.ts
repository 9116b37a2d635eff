import {useRef} from 'react'

import {isRefused} from '@/api-clients/refusal'

/**
 * One sheet makes one thing. A try that seemed to fail may have lost its answer only, so whoever changes the date or the
 * words before the next one would get both: the first is withdrawn then.
 */
export const useOneWish = <Wish>(
  make: (wish: Wish) => Promise<unknown>,
  withdraw: (wish: Wish) => Promise<unknown>,
) => {
  const last = useRef<Wish>(undefined)
  return async (wish: Wish) => {
    const {current} = last
    if (current && JSON.stringify(current) !== JSON.stringify(wish)) await withdraw(current)
    last.current = wish
    try {
      await make(wish)
    } catch (error) {
      // Nothing of this wish stands there. What would be withdrawn is a colleague's.
      if (isRefused(error)) last.current = undefined
      throw error
    }
  }
}
