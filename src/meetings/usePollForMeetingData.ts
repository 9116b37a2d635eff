/*
 * Loads one meeting's details at an interval and gives back what the store holds under its id. The
 * loaded data travels through dispatch and the selector; only the last failure is kept here, and
 * hasFailed and isDeleted are both derived from it.
 */
import {useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {isNotFound} from '@/api-clients/refusal'
import {fetchMeetingDetails} from '@/backend/meetings/fetch-meetings'
import {useInterval} from '@/core/async/useInterval'
import {POLLING_INTERVAL_MEETING_DETAILS} from '@/core/settings/constants'
import {selectUserUuid} from '@/state/login-state'
import {selectMeetingDetails} from '@/state/meetings'
import type {Dispatch} from '@/state/store/store-access'

/** The meeting as far as it is known, kept fresh. Guests without a session never learn it. */
export const usePollForMeetingData = (meetingId?: string) => {
  const dispatch = useDispatch<Dispatch>()
  const userId = useSelector(selectUserUuid)
  const [failure, setFailure] = useState<unknown>()

  const load = async () => {
    if (!meetingId || !userId) return
    try {
      await fetchMeetingDetails(dispatch, {tokenSubject: userId, id: meetingId})
      // Takes back an earlier failure, so that one bad poll doesn't mark the meeting as failed or
      // deleted after a good one.
      setFailure(undefined)
    } catch (error) {
      setFailure(error)
    }
  }
  useInterval(load, POLLING_INTERVAL_MEETING_DETAILS, [meetingId, userId])

  const meetings = useSelector(selectMeetingDetails)
  return {
    meeting: meetingId ? meetings[meetingId] : undefined,
    hasFailed: Boolean(failure),
    isDeleted: isNotFound(failure),
    load,
  }
}
