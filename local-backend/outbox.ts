import type {Backend} from './backend'
import type {SentMessage} from './records'

/** Keeps a message for the outbox, where people and tests read what a real server would have sent. */
export const sendMessage = (
  {world, clock}: Backend,
  type: SentMessage['type'],
  to: string | undefined,
  text: string,
) => {
  if (to) world.outbox.push({sentAt: clock.now(), type, to, text})
}
