import {useLayoutEffect, useRef} from 'react'
import type {TextInput} from 'react-native'

import {isNative} from '@/core/device/platform'

/**
 * For a field that may have the focus as soon as it is there: one writes on behind its words. Phones do so by themselves,
 * browsers begin a text of several lines in front.
 */
export const useCursorAtEnd = () => {
  const field = useRef<TextInput>(null)

  useLayoutEffect(() => {
    if (isNative) return
    const element: unknown = field.current
    if (element === document.activeElement && element instanceof HTMLTextAreaElement) {
      element.setSelectionRange(element.value.length, element.value.length)
    }
  }, [])

  return field
}
