import {useEffect, useRef} from 'react'
import type {View} from 'react-native'

/** Takes the keyboard's focus into what has opened, and back to where it came from afterwards. */
export const useFocusInside = (isOpen: boolean) => {
  const first = useRef<View>(null)

  useEffect(() => {
    if (!isOpen) return
    const opener = document.activeElement
    first.current?.focus()
    return () => (opener as HTMLElement | null)?.focus()
  }, [isOpen])

  return first
}
