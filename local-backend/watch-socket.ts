import type {WebSocket} from '@fastify/websocket'

const HEARTBEAT = 6_000

/** Ends a connection whose other end has gone without a word. */
export const watchSocket = (socket: WebSocket) => {
  let isAlive = true
  socket.on('pong', () => {
    isAlive = true
  })
  const heartbeat = setInterval(() => {
    if (!isAlive) return socket.terminate()
    isAlive = false
    socket.ping()
  }, HEARTBEAT)
  socket.on('close', () => clearInterval(heartbeat))
}
