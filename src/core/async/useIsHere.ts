import {useEffect, useRef} from 'react'

/** Tells late answers whether the screen that asked is still there. */
export const useIsHere = () => {
  const isHere = useRef(true)
  useEffect(() => {
    isHere.current = true
    return () => {
      isHere.current = false
    }
  }, [])
  return isHere
}
