import {act, fireEvent, render, screen} from '@testing-library/react'

import {FloatTextField} from './FloatTextField'

test.each([
  ['empty and never left', '', false, false],
  ['empty and left', '', true, true],
  ['only blanks and never left', '  ', false, false],
  ['filled and never left', 'M', false, true],
])('a field that is %s', (_, value, isLeft, isShown) => {
  render(<FloatTextField placeholder="City" value={value} error="No such city" />)
  if (isLeft) fireEvent.blur(screen.getByLabelText('City'))
  expect(!!screen.queryByText('No such city')).toBe(isShown)
})

test.each([
  ['waits', 'Lund', 'Lund'],
  ['types at once', 'U', ''],
])('the text is marked for whoever %s', (_, typed, marked) => {
  vi.useFakeTimers()
  render(<FloatTextField placeholder="City" value="Lund" />)
  const field = screen.getByLabelText<HTMLInputElement>('City')
  act(() => field.focus())
  field.value = typed
  vi.runAllTimers()
  vi.useRealTimers()
  expect(field.value.slice(field.selectionStart ?? 0, field.selectionEnd ?? 0)).toBe(marked)
})
