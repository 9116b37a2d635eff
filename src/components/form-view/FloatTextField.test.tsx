import {fireEvent, render, screen} from '@testing-library/react'

import {FloatTextField} from './FloatTextField'

test.each([
  ['empty and never left', '', false, false],
  ['empty and left', '', true, true],
  ['only blanks and never left', '  ', false, false],
  ['filled and never left', 'M', false, true],
])('the error below a field that is %s', (_, value, isLeft, isShown) => {
  render(<FloatTextField placeholder="City" value={value} error="No such city" />)
  if (isLeft) fireEvent.blur(screen.getByLabelText('City'))
  expect(!!screen.queryByText('No such city')).toBe(isShown)
})

test('what is typed takes the place of the text, from the first letter on', () => {
  render(<FloatTextField placeholder="City" value="Lund" />)
  const field = screen.getByLabelText<HTMLInputElement>('City')
  // Without preventing it, the press would go on to place the cursor.
  expect(fireEvent.mouseDown(field)).toBe(false)
  expect(field.value.slice(field.selectionStart ?? 0, field.selectionEnd ?? 0)).toBe('Lund')
  expect(fireEvent.mouseDown(field)).toBe(true)
})
