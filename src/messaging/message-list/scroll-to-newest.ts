import type {LegendListRef} from '@legendapp/list/react-native'

/** Asks where the list stands: its own "isAtEnd" can still mean the time before the last message. */
export const scrollToNewest = (list: LegendListRef) => {
  const {scroll, scrollLength, contentLength} = list.getState()
  if (contentLength - scrollLength - scroll > 1) list.scrollToEnd({animated: false})
}
