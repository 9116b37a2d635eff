import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useRef, useState} from 'react'

/**
 * Counts how often the screen has come to the front. As the key of its content it lets that begin anew: the screen may
 * have waited beneath others since the login of somebody else.
 */
export const useOpenings = () => {
  const [openings, setOpenings] = useState(1)
  const hasLeft = useRef(false)

  useFocusEffect(
    useCallback(() => {
      if (hasLeft.current) setOpenings(count => count + 1)
      return () => {
        hasLeft.current = true
      }
    }, []),
  )
  return openings
}
