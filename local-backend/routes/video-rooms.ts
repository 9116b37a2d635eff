import {randomUUID} from 'node:crypto'
import type {WebSocket} from '@fastify/websocket'
import type {Backend} from '../backend'
import type {MeetingParticipant} from '../records'
import {type App, ids} from '../shape'
import {watchSocket} from '../watch-socket'

/** The code for a breach of the rules: the app doesn't try again then. */
const REFUSED = 1008
/** The codes for leaving the call and the page. After any other one the app comes back. */
const LEFT = [1000, 1001]

interface Member {
  sessionId: string
  participant: MeetingParticipant
  socket: WebSocket
  stream: {streamId: string; connection: {data: string}}
}

const send = ({socket}: Member, message: object) => socket.send(JSON.stringify(message))

/** Introduces the browsers in a call to each other. Pictures and sound go directly between them. */
export const videoRooms = (app: App, {world, clock}: Backend) => {
  const members = new Set<Member>()

  app.get(
    '/video-rooms/:sessionId',
    {websocket: true, schema: {params: ids('sessionId'), querystring: ids('token')}},
    (socket, {params: {sessionId}, query: {token}}) => {
      const participant = world.meetings
        .find(({id}) => id === sessionId)
        ?.participants.find(
          ({videoToken, status, hasLeft}) =>
            videoToken === token && status === 'ACCEPTED' && !hasLeft,
        )
      if (!participant) return socket.close(REFUSED)

      // Whoever comes back by another network has left an old connection that still looks open.
      for (const old of members) {
        if (old.participant !== participant) continue
        members.delete(old)
        old.socket.terminate()
      }

      const data = JSON.stringify({participantName: participant.name})
      const stream = {streamId: randomUUID(), connection: {data}}
      const member = {sessionId, participant, socket, stream}
      const others = () =>
        [...members].filter(other => other !== member && other.sessionId === sessionId)

      send(member, {type: 'welcome', others: others().map(({stream}) => stream)})
      for (const other of others()) send(other, {type: 'joined', stream})
      members.add(member)
      participant.isConnected = true
      watchSocket(socket)

      socket.on('message', text => {
        const {to, signal} = JSON.parse(String(text))
        const receiver = others().find(({stream}) => stream.streamId === to)
        if (receiver) send(receiver, {type: 'signal', from: stream.streamId, signal})
      })
      socket.on('close', code => {
        members.delete(member)
        for (const other of others()) send(other, {type: 'left', streamId: stream.streamId})
        participant.isConnected = others().some(other => other.participant === participant)
        participant.lastSeenAt = clock.now()
        participant.hasLeft ||= !participant.isConnected && LEFT.includes(code)
      })
    },
  )
}
