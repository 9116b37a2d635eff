import {UtilitiesApi} from '@/api-clients/utilities'
import {createQueue} from '@/core/async/queue'
import {logger} from '@/core/logger'
import {getPushProject} from '@/core/settings/environment'
import {sessionHolder} from '@/state/store/session-holder'
import {createClient} from '../http/create-client'
import type {MessagingAdapter} from './adapter'
import {
  enableInteractionHandling,
  handleInteraction,
  handlePendingInteraction,
} from './opened-notifications'

const createAdapter = async (): Promise<MessagingAdapter | undefined> => {
  const adapter = getPushProject()
    ? await import('./firebase-adapter')
    : await import('./local-backend-adapter')
  return adapter.createAdapter()
}

const utilitiesApi = createClient(UtilitiesApi)

export const createMessagingService = (create = createAdapter) => {
  let adapter: ReturnType<typeof create> | undefined
  let registeredUserId: string | undefined

  const setUp = async () => {
    const created = await create()
    created?.registerMessageHandlers()
    created?.registerInteractionHandler(handleInteraction)
    return created
  }

  /** Sets the device up once. After a failure the next call tries again. */
  const getAdapter = async () => {
    adapter ??= setUp()
    try {
      return await adapter
    } catch (error) {
      adapter = undefined
      throw error
    }
  }

  const registerDevice = async (userId: string) => {
    if (registeredUserId === userId) return
    // Of the one before. Until the next is registered, screens must ask the server themselves.
    registeredUserId = undefined
    const token = await (await getAdapter())?.getPushToken()
    if (!token) {
      logger.warn('No registration token available. Request permission to generate one.')
      return
    }
    // Somebody else may have signed in while the question for permission stood open.
    if (sessionHolder.getUserId() !== userId) return
    await utilitiesApi.sendPushToken({device: {individualId: userId, pushToken: token}})
    registeredUserId = userId
    logger.info('The device is registered for push messages.')
  }

  const forgetDevice = async () => {
    registeredUserId = undefined
    await (await getAdapter())?.deletePushToken()
  }

  const inTurn = createQueue()
  /** In the background, and one after another, so that the device ends up with the person who came last. */
  const start = (task: () => Promise<void>) => {
    inTurn(task).catch(error => logger.warn(`Could not set up push messages: ${error}`))
  }

  /** Whether they may be shown here. */
  const isAuthorized = async () => {
    if (!adapter) throw new Error("Messaging service hasn't been initialized")
    return Boolean(await (await adapter)?.isAuthorized())
  }

  return {
    /** Lets push messages follow whoever has signed in. Waits neither for a permission nor for a token. */
    async init() {
      const userId = sessionHolder.getUserId()
      if (!userId) throw new Error('messagingService.init: Session has not been established')
      start(() => registerDevice(userId))
    },

    /** For when the login leaves this device for good. */
    deletePushToken: () => start(forgetDevice),

    isAuthorized,

    /** Whether push messages reach this device. Where they don't, screens ask the server again and again. */
    isListening: async () => registeredUserId !== undefined && (await isAuthorized()),

    handlePendingInteraction,
    enableInteractionHandling,
  }
}

export const messagingService = createMessagingService()
