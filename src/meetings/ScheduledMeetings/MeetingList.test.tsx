/*
 * Checks that a list whose rows have just shifted ignores a click by hand for a moment, but not
 * one from the keyboard.
 */
import {fireEvent, screen} from '@testing-library/react'

import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {renderInApp} from '@/components/render-in-app'
import {mapMeetingsToListItems} from './list-items'
import {MeetingList} from './MeetingList'

test('an appointment that has just taken the place of another takes no press of a hand', async () => {
  // Just Date is faked; real timers go on for the awaited render.
  vi.useFakeTimers({now: 1e12, toFake: ['Date']})
  const onPress = vi.fn()
  const list = (...titles: string[]) => {
    const meetings = titles.map(title => ({id: title, title, startDateTime: new Date()}) as Meeting)
    const items = mapMeetingsToListItems(meetings, key => key)
    return (
      <MeetingList meetingItems={items} onPress={onPress} listRef={null} firstMeetingRef={null} />
    )
  }
  const {rerender} = await renderInApp(list('Elsa', 'Karim'))
  rerender(list('Elif', 'Elsa', 'Karim'))
  // A click with detail 0 is what browsers send for a press of a key; 1 is a single click.
  const press = (detail: number) => fireEvent.click(screen.getByText('Elif'), {detail})
  press(1)
  expect(onPress).not.toHaveBeenCalled()
  press(0)
  vi.advanceTimersByTime(1_000)
  press(1)
  expect(onPress).toHaveBeenCalledTimes(2)
})
