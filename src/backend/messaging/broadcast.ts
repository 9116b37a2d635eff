import {createOnceOld} from '@/backend/guards/old-create-once'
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

const checksAtOnce = 10

interface Broadcast {
  organizationId: string
  individuals: string[]
  text: string
}

/** Those who don't have the message yet. */
const findWaiting = async ({organizationId, individuals, text}: Broadcast, since: Date) => {
  const authorId = sessionHolder.getRepresentativeId()
  const hasReceived = async (individualId: string) => {
    const page = {fromTime: since.toISOString()}
    const messages = await getChatMessages({organizationId, individualId}, page)
    return messages.some(message => message.createdBy?.id === authorId && message.text === text)
  }
  const waiting: string[] = []
  for (let start = 0; start < individuals.length; start += checksAtOnce) {
    const some = individuals.slice(start, start + checksAtOnce)
    const received = await Promise.all(some.map(hasReceived))
    waiting.push(...some.filter((_, index) => !received[index]))
  }
  return waiting
}

const send = (broadcast: Broadcast) => {
  const {organizationId, text} = broadcast
  let waiting = broadcast.individuals
  return createOnceOld<unknown>({
    content: {broadcast: text},
    // A try that failed may have reached some of its readers.
    find: async ({since}) => {
      waiting = await findWaiting(broadcast, since)
      return waiting.length === 0 || undefined
    },
    create: () => postBroadcast(organizationId, waiting, text),
  })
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
    await send({organizationId, individuals, text})
    if (isAwaited()) dispatch(broadcastSuccess())
  } catch (error) {
    if (isAwaited()) dispatch(broadcastFailure())
    throw error
  }
}
