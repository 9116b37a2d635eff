/*
 * Plays a series of lists through useJustMoved and checks which rows it reports as moved. Each
 * letter stands for one contact, and its position for the row.
 */
import {renderHook} from '@testing-library/react'

import type {Contact} from '@/state/records/contact'
import {useJustMoved} from './useJustMoved'

const toContacts = (ids: string) => [...ids].map(id => ({id}) as Contact)

test.each([
  ['has been there for a while', ['abc', 'bac'], '', 300, 'abc', ''],
  ['has just taken the place of another', ['abc', 'bac'], '', 100, 'abc', 'ab'],
  ['is still where it was after a second refresh', ['abc', 'bac', 'bac'], '', 100, 'abc', 'ab'],
  ['was pushed down by a new one', ['ab', 'cab'], '', 0, 'abc', 'ca'],
  ['comes with the first load', ['', 'abc'], '', 0, 'abc', ''],
  ['was searched for', ['abc', 'cb'], 'c', 0, 'bc', ''],
])('a row that %s', (_, [first = '', ...later], wish, pause, ids, moved) => {
  vi.useFakeTimers()
  const {result, rerender} = renderHook(props => useJustMoved(props.shown, props.wish), {
    initialProps: {shown: toContacts(first), wish: ''},
  })
  // The fake clock stands still between these renders, so only `pause` counts. From 'abc' to
  // 'bac', a and b stand in each other's place while c keeps its own, which gives 'ab'.
  for (const next of later) rerender({shown: toContacts(next), wish})
  vi.advanceTimersByTime(pause)
  expect(
    toContacts(ids)
      .filter(result.current)
      .map(({id}) => id)
      .sort()
      .join(''),
  ).toBe([...moved].sort().join(''))
  vi.useRealTimers()
})
