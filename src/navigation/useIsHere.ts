import {NavigationContext} from '@react-navigation/native'
import {useCallback, useContext} from 'react'

import {useIsMounted} from '@/core/async/useIsMounted'
import type {ScreenName} from './types'

const none: ScreenName[] = []

/** Tells whether the screen is in front, or a step that follows it. */
export const useIsInFront = (steps = none) => {
  const navigation = useContext(NavigationContext)
  return useCallback(() => {
    const inFront = navigation?.getState().routes.at(-1)?.name
    return navigation?.isFocused() !== false || steps.some(name => name === inFront)
  }, [navigation, steps])
}

/** Tells late answers whether whoever has asked is still looking at what asked, which may be a sheet of the screen. */
export const useIsHere = (steps = none) => {
  const isInFront = useIsInFront(steps)
  const isMounted = useIsMounted()
  return useCallback(() => isMounted.current && isInFront(), [isMounted, isInFront])
}
