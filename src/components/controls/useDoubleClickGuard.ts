import {useEffect, useState} from 'react'

/** Style of what ends or deletes something: the double click that has opened it must not press it as well. */
export const useDoubleClickGuard = () => {
  const [isOver, setOver] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), 500)
    return () => clearTimeout(timer)
  }, [])
  return !isOver && ({pointerEvents: 'none'} as const)
}
