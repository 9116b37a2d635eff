import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useRef} from 'react'

import {isWeb} from '@/core/device/platform'

/** While `isHeld` says so, whatever would take the screen away only leads to `ask`, which gets the way to go on. */
export const useHeldRemoval = (isHeld: () => boolean, ask: (leave: () => void) => void) => {
  const navigation = useContext(NavigationContext)
  const newest = useRef({isHeld, ask})
  newest.current = {isHeld, ask}

  useEffect(
    () =>
      navigation?.addListener('beforeRemove', event => {
        if (!newest.current.isHeld() || event.defaultPrevented) return
        event.preventDefault()
        newest.current.ask(() => navigation.dispatch(event.data.action))
      }),
    [navigation],
  )

  // A reload and a closed tab take the screen away, too. The browser asks in its own words.
  useEffect(() => {
    if (!isWeb) return
    const ask = (event: BeforeUnloadEvent) => {
      if (newest.current.isHeld()) event.preventDefault()
    }
    window.addEventListener('beforeunload', ask)
    return () => window.removeEventListener('beforeunload', ask)
  }, [])
}
