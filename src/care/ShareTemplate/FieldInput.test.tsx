/*
 * Checks that a required text field which opened empty still holds its note after a letter is
 * typed, and that one which opened filled has none.
 */
import {screen} from '@testing-library/react'

import {renderInApp} from '@/components/render-in-app'
import {noOps} from '@/core/async/do-nothing'
import {FieldInput} from './FieldInput'

test.each([
  ['that opens empty', '', 1],
  ['that the clinic has filled in', 'A stiff knee', 0],
])('a field %s and the room for the note that it is required', async (_, first, notes) => {
  const withValue = (value: string) => (
    <FieldInput field={{id: 'reason', name: 'Reason', dataType: 'text', value}} onChange={noOps} />
  )
  const {rerender} = await renderInApp(withValue(first))
  // The same mounted field gets the new value, so what it remembers from its first render still
  // counts.
  rerender(withValue('K'))
  expect(screen.queryAllByText('This field is required')).toHaveLength(notes)
})
