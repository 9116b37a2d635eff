import {fireEvent, render, screen} from '@testing-library/react'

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
