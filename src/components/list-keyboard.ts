import {isNative} from '@/core/device/platform'

/**
 * For long lists: with the keyboard open, a press reaches its row at once, and scrolling closes the keyboard. In browsers
 * the list would hand both on to the page, which knows neither.
 */
export const listKeyboard = isNative
  ? ({keyboardShouldPersistTaps: 'handled', keyboardDismissMode: 'on-drag'} as const)
  : {}
