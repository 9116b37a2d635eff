import {NavigationContext} from '@react-navigation/native'
import {useCallback, useContext, useEffect, useRef} from 'react'

import type {ScreenName} from './types'

const none: ScreenName[] = []

/** Tells late answers whether whoever has asked is still looking at the screen that asked, or at a step that follows it. */
export const useIsHere = (steps = none) => {
  const navigation = useContext(NavigationContext)
  const isMounted = useRef(true)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])
  return useCallback(() => {
    const inFront = navigation?.getState().routes.at(-1)?.name
    const isFocused = navigation?.isFocused() !== false || steps.some(name => name === inFront)
    return isMounted.current && isFocused
  }, [navigation, steps])
}
