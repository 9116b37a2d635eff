import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {assertNonNull} from '@/core/assert'
import {
  broadcastFailure,
  broadcastLoading,
  broadcastSuccess,
  selectBroadcast,
} from '@/state/broadcast'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {getChatMessages, broadcastMessage as postBroadcast} from './chat-messages'

/** The clocks of device and server may differ by so much. */
const tolerance = 600_000
const checksAtOnce = 10

/** A message that may have reached some of its readers before the sending failed. */
let unfinished: {key: string; since: string} | undefined

const hasReceived = async (organizationId: string, individualId: string, text: string) => {
  const page = {fromTime: unfinished?.since}
  const messages = await getChatMessages({organizationId, individualId}, page)
  const authorId = sessionHolder.getRepresentativeId()
  return messages.some(message => message.createdBy?.id === authorId && message.text === text)
}

/** Those who don't have the message yet. Only a failed try leaves a doubt, which their conversations settle. */
const findWaiting = async (organizationId: string, individuals: string[], text: string) => {
  const waiting: string[] = []
  for (let start = 0; start < individuals.length; start += checksAtOnce) {
    const some = individuals.slice(start, start + checksAtOnce)
    const received = await Promise.all(some.map(id => hasReceived(organizationId, id, text)))
    waiting.push(...some.filter((_, index) => !received[index]))
  }
  return waiting
}

const send = async (organizationId: string, individuals: string[], text: string) => {
  const key = [sessionHolder.getUserId(), organizationId, text].join()
  const waiting =
    unfinished?.key === key ? await findWaiting(organizationId, individuals, text) : individuals
  if (unfinished?.key !== key) {
    unfinished = {key, since: new Date(Date.now() - tolerance).toISOString()}
  }
  if (waiting.length) await postBroadcast(organizationId, waiting, text)
  unfinished = undefined
}

let tries = 0

/** Sends the text to each of the patients, in the own conversation, and keeps the draft informed. */
export const broadcastMessage = async (dispatch: Dispatch, individuals: string[], text: string) => {
  const organizationId = assertNonNull(
    sessionHolder.getOrganizationId(),
    'No organization id available',
  )
  dispatch(broadcastLoading())
  tries += 1
  const ownTry = tries
  // By the time of the answer, the next broadcast may be in the making.
  const isAwaited = () => ownTry === tries && selectBroadcast(currentState()).loading
  try {
    await withOrganizationInvariant(send(organizationId, individuals, text))
    if (isAwaited()) dispatch(broadcastSuccess())
  } catch (error) {
    if (isAwaited()) dispatch(broadcastFailure())
    throw error
  }
}
