/*
 * Tests the button above a picker's list: which action it offers for a given count, and what two
 * quick presses do. The first test fixes the counts from outside. The second needs a small parent
 * with state, since there the first press changes the very list and count that the second one
 * meets.
 */
import {fireEvent, render, screen} from '@testing-library/react'
import {useState} from 'react'

import {JustMoved, useJustMoved} from '@/components/useJustMoved'
import {SelectableListHeader} from './SelectableListHeader'

/**
 * The tests translate each key to itself, so these keys are also the words on the button.
 */
const select = 'BROADCAST_BUTTON_TITLE_SELECT_ALL'
const unselect = 'BROADCAST_BUTTON_TITLE_DESELECT_ALL'

test.each([
  ['all of 3 selected', 3, {}, unselect],
  ['2 of 3 selected', 2, {}, select],
  ['1 selected, too many to select all', 1, {disableSelectAll: true}, undefined],
  ['2 selected, too many to select all', 2, {disableSelectAll: true}, unselect],
  ['none selected', 0, {}, select],
])('the button above a list with %s', (_, selectedCount, limits, action) => {
  const done = vi.fn()
  render(
    <SelectableListHeader
      translate={key => key}
      filteredCount={3}
      totalCount={10}
      selectedCount={selectedCount}
      headerSubtitles={{all: 'ARTICLES_SUBTITLE', filtered: 'ARTICLES_SUBTITLE_FILTERED'}}
      selectAll={() => done(select)}
      unselectAll={() => done(unselect)}
      {...limits}
    />,
  )
  const button = screen.queryByRole('button')
  expect(button?.textContent).toBe(action)
  if (button) fireEvent.click(button)
  // Shows that the button does what it says, and that nothing is called where there is no button.
  expect(done.mock.calls).toEqual(action ? [[action]] : [])
})

/** Above three people, or the two whom a search has found. */
function Header({done, search}: {done: (action: string) => void; search: string}) {
  const [query, setQuery] = useState(search)
  const [selectedCount, setCount] = useState(0)
  const people = query ? ['elsa', 'elif'] : ['elsa', 'karim', 'elif']
  const {hasJustMoved} = useJustMoved(people, query)
  // Acts as a picker does: it notes the action, sets the new count and ends the search. With "el"
  // typed, selecting all sets 2, and then three people are listed, so the button offers to select
  // all once more.
  const choose = (action: string, count: number) => () => {
    done(action)
    setCount(count)
    setQuery('')
  }
  return (
    <JustMoved value={hasJustMoved}>
      <SelectableListHeader
        translate={key => key}
        filteredCount={people.length}
        totalCount={3}
        selectedCount={selectedCount}
        headerSubtitles={{all: 'ARTICLES_SUBTITLE', filtered: 'ARTICLES_SUBTITLE_FILTERED'}}
        selectAll={choose(select, people.length)}
        unselectAll={choose(unselect, 0)}
      />
    </JustMoved>
  )
}

// Browsers give a click made by the keyboard a detail of 0 and one made by a pointer at least 1.
// So Enter may select and then unselect, while the second tap of a pair must do nothing.
test.each([
  ['a double tap', 1, [[select]]],
  ['a double tap that ends a search', 1, [[select]], 'el'],
  ['Enter, pressed twice', 0, [[select], [unselect]]],
])('%s on the button that changes its meaning', (_, detail, calls, search = '') => {
  // Before any banner of another test.
  vi.useFakeTimers({now: 1e6, toFake: ['Date']})
  const done = vi.fn()
  render(<Header done={done} search={search} />)
  const button = screen.getByRole('button')
  // Not where the last test has tapped.
  const clientX = search ? 200 : 100
  for (const _half of [1, 2]) fireEvent.click(button, {detail, clientX})
  vi.useRealTimers()
  expect(done.mock.calls).toEqual(calls)
  // Whoever uses the keyboard goes on there.
  expect(screen.getByRole('button')).toBe(button)
})
