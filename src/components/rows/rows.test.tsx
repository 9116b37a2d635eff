import {fireEvent} from '@testing-library/react'

import {renderInApp} from '@/components/render-in-app'
import {calculateProgress} from './calculate-progress'
import {RowCard} from './RowCard'

test.each([
  ['12:30', 25],
  ['14:45', 48],
  ['22:00', 100],
  ['09:00', 0],
])('at %s a plan from 10 to 20 has come to %i per cent', (time, progress) => {
  vi.useFakeTimers({now: new Date(`2030-05-02T${time}:00`), toFake: ['Date']})
  expect(calculateProgress('2030-05-02T10:00:00', new Date('2030-05-02T20:00:00'))).toBe(progress)
})

test('a card shows one action, and only editing works while it is disabled', async () => {
  const [edit, remove] = [vi.fn(), vi.fn()]
  const deletable = {onDelete: remove, onDeleteButtonName: 'Delete'}
  const {getByRole, queryByRole, rerender} = await renderInApp(
    <RowCard title="Plan" disabled onEdit={edit} onEditButtonName="Edit" {...deletable} />,
  )
  fireEvent.click(getByRole('button'))
  expect(edit).toHaveBeenCalledOnce()

  rerender(<RowCard title="Plan" disabled startTime="soon" endTime="later" {...deletable} />)
  fireEvent.click(getByRole('button'))
  expect(remove).not.toHaveBeenCalled()
  expect(queryByRole('progressbar')).toBeNull()

  rerender(<RowCard title="Plan" startTime="2020-01-01" endTime="2020-01-02" {...deletable} />)
  fireEvent.click(getByRole('button'))
  expect(remove).toHaveBeenCalledOnce()
  expect(getByRole('progressbar').getAttribute('aria-valuenow')).toBe('100')
})
