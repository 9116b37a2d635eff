import {useEffect, useRef} from 'react'

/** Tells late answers whether the component that asked is still there, be it in front or not. */
export const useIsMounted = () => {
  const isMounted = useRef(true)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])
  return isMounted
}
