import {NavigationContext} from '@react-navigation/native'
import {useCallback, useContext, useEffect, useRef} from 'react'

/** Tells late answers whether whoever has asked is still looking at the screen that asked. */
export const useIsHere = () => {
  const navigation = useContext(NavigationContext)
  const isMounted = useRef(true)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])
  return useCallback(() => isMounted.current && navigation?.isFocused() !== false, [navigation])
}
