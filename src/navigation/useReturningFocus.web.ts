import {type RefObject, useEffect, useRef} from 'react'
import type {View} from 'react-native'

import {isFocusFree} from './is-focus-free'

const stopsIn = (element: HTMLElement | null) => [
  ...(element?.querySelectorAll<HTMLElement>('a, button, input, textarea, [tabindex="0"]') ?? []),
]

/**
 * Whoever comes back to a screen by keyboard goes on from the row or button that led away. Where something else takes its
 * place, `orNext` leads there.
 */
export const useReturningFocus = (
  screen: RefObject<View | null>,
  isOpen: boolean,
  orNext = false,
) => {
  const last = useRef<HTMLElement>(undefined)
  const position = useRef(0)

  useEffect(() => {
    const element = screen.current as HTMLElement | null
    const remember = ({target}: FocusEvent) => {
      last.current = target as HTMLElement
      position.current = stopsIn(element).indexOf(last.current)
    }
    element?.addEventListener('focusin', remember)
    return () => element?.removeEventListener('focusin', remember)
  }, [screen])

  useEffect(() => {
    if (!isOpen || !isFocusFree()) return
    if (orNext && last.current?.isConnected === false) {
      const stops = stopsIn(screen.current as HTMLElement | null)
      last.current = stops[position.current] ?? stops.at(-1)
    }
    // A field would open the keypad of a phone.
    if (!last.current?.matches('input, textarea')) last.current?.focus({preventScroll: true})
  }, [screen, isOpen, orNext])
}
