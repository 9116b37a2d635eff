/*
 * Fills chat groups in two ways. A whole conversation is written straight into the group,
 * replacing its messages and setting who has read them, without telling anybody. A single message
 * goes through addMessage instead, which picks its time and sends the notification. Both find
 * their group by workspace and patient, and return its id.
 */
import {randomUUID} from 'node:crypto'
import {MINUTE} from '../../clock'
import {addMessage} from '../../conversations'
import {found} from '../../errors'
import {type Accepted, object, text, wholeNumber} from '../../shape'
import {findChatGroup, representativesOf} from '../../world'
import type {Scene} from './scene'

// Of many lengths, as people write.
const texts = [
  'Good morning!',
  'How have you been since we last spoke? Tell me about the pain, and about how you sleep.',
  'Better, thank you.',
  'The first three days were hard. Then I began with the exercises that you sent me, twice a day, and now I can walk to the shop and back without a break. In the evening the knee is still warm, and I put something cold on it for a quarter of an hour.',
  'That sounds good. **Rest** when it hurts, and go on with:\n\n* the bridge\n* the clam\n* short walks',
  'Is it all right to swim?',
  'Yes, it is the best you can do.',
  'See you on Thursday 👋',
]

/** So many messages with a patient or, when none is named, among the colleagues. */
export const conversation = object({workspace: text, messages: wholeNumber}, {patient: text})

/** A quarter of an hour lies between two messages. Everybody has read them. */
export const createConversation = (
  {world, clock, findWorkspace, findPerson}: Scene,
  {workspace, patient, messages}: Accepted<typeof conversation>,
) => {
  const organizationId = findWorkspace(workspace).id
  // Stays undefined when no patient is named, and the lookup below then asks for the colleagues'
  // own group.
  const individualId = patient && findPerson(patient).individualId
  const group = findChatGroup(world, organizationId, individualId)
  const colleagues = representativesOf(world, organizationId).map(person => person.representativeId)
  // Authors take turns in this order. With a patient and two colleagues, the patient writes
  // messages 1, 4 and 7.
  const authors = individualId ? [individualId, ...colleagues] : colleagues
  group.assignedReps = individualId ? colleagues : []
  // Times count back from now: four messages lie 60, 45, 30 and 15 minutes ago, so one added
  // afterwards is the newest. With nobody to write, found refuses the first message; zero messages
  // just leave the group empty.
  group.messages = Array.from({length: messages}, (_, index) => ({
    id: randomUUID(),
    createdAt: clock.after((index - messages) * 15 * MINUTE),
    authorId: found(authors[index % authors.length]),
    text: `${index + 1}. ${texts[index % texts.length]}`,
  }))
  for (const id of authors) group.readAt.set(id, clock.now())
  return {groupId: group.id}
}

/** What a patient writes just now: the professionals' open apps hear of it. */
export const message = object({workspace: text, patient: text, text})

export const createMessage = (
  scene: Scene,
  {workspace, patient, text}: Accepted<typeof message>,
) => {
  const authorId = scene.findPerson(patient).individualId
  const group = findChatGroup(scene.world, scene.findWorkspace(workspace).id, authorId)
  addMessage(scene, group, {authorId, text})
  return {groupId: group.id}
}
