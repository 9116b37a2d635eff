import {AppState} from 'react-native'
import {timeout} from '@/core/async/timeout'
import {newUuid} from '@/core/device/new-uuid'
import {apiEndpoint} from '@/core/settings/environment'
import type {MessagingAdapter} from './adapter'
import {announceForegroundMessage} from './messages'

/**
 * For development: the local backend sends its messages itself, and no service or permission is needed. None shows as a
 * notification: what these do is tried in `push.test.ts` and `notifications.spec.ts`.
 */
export const createAdapter = async (): Promise<MessagingAdapter> => {
  let socket: WebSocket | undefined
  let token: string | undefined

  const listen = (ownToken: string) => {
    const address = new URL(`/push/events?token=${ownToken}`, apiEndpoint())
    address.protocol = address.protocol.replace('http', 'ws')
    socket = new WebSocket(address.href)
    socket.onmessage = ({data}) => {
      // The real service tells nothing to an app that nobody sees.
      if (AppState.currentState !== 'background') announceForegroundMessage(JSON.parse(data))
    }
    socket.onclose = async () => {
      await timeout(3_000)
      if (token === ownToken) listen(ownToken)
    }
  }

  return {
    async getPushToken() {
      if (!token) {
        token = newUuid()
        listen(token)
      }
      return token
    },
    async deletePushToken() {
      token = undefined
      socket?.close()
    },
    registerMessageHandlers() {},
    registerInteractionHandler() {},
    isAuthorized: async () => socket?.readyState === WebSocket.OPEN,
  }
}
