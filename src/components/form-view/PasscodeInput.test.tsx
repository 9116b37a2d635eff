/*
 * These tests type into the PIN boxes as a person would, and read back the digits that come of it.
 * A small screen owns the passcode as state and mirrors it in an output element, so that a test
 * can compare the real digits while the boxes themselves show "#".
 */
import {NavigationContext, type NavigationProp, type ParamListBase} from '@react-navigation/native'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {useState} from 'react'

import {noOps} from '@/core/async/do-nothing'
import {configureI18n} from '@/core/translate'
import {PasscodeInput} from './PasscodeInput'

/**
 * useIsFocused reads this object from the context and subscribes through addListener, whose result
 * must be a function to unsubscribe with.
 */
const navigation = {isFocused: () => true, addListener: () => noOps}

const Screen = ({start = '', editable = true, error = ''}) => {
  const [passcode, setPasscode] = useState(start)
  return (
    <NavigationContext value={navigation as unknown as NavigationProp<ParamListBase>}>
      <PasscodeInput {...{passcode, setPasscode, editable, error}} />
      <output>{passcode}</output>
    </NavigationContext>
  )
}

const box = (place: number) => screen.getByTestId<HTMLInputElement>(`passode-digit-${place}-input`)
const passcode = () => screen.getByRole('status').textContent

beforeAll(() => {
  configureI18n('/no-texts/{lng}', noOps)
})

// The name, the digits already there, the text the box reports, the digits expected, and an error
// if there is one. A filled box shows "#", so a 7 typed into it arrives as "#7".
test.each([
  ['a digit', '12', '3', '123'],
  ['a letter', '12', 'x', '12'],
  ['a seventh digit', '123456', '#7', '123456'],
  ['the whole code at once', '12', '654 321', '654321'],
  ['a part of a code at once', '12', '345', '125'],
  ['a digit after a refusal', '123456', '#7', '7', 'Try again.'],
])('%s in the next box', (_, start, text, expected, error = '') => {
  render(<Screen start={start} error={error} />)
  // With "12" the next box is the third; with six digits there is no seventh, so the last one
  // takes the event.
  fireEvent.change(box(Math.min(start.length + 1, 6)), {target: {value: text}})
  expect(passcode()).toBe(expected)
})

test('Backspace takes the last digit, whichever box has the focus, and the focus follows', async () => {
  render(<Screen start="123456" />)
  fireEvent.keyDown(box(6), {key: 'Backspace'})
  // Box 6 is empty by now, and the key still takes the 5.
  fireEvent.keyDown(box(6), {key: 'Backspace'})
  expect(passcode()).toBe('1234')
  // The focus moves in a timer, not during the key press. Four digits make the fifth box the
  // current one.
  await waitFor(() => expect(document.activeElement).toBe(box(5)))

  box(2).focus()
  expect(document.activeElement).toBe(box(5))
})

test('a locked PIN neither takes the focus nor loses digits', async () => {
  render(<Screen start="123456" editable={false} error="Try again." />)
  fireEvent.keyDown(box(6), {key: 'Backspace'})
  // Phones may lock the box too late.
  fireEvent.change(box(6), {target: {value: '#7'}})
  // Lets one timer pass, or a focus that was wrongly planned would come after the checks.
  await new Promise(turn => setTimeout(turn))
  expect(passcode()).toBe('123456')
  expect(document.activeElement).toBe(document.body)
})
