/*
 * Checks that the hook for a scheduled message brings back an edited text, time and confirmation
 * after it is mounted anew, and that forgetDraft drops them.
 */
import {act, cleanup, renderHook} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import type {ScheduledMessage} from '@/api-clients/scheduling'
import {store} from '@/backend/test-backend'
import {forgetOldDrafts} from '@/state/old-drafts'
import {useScheduledMessage} from './useScheduledMessage'

// Drafts outlive a component, so they would otherwise reach the next test.
afterEach(forgetOldDrafts)

const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
const stored = {
  scheduleId: '1',
  message: 'Take one tablet at 08:00',
  scheduledTimestamp: '2040-05-01 08:00',
  readConfirmationRequired: true,
} as ScheduledMessage

// Each change has its own act, so the hook renders in between. The confirmation is then added to
// options that already hold 21:15; set from the same render, it would spread the options from
// before.
test('a lock takes neither the new text nor its new time', () => {
  const open = () => {
    cleanup()
    return renderHook(() => useScheduledMessage(stored), {wrapper}).result
  }
  const first = open()
  expect(first.current.isChanged).toBe(false)
  act(() => first.current.setMessage('Take one tablet at 21:15'))
  act(() => first.current.onChangeDate('2040-05-01 21:15'))
  act(() => first.current.setReadConfirmation(false))

  const later = open()
  expect(later.current).toMatchObject({
    message: 'Take one tablet at 21:15',
    date: new Date('2040-05-01T21:15'),
    readConfirmationRequired: false,
    isChanged: true,
  })
  // The text and the options are two drafts; isChanged is false again only if both are gone.
  later.current.forgetDraft()
  expect(open().current.isChanged).toBe(false)
})
