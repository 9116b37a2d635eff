import {fireEvent, render, screen} from '@testing-library/react'

import {DateInput} from './DateInput'
import {DateTimePicker} from './DateTimePicker'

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

test.each([
  ['a half-typed year', '0020-12-31T10:00'],
  ['an emptied field', ''],
])('%s is not reported, and the field shows what was', (_, typed) => {
  const onChange = vi.fn()
  render(<DateInput label="When" mode="datetime" onlyFutureDates onChangeDate={onChange} />)
  pick('2090-02-01T10:00')
  pick(typed)
  fireEvent.blur(field())
  expect(onChange).toHaveBeenCalledOnce()
  expect(field().value).toBe('2090-02-01T10:00')
})

test('a past date that was typed is reported: its screen must know what the field shows', () => {
  const onChange = vi.fn()
  render(<DateInput label="When" mode="datetime" onlyFutureDates onChangeDate={onChange} />)
  pick('2020-12-31T10:00')
  fireEvent.blur(field())
  expect(onChange).toHaveBeenCalledWith('2020-12-31 10:00')
  expect(field().value).toBe('2020-12-31T10:00')
})
