import {createOnce, type Wish} from '@/backend/guards/create-once'
import {sessionHolder} from '@/state/store/session-holder'
import {getChatMessages, broadcastMessage as postBroadcast} from './chat-messages'

const checksAtOnce = 10

interface Broadcast {
  organizationId: string
  /** Their ids. */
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

/** Sends the text to each of the patients, in the own conversation. */
export const broadcastMessage = (broadcast: Broadcast, wish: Wish) => {
  const {organizationId, individuals, text} = broadcast
  let waiting = individuals
  return createOnce<string, unknown>(wish, {
    content: text,
    create: () => postBroadcast(organizationId, waiting, text),
    // A try that failed may have reached some of its readers.
    async find({content, since}) {
      if (content === text) waiting = await findWaiting(broadcast, since)
      return waiting.length === 0 || undefined
    },
  })
}
