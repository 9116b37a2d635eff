import type {LegendListRef} from '@legendapp/list/react-native'
import type {RefObject} from 'react'

/**
 * Puts the rows into the page from the oldest to the newest, for screen readers and for whoever marks
 * a text. The list keeps that order itself, but begins with the newest.
 */
export const sortRows = ({getState}: LegendListRef) => {
  const {data, elementAtIndex} = getState()
  // Also those that the list has drawn beyond what it counts as near.
  const rows = [...data.keys()].flatMap(index => {
    const row = elementAtIndex(index) as unknown as HTMLElement | undefined
    return row ?? []
  })
  // Whoever moves loses the focus, so the others go around that row.
  const focused = rows.findIndex(row => row.contains(document.activeElement))
  rows.forEach((row, index) => {
    if (index < focused) rows[focused]?.before(row)
    if (index > focused) row.parentElement?.append(row)
  })
}

/** After scrolling, the list sorts its rows late: whoever presses Tab before would skip some. */
export const sortRowsOnTab = (list: RefObject<LegendListRef | null>) => ({
  onKeyDown: ({key}: {key: string}) => {
    if (key === 'Tab' && list.current) sortRows(list.current)
  },
})
