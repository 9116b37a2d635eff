import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useRef} from 'react'

import {isWeb} from '@/core/device/platform'
import {sessionHolder} from '@/state/store/session-holder'

/** While `isHeld` says so, whatever leads away from the screen only runs `onHeld`, which gets the way to go on. */
export const useHeldNavigation = (isHeld: () => boolean, onHeld: (leave: () => void) => void) => {
  const navigation = useContext(NavigationContext)
  const newest = useRef({isHeld, onHeld})
  newest.current = {isHeld, onHeld}

  useEffect(
    () =>
      navigation?.addListener('beforeRemove', event => {
        // A logout and a PIN lock, also those of another tab, leave nobody who could go on here.
        if (!sessionHolder.hasSession()) return
        if (!newest.current.isHeld() || event.defaultPrevented) return
        event.preventDefault()
        newest.current.onHeld(() => navigation.dispatch(event.data.action))
      }),
    [navigation],
  )
}

/** A reload and a closed tab take the screen away, too. While `isHeld` says so, the browser asks in its own words. */
export const useHeldReload = (isHeld: () => boolean) => {
  const newest = useRef(isHeld)
  newest.current = isHeld

  useEffect(() => {
    if (!isWeb) return
    const ask = (event: BeforeUnloadEvent) => {
      if (newest.current()) event.preventDefault()
    }
    window.addEventListener('beforeunload', ask)
    return () => window.removeEventListener('beforeunload', ask)
  }, [])
}

/** For a screen that would lose something: nothing takes it away without `ask`. */
export const useHeldRemoval = (isHeld: () => boolean, ask: (leave: () => void) => void) => {
  useHeldNavigation(isHeld, ask)
  useHeldReload(isHeld)
}
