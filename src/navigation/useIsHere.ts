import {NavigationContext} from '@react-navigation/native'
import {useCallback, useContext} from 'react'

import {useIsMounted} from '@/core/async/useIsMounted'
import type {ScreenName} from './types'

const none: ScreenName[] = []

/**
 * Tells late answers whether whoever has asked is still looking at what asked, which may be a sheet of the screen, or at a
 * step that follows it.
 */
export const useIsHere = (steps = none) => {
  const navigation = useContext(NavigationContext)
  const isMounted = useIsMounted()
  return useCallback(() => {
    const inFront = navigation?.getState().routes.at(-1)?.name
    const isInFront = navigation?.isFocused() !== false || steps.some(name => name === inFront)
    return isMounted.current && isInFront
  }, [isMounted, navigation, steps])
}
