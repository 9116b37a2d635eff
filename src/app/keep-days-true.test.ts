/*
 * Checks that a rendered day name changes at midnight without the test rendering it again.
 */
import {act, renderHook} from '@testing-library/react'

import {noOps} from '@/core/async/do-nothing'
import {translationsEndpoint} from '@/core/settings/environment'
import {dateToTitle} from '@/core/text/date-to-title'
import {configureI18n, getTranslate, useTranslate} from '@/core/translate'
import {keepDaysTrue} from './keep-days-true'

test('what was written today is of yesterday after midnight', () => {
  configureI18n(translationsEndpoint(), noOps)
  vi.useFakeTimers({now: new Date(2027, 0, 14, 23, 50)})
  // Started after the fake clock is set, as it remembers the current day and sets its interval at
  // once.
  const stop = keepDaysTrue()
  const {result} = renderHook(() => dateToTitle(new Date(2027, 0, 14, 20), useTranslate()))
  act(() => vi.advanceTimersByTime(5 * 60_000))
  expect(result.current).toBe(getTranslate()('GENERIC_TODAY'))
  // From 23:50, five minutes lead to 23:55, still today; six more lead to 00:01, by when the
  // ten-second check has seen the new day.
  act(() => vi.advanceTimersByTime(6 * 60_000))
  expect(result.current).toBe(getTranslate()('GENERIC_YESTERDAY'))
  stop()
})
