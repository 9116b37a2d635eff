/*
 * Writes a made-up history straight into a chat group of the world. It does not go through the
 * sending of messages, so nobody is notified, and whatever the group held before is replaced.
 */
import {randomUUID} from 'node:crypto'
import type {Backend} from '../backend'
import {MINUTE} from '../clock'
import {found} from '../errors'
import {findChatGroup, representativesOf} from '../world'

// Of many lengths, as people write.
const texts = [
  'Good morning!',
  'How have you been since we last spoke? Tell me about the pain, and about how you sleep.',
  'Better, thank you.',
  'The first three days were hard. Then I began with the exercises that you sent me, twice a day, and now I can walk to the shop and back without a break. In the evening the knee is still warm, and I put something cold on it for a quarter of an hour.',
  'That sounds good. **Rest** when it hurts, and go on with:\n\n- the bridge\n- the clam\n- short walks',
  'Is it all right to swim?',
  'Yes, it is the best you can do.',
  'See you on Thursday 👋',
]

/** Fills a conversation with so many messages, a quarter of an hour between them. Everybody has read them. */
export const createConversation = (
  {world, clock}: Backend,
  organizationId: string,
  individualId: string | undefined,
  count: number,
) => {
  const group = findChatGroup(world, organizationId, individualId)
  const colleagues = representativesOf(world, organizationId).map(person => person.representativeId)
  // They take turns in this order: with a patient and two colleagues, the fourth message is the
  // patient's again.
  const authors = individualId ? [individualId, ...colleagues] : colleagues
  group.assignedReps = individualId ? colleagues : []
  // Oldest first: of three messages the first is 45 minutes old and the last 15. The texts repeat
  // after eight, but the number in front keeps each message distinct.
  group.messages = Array.from({length: count}, (_, index) => ({
    id: randomUUID(),
    createdAt: clock.after((index - count) * 15 * MINUTE),
    authorId: found(authors[index % authors.length]),
    text: `${index + 1}. ${texts[index % texts.length]}`,
  }))
  // Now is later than the newest message, so nothing counts as unread.
  for (const id of authors) group.readAt.set(id, clock.now())
  return {groupId: group.id}
}
