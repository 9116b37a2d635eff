/*
 * Runs the hook against the test backend and takes the screen away while the check of the hours
 * still waits for its answer. The requests that were sent then show whether a save followed.
 */
import {act, renderHook, waitFor} from '@testing-library/react'

import {
  forgetEverybody,
  getRequests,
  holdAnswers,
  inStore,
  makeScenario,
  signIn,
} from '@/backend/test-backend'
import {timeout} from '@/core/async/timeout'
import type {ScreenProps} from '@/navigation/types'
import {useCalendarSettings} from './useCalendarSettings'

test('hours that are discarded while they are checked are not saved', async () => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  const {result, unmount} = renderHook(() => useCalendarSettings({} as ScreenProps), {
    wrapper: inStore,
  })
  await waitFor(() => expect(result.current.isLoaded).toBe(true))
  act(() => result.current.onTimeRangeChange(7, 12))
  const answer = await holdAnswers({path: 'calendar-settings', person: ann.id})
  act(() => {
    result.current.onSave()
  })
  unmount()
  await answer()
  // A save would be sent a little after the answer, so the test waits before it counts. GET loaded
  // the hours and POST checked them; a third entry would be the save.
  await timeout(100)
  const sent = (await getRequests(ann, 'calendar-settings')).map(({method}) => method)
  expect(sent).toEqual(['GET', 'POST'])
})
