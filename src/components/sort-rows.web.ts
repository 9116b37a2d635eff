import type {LegendListRef} from '@legendapp/list/react-native'
import {type RefObject, useLayoutEffect} from 'react'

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
  if (!rows.length) return
  // Browsers scroll to the row with the focus when it moves, or take the focus away: so the others go around it.
  const focused = Math.max(
    rows.findIndex(row => row.contains(document.activeElement)),
    0,
  )
  rows.slice(0, focused + 1).reduceRight((next, row) => {
    if (next.previousElementSibling !== row) next.before(row)
    return row
  })
  rows.slice(focused).reduce((last, row) => {
    if (last.nextElementSibling !== row) last.after(row)
    return row
  })
}

/**
 * The list sorts its rows late, and moves the one with the focus, too. While one has it, the list has to find them sorted:
 * otherwise it would scroll to that row by itself, and Tab would skip some.
 */
export const useSortedRows = (list: RefObject<LegendListRef | null>) => {
  const sort = () => {
    const {current} = list
    const view = current?.getScrollableNode() as unknown as HTMLElement | undefined
    const {activeElement} = document
    // Whoever marks a text gives the focus to the list itself, and loses what is marked when its rows move.
    if (current && activeElement !== view && view?.contains(activeElement)) sortRows(current)
  }
  // The list begins to listen in an effect: whoever does so before it sorts first.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useLayoutEffect(
    () => list.current?.getState().listen('lastPositionUpdate', () => setTimeout(sort)),
    [],
  )
  return {onFocus: sort, onKeyDown: ({key}: {key: string}) => key === 'Tab' && sort()}
}
