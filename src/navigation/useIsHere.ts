import {NavigationContext} from '@react-navigation/native'
import {useCallback, useContext} from 'react'

import {useIsMounted} from '@/core/async/useIsMounted'
import type {ScreenName} from './types'

const none: ScreenName[] = []

/** Tells late answers whether whoever has asked is still looking at the screen that asked, or at a step that follows it. */
export const useIsHere = (steps = none) => {
  const navigation = useContext(NavigationContext)
  const isMounted = useIsMounted()
  return useCallback(() => {
    const inFront = navigation?.getState().routes.at(-1)?.name
    const isFocused = navigation?.isFocused() !== false || steps.some(name => name === inFront)
    return isMounted.current && isFocused
  }, [isMounted, navigation, steps])
}
