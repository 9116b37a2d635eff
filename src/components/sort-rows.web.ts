import type {LegendListRef} from '@legendapp/list/react-native'

/**
 * Puts the rows into the page from the oldest to the newest, for screen readers and for whoever marks
 * a text. The list keeps that order itself, but begins with the newest.
 */
export const sortRows = ({getState}: LegendListRef) => {
  const {data, elementAtIndex} = getState()
  // Also those that the list has drawn beyond what it counts as near.
  for (const index of data.keys()) {
    const row = elementAtIndex(index) as unknown as HTMLElement | undefined
    row?.parentElement?.append(row)
  }
}
