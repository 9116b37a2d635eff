import {useEffect, useRef} from 'react'
import type {Text, View} from 'react-native'

import {isNative} from '@/core/device/platform'
import {isFocusFree} from '@/navigation/is-focus-free'

/**
 * For the title of what opens: whoever has come by keyboard, or listens, goes on there. What led to it lies beneath, or
 * is gone.
 */
export const useArrivingFocus = <Title extends Text | View = Text>(isThere = true) => {
  const ref = useRef<Title>(null)

  useEffect(() => {
    if (isNative || !isThere) return
    // Later: a field may take the focus, and the screen before gives it up once this one is drawn.
    const turn = setTimeout(() => {
      const element = ref.current as HTMLElement | null
      if (isFocusFree()) element?.focus({preventScroll: true})
    })
    return () => clearTimeout(turn)
  }, [isThere])

  return {ref, tabIndex: -1 as const}
}
