import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {ignoreError} from '@/core/async/do-nothing'
import {logger} from '@/core/logger'
import {
  DEVICE_ID_SERVER,
  MAX_HISTORICAL_MESSAGES_TO_FETCH,
  MAX_INITIAL_MESSAGES_TO_FETCH,
  MAX_UNREAD_MESSAGES_TO_FETCH,
} from '@/core/settings/constants'
import {updateError} from '@/state/error'
import type {Message} from '@/state/records/message'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {beginning, type ChatMemory, memoryOf} from './chat-memory'
import type {PageOptions} from './chat-messages'
import type {Chat} from './chats'
import {messagesResponseConverter, sortMessagesByTimeDescending} from './convert-message'
import {recognise, restoreUnsent} from './written-messages'

/** Newest first. */
const getPage = async (chat: Chat, options: PageOptions) => {
  const response = await withOrganizationInvariant(chat.getMessages(options))
  return sortMessagesByTimeDescending(messagesResponseConverter(response))
}

const isOwn = ({device, createdBy}: Message) =>
  device !== DEVICE_ID_SERVER && createdBy.id === sessionHolder.getUserId()

const markAsRead = (chat: Chat, page: Message[]) => {
  if (page.length) chat.markAsRead().catch(ignoreError)
}

/** Adds the next older page. Does nothing while one is under way. */
export const fetchMoreHistoricalMessages = async (dispatch: Dispatch, chat: Chat) => {
  const memory = memoryOf(chat)
  if (memory.isPaging || memory.isMissing) return
  memory.isPaging = true
  try {
    const toTime = memory.oldest
    const page = await getPage(chat, {maxCount: MAX_HISTORICAL_MESSAGES_TO_FETCH, toTime})
    // A new first page has taken the place of the list that this one belongs to.
    if (memory.oldest !== toTime) return
    memory.oldest = page.at(-1)?.createdAt ?? toTime
    dispatch(chat.list.olderPage(page))
  } catch (error) {
    if (!isViolatedInvariantError(error)) throw error
  } finally {
    memory.isPaging = false
  }
}

const loadFirstPage = async (dispatch: Dispatch, chat: Chat, memory: ChatMemory) => {
  memory.isMissing = true
  const sentBefore = memory.written.filter(({state}) => state === 'sent')
  try {
    const [page] = await Promise.all([
      getPage(chat, {maxCount: MAX_INITIAL_MESSAGES_TO_FETCH}),
      restoreUnsent(memory),
    ])
    for (const message of page) if (isOwn(message)) recognise(memory, message)
    memory.written = memory.written.filter(written => !sentBefore.includes(written))
    // The server doesn't know these yet.
    const unsent = memory.written.map(({message}) => message).reverse()
    memory.isMissing = false
    memory.newest = page[0]?.createdAt ?? beginning
    memory.oldest = page.at(-1)?.createdAt ?? beginning
    dispatch(chat.list.firstPage([...unsent, ...page]))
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
const shareFirstPage = (dispatch: Dispatch, chat: Chat, memory: ChatMemory) => {
  memory.firstPage ??= loadFirstPage(dispatch, chat, memory).finally(() => {
    memory.firstPage = undefined
  })
  return memory.firstPage
}

/**
 * Loads the newest messages in place of those that the store has. Never fails: what goes wrong is recorded there, and the
 * next refresh tries again.
 */
export const fetchHistoricalMessages = async (dispatch: Dispatch, chat: Chat) => {
  const memory = memoryOf(chat)
  dispatch(chat.list.loading())
  try {
    await shareFirstPage(dispatch, chat, memory)
  } catch (error) {
    if (isViolatedInvariantError(error)) return
    logger.info(`Failed to fetch historical messages, error: ${error}`)
    if (chat.errorCode) dispatch(updateError(chat.errorCode))
  }
}

/** The list has own messages since they were sent. Uploads give way to what the server has stored. */
const replaceOwn = (dispatch: Dispatch, {list}: Chat, memory: ChatMemory, message: Message) => {
  const written = recognise(memory, message)
  if (message.attachment) dispatch(list.uploaded(message))
  else if (written?.state === 'failed') dispatch(list.sentAgain(written.message, message))
}

const addNewMessages = async (dispatch: Dispatch, chat: Chat, memory: ChatMemory) => {
  const fromTime = memory.newest
  const page = await getPage(chat, {fromTime, maxCount: MAX_UNREAD_MESSAGES_TO_FETCH})
  if (!page[0] || memory.newest !== fromTime) return
  // Between these and what is loaded there may be others.
  if (page.length === MAX_UNREAD_MESSAGES_TO_FETCH) return shareFirstPage(dispatch, chat, memory)
  memory.newest = page[0].createdAt
  const fromOthers = page.filter(message => !isOwn(message))
  if (fromOthers.length) dispatch(chat.list.newMessages(fromOthers))
  for (const message of page.filter(isOwn)) replaceOwn(dispatch, chat, memory, message)
  markAsRead(chat, page)
}

/** Adds what is newer than the newest message, or loads the first page if it is missing. Never fails. */
export const fetchUnreadMessages = async (dispatch: Dispatch, chat: Chat) => {
  const memory = memoryOf(chat)
  memory.isOutdated = true
  if (memory.isRefreshing) return
  memory.isRefreshing = true
  try {
    do {
      // A first page that is under way was asked for before.
      memory.isOutdated = Boolean(memory.firstPage)
      if (memory.isMissing) await shareFirstPage(dispatch, chat, memory)
      else await addNewMessages(dispatch, chat, memory)
    } while (memory.isOutdated)
  } catch {
    // The next refresh asks for the same again.
  } finally {
    memory.isRefreshing = false
  }
}

/** Whether the newest messages couldn't be loaded, and nobody is trying again. */
export const lacksFirstPage = (chat: Chat) => {
  const {isMissing, firstPage} = memoryOf(chat)
  return isMissing && !firstPage
}

/** Drops what is older than the given message, to be loaded again when it is wanted. */
export const unloadMessages = (dispatch: Dispatch, chat: Chat, {id, createdAt}: Message) => {
  const memory = memoryOf(chat)
  if (memory.isPaging || memory.isMissing) return
  memory.oldest = createdAt
  dispatch(chat.list.unload(id))
}
