/*
 * Runs a call over one WebSocket to the room and one peer for each other participant. Publishing
 * opens the own devices first and then joins; from there the room's messages add and remove peers
 * and carry signals between them. A lost connection is retried until `disconnect`, which ends
 * everything for good. The functions inside `connect` share its variables, so each call has its
 * own socket, peers and flags.
 */
import {apiEndpoint} from '@/core/settings/environment'
import {createPublisher, publishers} from './local-publisher'
import {createPeer, type Peer, type Signal} from './peer'
import {showMedia} from './show-media'
import type {Publisher, RemoteStream, VideoClient} from './video-client'

type Message =
  | {type: 'welcome'; others: RemoteStream[]}
  | {type: 'joined'; stream: RemoteStream}
  | {type: 'left'; streamId: string}
  | {type: 'signal'; from: string; signal: Signal}

/**
 * Close codes of the WebSocket standard: 1000 is a normal end, 1008 a breach of policy.
 */
const LEFT = 1000
const REFUSED = 1008
const RETRY_AFTER = 1_000

const connect: VideoClient['connect'] = ({sessionId, token}, events) => {
  const address = new URL(`/video-rooms/${sessionId}?token=${token}`, apiEndpoint())
  // Only the "http" is swapped, so `https:` turns into `wss:`.
  address.protocol = address.protocol.replace('http', 'ws')
  const ownMedia = new MediaStream()
  const others = new Map<string, {stream: RemoteStream; peer: Peer}>()
  // After a break somebody comes back under the same id, and the screen may not have been drawn anew meanwhile.
  const pictures = new Map<string, MediaStream>()
  // Those of this call, for `disconnect` to stop; the imported set covers the whole page.
  const ownPublishers: Publisher[] = []
  let socket: WebSocket | undefined
  let hasConnected = false
  let isReconnecting = false
  let isOver = false

  // An id that is not there is ignored. The entry in `pictures` stays for a return.
  const remove = (streamId: string) => {
    const other = others.get(streamId)
    if (!other) return
    other.peer.close()
    others.delete(streamId)
    events.streamDestroyed(other.stream)
  }

  const disconnect = () => {
    if (isOver) return
    // Set before the socket closes, so that `onclose` doesn't plan another try. It also keeps a
    // second call from announcing the end twice.
    isOver = true
    socket?.close(LEFT)
    for (const {peer} of others.values()) peer.close()
    others.clear()
    for (const publisher of ownPublishers) publisher.stop()
    removeEventListener('pagehide', disconnect)
    removeEventListener('online', joinAnew)
    events.sessionDisconnected()
  }

  // Until the first welcome each failed try is an error. Later a break is announced once: three
  // failed tries in a row give a single `sessionReconnecting`.
  const tellOfBreak = () => {
    if (!hasConnected) events.error({name: 'NoConnection', message: 'The room does not answer'})
    else if (!isReconnecting) events.sessionReconnecting()
    isReconnecting = hasConnected
  }

  const join = () => {
    // The timer, the publishers and `joinAnew` may all get here, and a socket that is not yet
    // closed keeps them from opening a second one.
    if (isOver || (socket && socket.readyState !== WebSocket.CLOSED)) return
    const connection = new WebSocket(address)
    socket = connection

    // Whoever is already in the room makes the offer to a newcomer, who finds the others in the
    // welcome and waits. So one side of each pair offers, not both.
    const add = (stream: RemoteStream, makesOffers: boolean) => {
      // Bound to this connection and not to `socket`, so a peer from before a break never speaks
      // through the new one.
      const send = (signal: Signal) =>
        connection.send(JSON.stringify({to: stream.streamId, signal}))
      const media = pictures.get(stream.streamId) ?? new MediaStream()
      pictures.set(stream.streamId, media)
      const {streamId} = stream
      const peer = createPeer({
        makesOffers,
        ownMedia,
        media,
        send,
        onChange: change => events.streamChanged({streamId, ...change}),
      })
      others.set(streamId, {stream, peer})
      events.streamCreated(stream)
    }

    connection.onmessage = ({data}) => {
      const message: Message = JSON.parse(data)
      if (message.type === 'welcome') {
        // Peers from before the break are closed before the list of the new connection is added.
        for (const streamId of others.keys()) remove(streamId)
        if (isReconnecting) events.sessionReconnected()
        else events.sessionConnected()
        hasConnected = true
        isReconnecting = false
        for (const stream of message.others) add(stream, false)
      }
      if (message.type === 'joined') add(message.stream, true)
      if (message.type === 'left') remove(message.streamId)
      // Signals from somebody who has already left are dropped.
      if (message.type === 'signal') others.get(message.from)?.peer.receive(message.signal)
    }
    connection.onclose = ({code}) => {
      // A socket that `joinAnew` has replaced may report its end late; that must not start another
      // round of tries.
      if (isOver || connection !== socket) return
      // The same token would be refused again, so this ends the call.
      if (code === REFUSED) {
        events.error({name: 'Refused', message: 'The session does not know this token'})
        return disconnect()
      }
      tellOfBreak()
      setTimeout(join, RETRY_AFTER)
    }
  }

  /** After a change of network the old connection looks open for minutes. */
  const joinAnew = () => {
    // Before the first join there is nothing to renew. Afterwards `socket` is emptied before
    // `join`, which would otherwise stop at the socket still closing.
    if (!socket) return
    socket.close()
    socket = undefined
    tellOfBreak()
    join()
  }
  addEventListener('pagehide', disconnect)
  addEventListener('online', joinAnew)

  return {
    publish: (element, settings, onMissing) => {
      const {publisher, ready} = createPublisher({
        element,
        settings,
        media: ownMedia,
        // Added or lost tracks have to reach each peer that is already connected.
        onDeviceChange: () => {
          for (const {peer} of others.values()) peer.sendOwnMedia()
        },
        onMissing,
      })
      ownPublishers.push(publisher)
      // A connection made before the camera is allowed hides this computer's address for good.
      ready.then(join)
      return publisher
    },
    subscribe: (streamId, element) => {
      const other = others.get(streamId)
      if (!other) return () => {}
      const video = showMedia(element, other.peer.media)
      return () => video.remove()
    },
    disconnect,
  }
}

/** Video calls without a video service: straight from browser to browser, introduced by the local backend. */
export const createVideoClient = async (): Promise<VideoClient> => ({
  connect,
  getDevices: async () =>
    (await navigator.mediaDevices.enumerateDevices()).flatMap(({kind, deviceId, label}) => {
      // The empty list drops loudspeakers, so what is not a microphone after this is a camera.
      if (kind === 'audiooutput') return []
      return {kind: kind === 'audioinput' ? 'audioInput' : 'videoInput', deviceId, label}
    }),
  publishers,
})
