import type {TextInputKeyPressEvent} from 'react-native'

/** For a field of several lines: Enter sends, Shift+Enter begins a new line. */
export const sendOnEnter = (send: () => void) => ({
  onKeyPress: (event: TextInputKeyPressEvent) => {
    const {key, shiftKey, isComposing, keyCode} = event.nativeEvent as unknown as KeyboardEvent
    // While an input method composes, Enter accepts its word. Safari tells so by the key code only.
    if (key !== 'Enter' || shiftKey || isComposing || keyCode === 229) return
    event.preventDefault()
    send()
  },
})
