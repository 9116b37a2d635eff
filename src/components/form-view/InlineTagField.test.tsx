import {fireEvent, render, screen} from '@testing-library/react'

import {noOps} from '@/core/async/do-nothing'
import {configureI18n} from '@/core/translate'
import {InlineTagField} from './InlineTagField'

test('a blank ends the longest tag, too', () => {
  configureI18n('/no-texts/{lng}', noOps)
  const onChange = vi.fn()
  render(<InlineTagField onChange={onChange} />)
  const field = screen.getByRole<HTMLInputElement>('textbox')
  const longest = 'x'.repeat(30)
  // As browsers do.
  const type = (text: string) =>
    fireEvent.change(field, {target: {value: text.slice(0, field.maxLength)}})

  type(`${longest}y`)
  expect(field.value).toBe(longest)
  type(`${longest} `)
  expect(field.value).toBe('')
  expect(onChange).toHaveBeenCalledExactlyOnceWith([longest])

  // What is full stays as it is, wherever somebody types.
  type(longest)
  type(`y${longest}`)
  expect(field.value).toBe(longest)
})
