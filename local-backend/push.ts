import type {WebSocket} from '@fastify/websocket'
import type {Backend} from './backend'
import type {ChatGroup, Person, World} from './records'
import {watchSocket} from './watch-socket'
import {findPerson, representativesOf} from './world'

export interface PushMessage {
  data: Record<string, string>
  notification?: {title: string; body: string}
}

/** Reaches the open apps of a person: each listens under its own push token. */
export const createPush = (world: World) => {
  const sockets = new Map<string, Set<WebSocket>>()

  return {
    listen: (pushToken: string, socket: WebSocket) => {
      const listeners = sockets.get(pushToken) ?? new Set()
      sockets.set(pushToken, listeners.add(socket))
      watchSocket(socket)
      socket.on('close', () => {
        listeners.delete(socket)
        if (!listeners.size) sockets.delete(pushToken)
      })
    },
    send: (people: Person[], message: PushMessage) => {
      const ids = new Set(people.map(person => person.id))
      for (const [pushToken, personId] of world.pushTokens) {
        if (!ids.has(personId)) continue
        for (const socket of sockets.get(pushToken) ?? []) socket.send(JSON.stringify(message))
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
