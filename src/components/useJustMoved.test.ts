/*
 * Checks when the rows of a re-sorted list count as just moved, under fake timers so that the
 * pauses are exact. A row is one letter and a string is the list from top to bottom, so a rerender
 * with another string is a refresh. After the pause the rows are filtered with `hasJustMoved`, and
 * the letters that remain are compared with the expected ones.
 */
import {renderHook} from '@testing-library/react'

import type {PointerEvent} from 'react-native'

import {useJustMoved} from './useJustMoved'

const mouse = {nativeEvent: {pointerType: 'mouse'}} as PointerEvent

/** Before any banner of another test. */
const longAgo = 1e6

// Only a place that another row held before counts: from `ab` to `cab`, c takes the place of a and
// a that of b, while b lands where nobody stood, hence `ca`.
test.each([
  ['has been there for a while', ['abc', 'bac'], '', 600, ''],
  ['has just taken the place of another', ['abc', 'bac'], '', 400, 'ba'],
  ['is still where it was after a second refresh', ['abc', 'bac', 'bac'], '', 100, 'ba'],
  ['is back where another has just stood', ['abc', 'bac', 'abc'], '', 100, 'ab'],
  ['was pushed down by a new one', ['ab', 'cab'], '', 0, 'ca'],
  ['comes with the first load', ['', 'abc'], '', 0, ''],
  ['has moved right after the first load', ['', 'abc', 'bac'], '', 0, 'ba'],
  ['was searched for', ['abc', 'cb'], 'c', 0, ''],
])('a row that %s', (_, [first = '', ...later], wish, pause, moved) => {
  vi.useFakeTimers({now: longAgo})
  const {result, rerender} = renderHook(props => useJustMoved([...props.rows], props.wish), {
    initialProps: {rows: first, wish: ''},
  })
  for (const rows of later) rerender({rows, wish})
  vi.advanceTimersByTime(pause)
  // The hand was on its way when the rows moved.
  result.current.onPointerEnter(mouse)
  const rows = [...(later.at(-1) ?? '')]
  expect(rows.filter(result.current.hasJustMoved).join('')).toBe(moved)
})

test('a row that has stood still for a while may be pressed, however busy the others are', () => {
  vi.useFakeTimers({now: longAgo})
  const {result, rerender} = renderHook(rows => useJustMoved([...rows]), {initialProps: 'abcd'})
  // At the end a last changed its place 800 ms ago, beyond the limit of 500, but b and c only 200
  // ms ago.
  for (const rows of ['bcad', 'cbad', 'bcad', 'cbad']) {
    rerender(rows)
    vi.advanceTimersByTime(200)
  }
  expect([...'cbad'].filter(result.current.hasJustMoved).join('')).toBe('cb')
})

// In a picker the end of a search holds for the whole list and for 1000 ms, so 900 gives all four
// letters and 1100 none.
test.each([
  ['just now', 900, 'abcd'],
  ['for a while', 1_100, ''],
  ['by hand, as on the patients’ own list', 0, '', false],
])('rows that have been back from a search %s', (_, pause, moved, isPicker = true) => {
  vi.useFakeTimers({now: longAgo})
  const {result, rerender} = renderHook(
    props => useJustMoved([...props.rows], props.search, isPicker),
    {initialProps: {rows: 'ac', search: 'a'}},
  )
  rerender({rows: 'abcd', search: ''})
  vi.advanceTimersByTime(pause)
  expect([...'abcd'].filter(result.current.hasJustMoved).join('')).toBe(moved)
})
