import {act, fireEvent, render, screen} from '@testing-library/react'
import {View} from 'react-native'

import {noteShift, useJustMoved} from '@/components/useJustMoved'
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

const click = (element: Element | undefined, details: object) => {
  const event = new MouseEvent('click', {bubbles: true})
  const facts = {pointerType: 'mouse', pageX: 0, pageY: 0, ...details}
  for (const [name, value] of Object.entries(facts)) Object.defineProperty(event, name, {value})
  fireEvent(element as Element, event)
}
const tap = (pageY: number, more = {}) => ({detail: 1, pointerType: 'touch', pageY, ...more})
test.each([
  ['a double click', 'button', [{detail: 1}, {detail: 2}], 0, 'AA'],
  [
    'a double click whose first half has moved the rows',
    'button',
    [{detail: 1}, {detail: 2}],
    1,
    'A',
  ],
  ['a double tap that has done so', 'button', [tap(100), tap(105)], 1, 'A'],
  [
    'two taps that a slow phone hears at once',
    'button',
    [tap(400, {timeStamp: 1e9}), tap(405, {timeStamp: 1e9 + 900})],
    1,
    'AB',
  ],
  ['a tap on the next row', 'button', [tap(200), tap(260)], 1, 'AB'],
  ['Enter on one row and then on the next', 'button', [{detail: 0}, {detail: 0}], 1, 'AB'],
  ['a double click on a box', 'checkbox', [{detail: 1}, {detail: 2}], 0, 'A'],
] as const)('%s presses only what was meant', (_, role, [first, second], next, pressed) => {
  const onPress = vi.fn()
  render(['A', 'B'].map(name => <Pressable key={name} role={role} onPress={() => onPress(name)} />))
  const buttons = screen.getAllByRole(role)
  click(buttons[0], first)
  click(buttons[next], second)
  expect(onPress.mock.calls.flat().join('')).toBe(pressed)
})

test.each([
  ['clicking', 'mouse', [1, 2, 3]],
  ['tapping', 'touch', [1, 1, 1]],
])('whoever goes on %s where another button has come is heard', (_, pointerType, details) => {
  const onPress = vi.fn()
  render(['A', 'B'].map(name => <Pressable key={name} onPress={() => onPress(name)} />))
  const [first, other] = screen.getAllByRole('button')
  details.forEach((detail, index) => {
    const timeStamp = 2e9 + 400 * index
    click(index ? other : first, {pointerType, detail, pageY: 100, timeStamp})
  })
  expect(onPress.mock.calls.flat()).toEqual(['A', 'B'])
})

function Rows({names, open}: {names: string; open: (name: string) => void}) {
  const {hasJustMoved} = useJustMoved([...names])
  return [...names].map(name => (
    <Pressable key={name} accessible={false}>
      <Pressable aria-label={name} onPress={() => hasJustMoved(name) || open(name)} />
    </Pressable>
  ))
}

test.each([
  ['that lands between two moves, and stays', 'a', 50, 700, 1, 0],
  ['that lands when they are over', 'a', 650, 700, 1, 1],
  ['that had landed before them', 'a', -50, 150, 1, 1],
  ['that had landed on another row', 'b', -50, 150, 1, 0],
  ['that had landed there, and stays', 'b', -50, 700, 1, 0],
  ['that slips to the next row when they are over', 'b', 650, 700, 1, 1],
  ['that had slid off, and then a key,', 'a', -50, 150, 0, 1],
])('a finger %s opens only what was meant', (_, landedOn, landedAt, pressedAt, detail, times) => {
  const open = vi.fn()
  // The clock is set back after a banner has come.
  noteShift()
  const start = 1e6
  vi.useFakeTimers({now: start - 1_000, toFake: ['Date']})
  const {rerender} = render(<Rows names="abc" open={open} />)
  const steps = [
    [0, () => rerender(<Rows names="cab" open={open} />)],
    [100, () => rerender(<Rows names="bca" open={open} />)],
    [landedAt, () => fireEvent.pointerDown(screen.getByRole('button', {name: landedOn}))],
    [pressedAt, () => click(screen.getByRole('button', {name: 'a'}), {detail})],
  ] as const
  for (const [time, step] of steps.toSorted(([a], [b]) => a - b)) {
    vi.setSystemTime(start + time)
    step()
  }
  vi.useRealTimers()
  expect(open).toHaveBeenCalledTimes(times)
})

test('the arrows choose among a group, round its ends', () => {
  const onPress = vi.fn()
  render(
    <View role="radiogroup">
      {[1, 2, 3].map(star => (
        <Pressable key={star} role="radio" aria-label={`${star}`} onPress={() => onPress(star)} />
      ))}
    </View>,
  )
  act(() => screen.getByRole('radio', {name: '2'}).focus())
  for (const key of ['ArrowRight', 'ArrowDown', 'ArrowLeft', 'a']) {
    fireEvent.keyDown(document.activeElement as Element, {key})
  }
  expect(onPress.mock.calls).toEqual([[3], [1], [3]])
})
