import {type RefObject, useEffect, useRef} from 'react'
import type {View} from 'react-native'

import {isFocusFree} from './is-focus-free'

/** Whoever comes back to a screen by keyboard goes on from the row or button that led away. */
export const useReturningFocus = (screen: RefObject<View | null>, isOpen: boolean) => {
  const last = useRef<HTMLElement>(undefined)

  useEffect(() => {
    const element = screen.current as HTMLElement | null
    const remember = ({target}: FocusEvent) => {
      last.current = target as HTMLElement
    }
    element?.addEventListener('focusin', remember)
    return () => element?.removeEventListener('focusin', remember)
  }, [screen])

  useEffect(() => {
    // A field would open the keypad of a phone.
    if (isOpen && isFocusFree() && !last.current?.matches('input, textarea')) {
      last.current?.focus({preventScroll: true})
    }
  }, [isOpen])
}
