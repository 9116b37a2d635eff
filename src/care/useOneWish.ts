import {useRef} from 'react'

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
    await make(wish)
  }
}
