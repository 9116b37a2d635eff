/*
 * Checks the date field in a browser's DOM, through the input that its label names. The first test
 * draws the picker alone, the others the whole DateInput, whose key decides whether the input is
 * kept or replaced. Together they fix what is reported, when a value from outside may replace what
 * is typed, and when the lower limit may move.
 */
import {fireEvent, render, screen} from '@testing-library/react'

import {DateInput} from './DateInput'
import {DateTimePicker} from './DateTimePicker'

/**
 * Half past eleven at night on 14 January, as months count from 0. So late, a detour through UTC
 * would show the 15th anywhere west of Greenwich.
 */
const evening = new Date(2027, 0, 14, 23, 30)
const field = () => screen.getByLabelText<HTMLInputElement>('When')
const pick = (value: string) => fireEvent.change(field(), {target: {value}})

test.each([
  ['date', 'YYYY-MM-DD', '2027-01-14', '2027-02-01', '2027-02-01'],
  ['date', 'DD-MM-YYYY', '2027-01-14', '2027-02-01', '01-02-2027'],
  ['time', 'HH:mm', '23:30', '00:15', '00:15'],
  ['datetime', 'YYYY-MM-DD HH:mm', '2027-01-14T23:30', '2027-02-01T00:15', '2027-02-01 00:15'],
] as const)(
  'a %s as %s starts and is reported in local time',
  (mode, format, start, picked, text) => {
    const onChange = vi.fn()
    render(<DateTimePicker label="When" {...{mode, format, onChange}} date={evening} />)
    expect(field().value).toBe(start)
    pick(picked)
    expect(onChange).toHaveBeenCalledExactlyOnceWith(text)
  },
)

test('the newest handler hears of a change', () => {
  const [older, newer] = [vi.fn(), vi.fn()]
  const {rerender} = render(<DateInput label="When" mode="date" onChangeDate={older} />)
  rerender(<DateInput label="When" mode="date" onChangeDate={newer} />)
  pick('2027-02-01')
  expect(older).not.toHaveBeenCalled()
  expect(newer).toHaveBeenCalledWith('2027-02-01')
})

test('a value from elsewhere shows, but never in place of what is typed', () => {
  const draw = (value?: Date) => <DateInput label="When" mode="datetime" value={value} />
  const {rerender} = render(draw(evening))
  pick('2027-02-01T00:15')
  // The element itself is remembered, since a new key would put another one in its place even if
  // the text were the same.
  const typedIn = field()
  // This is the moment that was typed, coming back from the parent. Its text equals the one last
  // reported, so the key stays. The rerender without a value changes nothing either, but the
  // evening differs and begins the field anew.
  rerender(draw(new Date(2027, 1, 1, 0, 15)))
  rerender(draw())
  expect(field()).toBe(typedIn)
  rerender(draw(evening))
  expect(field().value).toBe('2027-01-14T23:30')
})

test('what stands in the field is what counts, also when it is no date', () => {
  const onChange = vi.fn()
  render(<DateInput label="When" mode="datetime" onlyFutureDates onChangeDate={onChange} />)
  const type = (value: string, badInput = false) => {
    // Set by hand, to play a browser that holds an incomplete or impossible date and gives an
    // empty value for it.
    Object.defineProperty(field(), 'validity', {value: {badInput}, configurable: true})
    pick(value)
    fireEvent.keyUp(field())
    fireEvent.blur(field())
    expect(field().value).toBe(value)
    return onChange.mock.lastCall?.[0]
  }
  expect(type('2090-04-03T10:00')).toBe('2090-04-03 10:00')
  // 31 April, which a browser gives no value for.
  expect(type('', true)).toBeUndefined()
  // A year of which only the first two digits are typed counts as no date yet.
  expect(type('0020-12-31T10:00')).toBeUndefined()
  expect(type('')).toBe('')
  // Its screen must look whether it is over.
  expect(type('2020-12-31T10:00')).toBe('2020-12-31 10:00')
  // Five entries make four calls: the unfinished year gives undefined just after undefined, which
  // isn't reported twice. The key and the blur after each change add none.
  expect(onChange).toHaveBeenCalledTimes(4)
})

test('the limit stays as it is while a date is typed: browsers would empty the field', () => {
  vi.useFakeTimers()
  const draw = (value?: Date) => (
    <DateInput label="When" mode="datetime" onlyFutureDates value={value} />
  )
  const {rerender} = render(draw(evening))
  const limit = field().min
  fireEvent.focus(field())
  // The clock must move on, or a renewed limit would look like the old one.
  vi.advanceTimersByTime(60_000)
  // Losing its value makes DateInput look up the present again, so a new limit is waiting while
  // the field still has the focus.
  rerender(draw())
  expect(field().min).toBe(limit)
  fireEvent.blur(field())
  expect(field().min).not.toBe(limit)
})
