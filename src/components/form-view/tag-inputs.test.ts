/*
 * Puts the two tag hooks through the same cases. The fields table gives them one shape, with type
 * and submit for their differently named handlers, and start renders one of them with a mock as
 * its owner. What differs stands in the tables: a space ends a tag in the inline field, while the
 * other keeps several words together until they are submitted.
 */
import {act, renderHook} from '@testing-library/react'

import {noOps} from '@/core/async/do-nothing'
import {configureI18n} from '@/core/translate'
import {useInlineTagInput} from './useInlineTagInput'
import {useTagInput} from './useTagInput'

beforeAll(() => {
  configureI18n('/no-texts/{lng}', noOps)
})

/**
 * The hooks also name their callback differently, onChange and onTagsChange; both lead to the same
 * mock.
 */
const fields = {
  inline: (initialTags: string[], onChange: (tags: string[]) => void) => {
    const {text, tags, onChangeText, onSubmitText, removeTag} = useInlineTagInput({
      initialTags,
      onChange,
    })
    return {text, tags, type: onChangeText, submit: onSubmitText, removeTag}
  },
  'with a button': (initialTags: string[], onTagsChange: (tags: string[]) => void) => {
    const {text, tags, handleTextChange, handleSubmitText, removeTag} = useTagInput({
      initialTags,
      onTagsChange,
    })
    return {text, tags, type: handleTextChange, submit: handleSubmitText, removeTag}
  },
}

const start = (field: keyof typeof fields, tags: string[]) => {
  const onChange = vi.fn()
  // The tags are props of the rendered hook, so that rerender can hand in a new list as an owner
  // would.
  const hook = renderHook(({tags}) => fields[field](tags, onChange), {initialProps: {tags}})
  return {...hook, onChange}
}

test.each([
  // field, typed, text left, tags after typing, tags after the return key
  ['inline', 'knee', 'knee', ['back'], ['back', 'knee']],
  ['inline', 'knee pain', '', ['back', 'knee'], ['back', 'knee']],
  ['inline', ' knee', '', ['back'], ['back']],
  ['inline', 'back', 'back', ['back'], ['back']],
  ['with a button', '  knee pain ', '  knee pain ', ['back'], ['back', 'knee pain']],
  ['with a button', '   ', '   ', ['back'], ['back']],
  ['with a button', ' back', ' back', ['back'], ['back']],
] as const)('a tag field %s takes "%s"', (field, typed, left, whileTyping, submitted) => {
  const {result, onChange} = start(field, ['back'])
  act(() => result.current.type(typed))
  expect(result.current).toMatchObject({text: left, tags: whileTyping})
  // Taken from the result again, since the handler from before the typing may still belong to the
  // old text.
  act(() => result.current.submit())
  // The text is emptied even if it gave no tag, as with a second "back".
  expect(result.current).toMatchObject({text: '', tags: submitted})
  // The list starts with one tag, so the length less one is the number added: 1 for "knee", 0 for
  // "back". For "knee pain" it also shows that submitting does not report the tag again.
  expect(onChange).toHaveBeenCalledTimes(submitted.length - 1)
})

// The last column is where the hooks part: given an empty list, the inline one keeps its tags and
// the other clears them.
test.each([
  ['inline', ['back']],
  ['with a button', []],
] as const)('a tag field %s takes what its owner gives later', (field, afterEmptyList) => {
  const {result, rerender, onChange} = start(field, ['back', 'knee'])
  act(() => result.current.removeTag('knee'))
  expect(onChange).toHaveBeenCalledExactlyOnceWith(['back'])

  // The same tags in a new list, as an owner makes it at each drawing, give nothing back.
  rerender({tags: ['back', 'knee']})
  // "knee" stays removed although the owner still lists it.
  expect(result.current.tags).toEqual(['back'])
  rerender({tags: []})
  expect(result.current.tags).toEqual(afterEmptyList)
  rerender({tags: ['hip']})
  expect(result.current.tags).toEqual(['hip'])
  // The one call is the removal; lists that come from the owner are not reported back.
  expect(onChange).toHaveBeenCalledOnce()
})
