/*
 * Drives the composer through the rendered field and button, and looks at what reaches the send
 * callback and what remains in the field. It covers the Enter key in its variants, the focus on a
 * mouse press, the request for a confirmation, an owner that controls the text, and drafts that
 * outlive the bar. One mock collects the sent messages and is emptied before each test.
 */
import {cleanup, createEvent, fireEvent, screen} from '@testing-library/react'
import {useState} from 'react'

import {closeSessionWithCleanup} from '@/backend/session/session-closer'
import {renderInApp} from '@/components/render-in-app'
import {Composer} from './Composer'

const onSend = vi.fn()
beforeEach(() => onSend.mockClear())

const show = async () => {
  await renderInApp(<Composer onSendButtonPress={onSend} enableReadReceipt />)
  const field = screen.getByRole('textbox')
  return {
    field,
    type: (value: string) => fireEvent.change(field, {target: {value}}),
    // Returns the event itself, because the tests need its defaultPrevented.
    press: (details: KeyboardEventInit) => {
      const event = createEvent.keyDown(field, details)
      fireEvent(field, event)
      return event
    },
  }
}

/**
 * Sending and doing nothing both prevent the browser's default; only a key left to the field may
 * still add a line break.
 */
type Effect = 'sends' | 'does nothing' | 'is left to the field'

/**
 * Answers yes to the query for a coarse pointer and no to others, as a touch device would.
 */
const onTouch = (query: string) => ({matches: query === '(pointer: coarse)'}) as MediaQueryList

test.each<[string, Effect, string, KeyboardEventInit, typeof matchMedia?]>([
  ['Enter', 'sends', 'Hi', {}],
  ['Enter on a touch keyboard', 'is left to the field', 'Hi', {}, onTouch],
  ['Ctrl+Enter beside a touch screen', 'sends', 'Hi', {ctrlKey: true}, onTouch],
  ['Enter after blanks only', 'does nothing', ' \n', {}],
  ['Shift+Enter', 'is left to the field', 'Hi', {shiftKey: true}],
  ['Enter that accepts a composed word', 'is left to the field', 'Hi', {isComposing: true}],
  ['the same in Safari', 'is left to the field', 'Hi', {keyCode: 229}],
])('%s %s', async (_, effect, text, details, media = matchMedia) => {
  const {type, press, field} = await show()
  // Replaced after the first render, so the touch cases hold only if the pointer is asked about
  // later than that.
  vi.spyOn(window, 'matchMedia').mockImplementation(media)
  type(text)
  const {defaultPrevented} = press({key: 'Enter', ...details})
  expect(defaultPrevented).toBe(effect !== 'is left to the field')
  // For "Hi" that is sent, the calls are [["Hi", false]] and the field is empty; in the other
  // cases there is no call and the text is unchanged.
  expect(onSend.mock.calls).toEqual(effect === 'sends' ? [[text, false]] : [])
  expect(field).toHaveProperty('value', effect === 'sends' ? '' : text)
})

test('a press on the button leaves the focus in the field, and phones’ keyboards open', async () => {
  const {field, type} = await show()
  type('Hi')
  // fireEvent returns false when a handler prevented the default. In the field the press must keep
  // its default, or the cursor couldn't be placed.
  expect(fireEvent.mouseDown(field)).toBe(true)
  expect(fireEvent.mouseDown(screen.getByRole('button', {name: 'Send'}))).toBe(false)
})

test('a confirmation is asked for one message only, and not for a text that was given up', async () => {
  const {type} = await show()
  const ask = () => fireEvent.click(screen.getByRole('checkbox', {name: 'Ask for confirmation'}))
  const send = () => fireEvent.click(screen.getByRole('button', {name: 'Send'}))

  type('One')
  ask()
  send()
  // The empty field hides the checkbox together with the possibility to send.
  expect(screen.queryByRole('checkbox')).toBeNull()
  type('Two')
  send()
  type('Three')
  ask()
  // Emptying the field withdraws the request, so "Four" goes out without one although "Three" had
  // it.
  type('')
  type('Four')
  send()
  expect(onSend.mock.calls).toEqual([
    ['One', true],
    ['Two', false],
    ['Four', false],
  ])
})

/** Holds another text as soon as one is sent. */
function Owner() {
  const [text, setText] = useState('Left')
  const send = (sent: string) => {
    onSend(sent)
    setText('Since Ma')
  }
  return <Composer controlledValue={text} onChange={setText} onSendButtonPress={send} />
}

test('what an owner puts into the field after a sending stays there, also under a double press', async () => {
  await renderInApp(<Owner />)
  const field = screen.getByRole('textbox')
  // Clicks once per letter, five times in all. The first click sends "Left" and the owner puts in
  // "Since Ma"; the later ones find a text that differs from the one just sent and are ignored.
  // Typing lifts that block, so "Since May" can be sent at once.
  for (const _ of 'twice') fireEvent.click(screen.getByRole('button', {name: 'Send'}))
  expect(onSend.mock.calls).toEqual([['Left']])
  expect(field).toHaveProperty('value', 'Since Ma')
  fireEvent.change(field, {target: {value: 'Since May'}})
  fireEvent.click(screen.getByRole('button', {name: 'Send'}))
  expect(onSend).toHaveBeenLastCalledWith('Since May')
})

test('what was begun for a place is there again, until it is sent or somebody logs out', async () => {
  // Unmounts the bar before rendering it anew, so a text can only come back from the stored draft.
  const open = async (draftAbout: string) => {
    cleanup()
    await renderInApp(<Composer onSendButtonPress={onSend} draftAbout={draftAbout} />)
    return screen.getByRole<HTMLTextAreaElement>('textbox')
  }
  const type = async (place: string, value: string) =>
    fireEvent.change(await open(place), {target: {value}})

  await type('Per', 'Rest, and')
  expect((await open('Elsa')).value).toBe('')
  const field = await open('Per')
  expect(field.value).toBe('Rest, and')
  // Sending must clear the draft as well, not just the visible field.
  fireEvent.keyDown(field, {key: 'Enter'})
  expect((await open('Per')).value).toBe('')

  await type('Per', 'Rest, and')
  await closeSessionWithCleanup()
  expect((await open('Per')).value).toBe('')
})
