import {fireEvent, render, screen} from '@testing-library/react'

import {Pressable} from './Pressable'

test.each([
  ['link', ['Enter']],
  ['checkbox', ['Enter', ' ']],
  ['radio', ['Enter', ' ']],
  ['tab', ['Enter', ' ']],
] as const)('a %s is pressed once by each of its keys', (role, keys) => {
  const onPress = vi.fn()
  render(<Pressable role={role} onPress={() => onPress()} />)
  const element = screen.getByRole(role)
  const pressing = ['Enter', ' ', 'a'].filter(key => {
    onPress.mockClear()
    element.focus()
    fireEvent.keyDown(element, {key})
    fireEvent.keyUp(element, {key})
    expect(onPress.mock.calls.length).toBeLessThan(2)
    return onPress.mock.calls.length
  })
  expect(pressing).toEqual(keys)
})
