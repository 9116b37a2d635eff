import type {MeetingJoiningRequester} from '@/api-clients/meetings/JoiningRequestApi'

/** The request that the host is asked about, or whose answer is on its way. */
export type Offer =
  {status: 'none'} | {status: 'request' | 'pendingResponse'; request: MeetingJoiningRequester}

/**
 * What the newest list of requests changes. Whoever waits next is offered by a later list than the one that ended the
 * offer before: a second click must not let in somebody else.
 */
export const nextOffer = (
  offer: Offer,
  requests: MeetingJoiningRequester[],
  isHeldBack: (participantId: string) => boolean,
): {offer: Offer; isFull?: boolean} => {
  const waiting = requests.filter(
    ({status, participantId}) =>
      status === 'PENDING' && participantId && !isHeldBack(participantId),
  )
  if (offer.status === 'none') {
    const [request] = waiting
    return {offer: request ? {status: 'request', request} : offer}
  }
  const {participantId} = offer.request
  if (waiting.some(request => request.participantId === participantId)) return {offer}
  const isFull = requests.some(
    request =>
      request.participantId === participantId && request.status === 'REJECTED_BY_FULL_MEETING',
  )
  return {offer: {status: 'none'}, isFull}
}
