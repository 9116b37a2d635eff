import type {TextInputKeyPressEvent} from 'react-native'

import {isNative} from '@/core/device/platform'

/** One without another way to a new line. Asked at each press: a laptop's keyboard can be taken off. */
const hasTouchKeyboard = () => isNative || matchMedia('(pointer: coarse)').matches

const onEnter = (send: () => void, needsCtrl: () => boolean) => ({
  onKeyPress: (event: TextInputKeyPressEvent) => {
    const {key, shiftKey, ctrlKey, metaKey, isComposing, keyCode} =
      event.nativeEvent as unknown as KeyboardEvent
    // While an input method composes, Enter accepts its word. Safari tells so by the key code only.
    if (key !== 'Enter' || shiftKey || isComposing || keyCode === 229) return
    if (needsCtrl() && !ctrlKey && !metaKey) return
    event.preventDefault()
    send()
  },
})

/** For a field of several lines: Enter sends, Shift+Enter begins a new line. A touch keyboard does only the latter. */
export const sendOnEnter = (send: () => void) => onEnter(send, hasTouchKeyboard)

/** For letters: Enter belongs to the text, and only Ctrl or ⌘ with it sends. */
export const sendOnCtrlEnter = (send: () => void) => onEnter(send, () => true)
