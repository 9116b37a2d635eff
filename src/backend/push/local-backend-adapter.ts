import {ignoreError} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {newUuid} from '@/core/device/new-uuid'
import {baseUrl, joinPath} from '../http'
import type {MessagingAdapter} from './adapter'
import {announceForegroundMessage} from './messages'

/** Announces the messages as they come, until the connection ends. */
const readMessages = async (token: string, signal: AbortSignal, onConnected: () => void) => {
  const {body} = await fetch(joinPath(baseUrl, 'push', 'events', `?token=${token}`), {signal})
  onConnected()
  const reader = body?.getReader()
  const decoder = new TextDecoder()
  let received = ''
  for (;;) {
    const {done, value} = (await reader?.read()) ?? {done: true}
    if (done) return
    const events = (received + decoder.decode(value, {stream: true})).split('\n\n')
    received = events.pop() ?? ''
    for (const event of events) {
      if (event.startsWith('data: ')) announceForegroundMessage(JSON.parse(event.slice(6)))
    }
  }
}

/** For development: the local backend sends its messages itself, and no service or permission is needed. */
export const createAdapter = async (): Promise<MessagingAdapter> => {
  let open: {token: string; connection: AbortController} | undefined
  let isConnected = false

  const keepReading = async (token: string, signal: AbortSignal) => {
    while (!signal.aborted) {
      await readMessages(token, signal, () => {
        isConnected = true
      }).catch(ignoreError)
      isConnected = false
      await timeout(3_000)
    }
  }

  return {
    async getPushToken() {
      if (!open) {
        open = {token: newUuid(), connection: new AbortController()}
        keepReading(open.token, open.connection.signal)
      }
      return open.token
    },
    async deletePushToken() {
      open?.connection.abort()
      open = undefined
    },
    registerMessageHandlers() {},
    registerInteractionHandler() {},
    isAuthorized: async () => isConnected,
  }
}
