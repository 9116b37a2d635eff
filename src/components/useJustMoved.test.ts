import {renderHook} from '@testing-library/react'

import {useJustMoved} from './useJustMoved'

test.each([
  ['has been there for a while', ['abc', 'bac'], '', 300, ''],
  ['has just taken the place of another', ['abc', 'bac'], '', 100, 'ba'],
  ['is still where it was after a second refresh', ['abc', 'bac', 'bac'], '', 100, 'ba'],
  ['was pushed down by a new one', ['ab', 'cab'], '', 0, 'ca'],
  ['comes with the first load', ['', 'abc'], '', 0, ''],
  ['was searched for', ['abc', 'cb'], 'c', 0, ''],
])('a row that %s', (_, [first = '', ...later], wish, pause, moved) => {
  vi.useFakeTimers()
  const {result, rerender} = renderHook(props => useJustMoved([...props.rows], props.wish), {
    initialProps: {rows: first, wish: ''},
  })
  for (const rows of later) rerender({rows, wish})
  vi.advanceTimersByTime(pause)
  const rows = [...(later.at(-1) ?? '')]
  expect(rows.filter(result.current.hasJustMoved).join('')).toBe(moved)
  vi.useRealTimers()
})
