import type {FocusEvent} from 'react-native'

import {isNative} from '@/core/device/platform'

/**
 * Marks the text of a field that gets the focus in a browser. React Native's own `selectTextOnFocus` also marks there what
 * was typed in the meantime, so that the next digit takes its place: "5" minutes instead of "45".
 */
export const selectText = ({currentTarget}: FocusEvent) => {
  if (isNative) return
  const field = currentTarget as unknown as HTMLInputElement
  const {value} = field
  // The press that gives the focus puts the cursor somewhere after that.
  setTimeout(() => {
    if (document.activeElement === field && field.value === value) field.select()
  })
}
