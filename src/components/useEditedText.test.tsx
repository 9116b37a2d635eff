import {act, cleanup, renderHook} from '@testing-library/react'

import {forgetOldDrafts} from '@/state/old-drafts'
import {useEditedText} from './useEditedText'

afterEach(forgetOldDrafts)

const open = (stored: string) => {
  cleanup()
  return renderHook(({stored}) => useEditedText({what: 'task', about: '1'}, stored), {
    initialProps: {stored},
  })
}

test.each([
  ['is as it was left', 'Call Per', 'Call Per at 10', true],
  ['is over when the same is stored by now', 'Call Per at 10', 'Call Per at 10', false],
  ['stands below what a colleague has written since', 'Write', 'Write\n\nCall Per at 10', true],
  ['remains when the text has been emptied', '', 'Call Per at 10', true],
])('a change that a lock has interrupted %s', (_, stored, text, isChanged) => {
  const {result} = open('Call Per')
  act(() => result.current.change('Call Per at 10'))

  const later = open(stored).result
  expect(later.current).toMatchObject({text, isChanged})
  act(() => later.current.change(`${text}!`))
  expect(later.current.text).toBe(`${text}!`)
  // What is given up is gone.
  later.current.forget()
  expect(open(stored).result.current.text).toBe(stored)
})
