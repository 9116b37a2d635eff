import {useRef, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import type {MeetingJoiningRequester} from '@/api-clients/meetings/JoiningRequestApi'
import {errorCodeOf} from '@/api-clients/refusal'
import {trackApprovedMeetingGuest} from '@/backend/analytics/trackers'
import {askInOrder} from '@/backend/guards/answer-order'
import {acceptOrRejectJoiningRequest, getMeetingJoiningRequests} from '@/backend/meetings/meetings'
import {ignoreError} from '@/core/async/do-nothing'
import {useInterval} from '@/core/async/useInterval'
import {logger} from '@/core/logger'
import {POLLING_INTERVAL_MEETING_JOINING_REQUESTS} from '@/core/settings/constants'
import {
  SYSTEM_MESSAGE_APPROVE_GENERIC_ERROR,
  SYSTEM_MESSAGE_APPROVE_MEETING_FULL,
} from '@/core/settings/system-message-keys'
import {selectMeetingsConfiguration} from '@/state/meetings'
import type {RootState} from '@/state/store/root-reducer'
import type {Dispatch} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {nextOffer, type Offer} from './next-offer'

/** How long somebody who found the meeting full is not offered again, in milliseconds. */
const selectMargin = (state: RootState) => {
  const configuration = selectMeetingsConfiguration(state)
  const seconds =
    configuration.status === 'ok' &&
    configuration.data.config?.secondsMarginForConsideringAsConnected
  return typeof seconds === 'number' && seconds ? seconds * 1_000 : 30_000
}

interface Options {
  meetingId: string
  /** A professional who is in the call. */
  isHost: boolean
}

/** The people who wait to be let in, one at a time. */
export const useJoiningRequestsHandler = ({meetingId, isHost}: Options) => {
  const dispatch = useDispatch<Dispatch>()
  const margin = useSelector(selectMargin)
  const [offer, setOffer] = useState<Offer>({status: 'none'})
  const current = useRef(offer)
  /** When each person found the meeting full. */
  const refusedAt = useRef(new Map<string, number>())

  const update = (next: Offer) => {
    current.current = next
    setOffer(next)
  }

  const read = async () => {
    const isNewest = askInOrder()
    const requests = await getMeetingJoiningRequests({id: meetingId})
    if (!isNewest(`joining requests of ${meetingId}`)) return
    const {offer, isFull} = nextOffer(current.current, requests, id => refusedAt.current.has(id))
    update(offer)
    if (isFull) dispatch(showSystemMessage(SYSTEM_MESSAGE_APPROVE_MEETING_FULL))
  }

  useInterval(
    () => {
      if (!isHost) return
      for (const [id, time] of refusedAt.current) {
        if (time + margin < Date.now()) refusedAt.current.delete(id)
      }
      read().catch(ignoreError)
    },
    POLLING_INTERVAL_MEETING_JOINING_REQUESTS,
    [meetingId, isHost],
  )

  /** Only the answer to the decision may have been lost, or a colleague was faster. */
  const isAnswered = async () => {
    await read().catch(ignoreError)
    return current.current.status !== 'pendingResponse'
  }

  const decide = async (accepted: boolean) => {
    if (current.current.status !== 'request') return
    const {request} = current.current
    const {participantId} = request
    if (!participantId) return
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_APPROVE_GENERIC_ERROR))
    update({status: 'pendingResponse', request})
    try {
      await acceptOrRejectJoiningRequest({
        meetingId,
        participantId,
        meetingJoiningRequestAcceptance: {accepted},
      })
    } catch (error) {
      logger.warn(`responding joining request ${participantId} failed: ${error}`)
      const isFull = errorCodeOf(error) === 'MEETING_FULL'
      if (isFull) refusedAt.current.set(participantId, Date.now())
      else if (await isAnswered()) return
      update({status: 'none'})
      dispatch(
        showSystemMessage(
          isFull ? SYSTEM_MESSAGE_APPROVE_MEETING_FULL : SYSTEM_MESSAGE_APPROVE_GENERIC_ERROR,
        ),
      )
      return
    }
    read().catch(ignoreError)
  }

  const incomingJoiningRequest: MeetingJoiningRequester | undefined =
    offer.status === 'request' ? offer.request : undefined
  return {
    incomingJoiningRequest,
    denyRequest: () => decide(false),
    allowRequest: () => {
      trackApprovedMeetingGuest()
      return decide(true)
    },
  }
}
