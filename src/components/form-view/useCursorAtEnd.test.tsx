import {render, screen} from '@testing-library/react'

import {BareInput} from './BareInput'
import {Input} from './Input'

test.each([
  ['labelled', (value: string) => <Input autofocus multiline value={value} />],
  ['bare', (value: string) => <BareInput autoFocus multiline value={value} />],
])('in a %s field that opens, one writes on behind the words', (_, field) => {
  const {rerender} = render(field('Call the lab'))
  const element = screen.getByRole<HTMLTextAreaElement>('textbox')
  expect(document.activeElement).toBe(element)
  expect(element.selectionStart).toBe(12)
  expect(element.selectionEnd).toBe(12)

  // Words that were still loading.
  rerender(field('Call the lab at nine'))
  expect(element.selectionStart).toBe(20)
})
