import {randomUUID} from 'node:crypto'
import {type Asking, memberOf, readerOfRecord} from './access'
import type {Backend} from './backend'
import {notifyOfMessage} from './push'
import type {ChatGroup, Message} from './records'
import {findChatGroup} from './world'

/** The conversation went with a patient who was deleted: the refusal makes their app look whether they still belong here. */
export const findConversation = (
  backend: Backend,
  request: Asking,
  {organizationId, individualId}: {organizationId: string; individualId: string},
) => {
  memberOf(backend, request, organizationId)
  return findChatGroup(backend.world, organizationId, individualId)
}

/** The id under which the person asking takes part; whoever has no part in the conversation is refused. */
export const participantOf = (backend: Backend, request: Asking, group: ChatGroup) => {
  const {person, isPatient} = readerOfRecord(backend, request, group)
  return isPatient ? person.individualId : person.representativeId
}

export const addMessage = (
  backend: Backend,
  group: ChatGroup,
  details: Omit<Message, 'id' | 'createdAt'>,
) => {
  const now = backend.clock.now().getTime()
  const last = group.messages.at(-1)?.createdAt.getTime() ?? 0
  // Pages end before or after a time, so no two messages of a conversation may share one.
  const createdAt = new Date(Math.max(now, last + 1))
  group.messages.push({id: randomUUID(), createdAt, ...details})
  // A patient who writes again waits again, unless it only confirms what was said.
  if (details.authorId === group.individualId && details.type !== 'READ_RECEIPT_CONFIRMATION') {
    group.resolved = undefined
  }
  notifyOfMessage(backend, group)
}

/** Invited patients show only in the lists of the professionals who take care of them. */
export const takeCare = ({assignedReps}: ChatGroup, representativeId: string) => {
  if (!assignedReps.includes(representativeId)) assignedReps.push(representativeId)
}
