import {PassThrough} from 'node:stream'
import type {Backend} from './backend'
import type {ChatGroup, Person, World} from './records'
import {findPerson, representativesOf} from './world'

export interface PushMessage {
  data: Record<string, string>
  notification?: {title: string; body: string}
}

/** Reaches the open apps of a person: each listens on the stream of its own push token. */
export const createPush = (world: World) => {
  const streams = new Map<string, Set<PassThrough>>()

  return {
    listen: (pushToken: string) => {
      const stream = new PassThrough()
      const listeners = streams.get(pushToken) ?? new Set()
      streams.set(pushToken, listeners.add(stream))
      stream.on('close', () => {
        listeners.delete(stream)
        if (!listeners.size) streams.delete(pushToken)
      })
      // The headers leave with the first bytes; until then the browser counts as not connected.
      stream.write(': connected\n\n')
      return stream
    },
    send: (people: Person[], message: PushMessage) => {
      const ids = new Set(people.map(person => person.id))
      for (const [pushToken, personId] of world.pushTokens) {
        if (!ids.has(personId)) continue
        for (const stream of streams.get(pushToken) ?? []) {
          stream.write(`data: ${JSON.stringify(message)}\n\n`)
        }
      }
    },
  }
}
export type Push = ReturnType<typeof createPush>

/** Tells the open apps of a workspace's professionals what to load again. */
export const notifyRepresentatives = (
  {world, push}: Backend,
  organizationId: string,
  data: {eventType: string} & Record<string, string>,
) =>
  push.send(representativesOf(world, organizationId), {
    data: {isDataMessage: 'true', organizationUuid: organizationId, ...data},
  })

/** Tells everybody in a conversation, on all their devices, that there is something new. */
export const notifyOfMessage = (
  {world, push}: Backend,
  {id, organizationId, individualId}: ChatGroup,
) => {
  const patient = findPerson(world, individualId)
  push.send([...representativesOf(world, organizationId), ...(patient ? [patient] : [])], {
    data: {
      isDataMessage: 'true',
      eventType: 'CHAT_MESSAGE_EVENT',
      organizationUuid: organizationId,
      chatRoomId: id,
      ...(individualId && {chatOwnerUuid: individualId}),
    },
  })
}
