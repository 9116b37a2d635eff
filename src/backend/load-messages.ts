import {
  DEVICE_ID_SERVER,
  MAX_HISTORICAL_MESSAGES_TO_FETCH,
  MAX_INITIAL_MESSAGES_TO_FETCH,
  MAX_UNREAD_MESSAGES_TO_FETCH,
} from '@/core/constants'
import {ignoreError} from '@/core/do-nothing'
import {isViolatedInvariantError, withOrganizationInvariant} from '@/core/invariants'
import {logger} from '@/core/logger'
import {updateError} from '@/state/error'
import type {Message} from '@/state/records/message'
import {sessionHolder} from '@/state/session-holder'
import type {Dispatch} from '@/state/store-access'
import type {PageOptions} from './chat-messages'
import type {Chat} from './chats'
import {messagesResponseConverter, sortMessagesByTimeDescending} from './convert-message'

/** How far a conversation has been loaded. */
interface Progress {
  /** Until its first page has arrived. */
  isMissing: boolean
  firstPage?: Promise<void>
  /** The times of the outermost messages that the server has sent. */
  oldest: string
  newest: string
  isPaging: boolean
  isRefreshing: boolean
  /** Something has happened since the refresh that runs asked for news. */
  isOutdated: boolean
}

/** Before all messages: whatever the clock of this device says, none is missed. */
const beginning = new Date(0).toISOString()

const progresses = new Map<string, Progress>()

const progressOf = ({id}: Chat) => {
  const key = `${sessionHolder.getUserId()}:${id}`
  const progress = progresses.get(key) ?? {
    isMissing: true,
    oldest: beginning,
    newest: beginning,
    isPaging: false,
    isRefreshing: false,
    isOutdated: false,
  }
  progresses.set(key, progress)
  return progress
}

/** Newest first. */
const getPage = async (chat: Chat, options: PageOptions) => {
  const response = await withOrganizationInvariant(chat.getMessages(options))
  return sortMessagesByTimeDescending(messagesResponseConverter(response))
}

const markAsRead = (chat: Chat, page: Message[]) => {
  if (page.length) chat.markAsRead().catch(ignoreError)
}

/** Adds the next older page. Does nothing while one is under way. */
export const fetchMoreHistoricalMessages = async (dispatch: Dispatch, chat: Chat) => {
  const progress = progressOf(chat)
  if (progress.isPaging || progress.isMissing) return
  progress.isPaging = true
  try {
    const toTime = progress.oldest
    const page = await getPage(chat, {maxCount: MAX_HISTORICAL_MESSAGES_TO_FETCH, toTime})
    // A new first page has taken the place of the list that this one belongs to.
    if (progress.oldest !== toTime) return
    progress.oldest = page.at(-1)?.createdAt ?? toTime
    dispatch(chat.list.olderPage(page))
  } catch (error) {
    if (!isViolatedInvariantError(error)) throw error
  } finally {
    progress.isPaging = false
  }
}

const loadFirstPage = async (dispatch: Dispatch, chat: Chat, progress: Progress) => {
  progress.isMissing = true
  try {
    const page = await getPage(chat, {maxCount: MAX_INITIAL_MESSAGES_TO_FETCH})
    progress.isMissing = false
    progress.newest = page[0]?.createdAt ?? beginning
    progress.oldest = page.at(-1)?.createdAt ?? beginning
    dispatch(chat.list.firstPage(page))
    markAsRead(chat, page)
    if (page.length < MAX_INITIAL_MESSAGES_TO_FETCH) {
      await fetchMoreHistoricalMessages(dispatch, chat).catch(ignoreError)
    }
  } catch (error) {
    if (!isViolatedInvariantError(error)) dispatch(chat.list.loadingFailed(error))
    throw error
  }
}

/** All who want the first page at a time share one. */
const shareFirstPage = (dispatch: Dispatch, chat: Chat, progress: Progress) => {
  progress.firstPage ??= loadFirstPage(dispatch, chat, progress).finally(() => {
    progress.firstPage = undefined
  })
  return progress.firstPage
}

/**
 * Loads the newest messages in place of those that the store has. Never fails: what goes wrong is recorded there, and the
 * next refresh tries again.
 */
export const fetchHistoricalMessages = async (dispatch: Dispatch, chat: Chat) => {
  const progress = progressOf(chat)
  dispatch(chat.list.loading())
  try {
    await shareFirstPage(dispatch, chat, progress)
  } catch (error) {
    if (isViolatedInvariantError(error)) return
    logger.info(`Failed to fetch historical messages, error: ${error}`)
    if (chat.errorCode) dispatch(updateError(chat.errorCode))
  }
}

const addNewMessages = async (dispatch: Dispatch, chat: Chat, progress: Progress) => {
  const fromTime = progress.newest
  const page = await getPage(chat, {fromTime, maxCount: MAX_UNREAD_MESSAGES_TO_FETCH})
  if (!page[0] || progress.newest !== fromTime) return
  progress.newest = page[0].createdAt
  const isOwn = ({device, createdBy}: Message) =>
    device !== DEVICE_ID_SERVER && createdBy.id === sessionHolder.getUserId()
  const fromOthers = page.filter(message => !isOwn(message))
  if (fromOthers.length) dispatch(chat.list.newMessages(fromOthers))
  // The list has own texts since they were sent. Uploads give way to what the server has stored.
  for (const message of page) {
    if (isOwn(message) && message.attachment) dispatch(chat.list.uploaded(message))
  }
  markAsRead(chat, page)
}

/** Adds what is newer than the newest message, or loads the first page if it is missing. Never fails. */
export const fetchUnreadMessages = async (dispatch: Dispatch, chat: Chat) => {
  const progress = progressOf(chat)
  progress.isOutdated = true
  if (progress.isRefreshing) return
  progress.isRefreshing = true
  try {
    do {
      // A first page that is under way was asked for before.
      progress.isOutdated = Boolean(progress.firstPage)
      if (progress.isMissing) await shareFirstPage(dispatch, chat, progress)
      else await addNewMessages(dispatch, chat, progress)
    } while (progress.isOutdated)
  } catch {
    // The next refresh asks for the same again.
  } finally {
    progress.isRefreshing = false
  }
}

/** Drops what is older than the given message, to be loaded again when it is wanted. */
export const unloadMessages = (dispatch: Dispatch, chat: Chat, {id, createdAt}: Message) => {
  const progress = progressOf(chat)
  if (progress.isPaging || progress.isMissing) return
  progress.oldest = createdAt
  dispatch(chat.list.unload(id))
}
