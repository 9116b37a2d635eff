import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {ignoreError} from '@/core/async/do-nothing'
import {logger} from '@/core/logger'
import {
  DEVICE_ID_SERVER,
  MAX_HISTORICAL_MESSAGES_TO_FETCH,
  MAX_INITIAL_MESSAGES_TO_FETCH,
  MAX_UNREAD_MESSAGES_TO_FETCH,
} from '@/core/settings/constants'
import {getTranslate} from '@/core/translate'
import {endFailures} from '@/state/late-failures'
import type {Message} from '@/state/records/message'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {beginning, type ChatMemory, memoryOf, type OutgoingMessage} from './chat-memory'
import type {PageOptions} from './chat-messages'
import type {Chat} from './chats'
import {messagesResponseConverter, sortMessagesByTimeDescending} from './convert-message'
import {dateOutbox, dropSent, findCopies, restoreOutbox, takeFromOutbox} from './outbox'

/** Newest first. */
const getPage = async (chat: Chat, options: PageOptions) => {
  const response = await withOrganizationInvariant(chat.getMessages(options))
  return sortMessagesByTimeDescending(messagesResponseConverter(response))
}

/** Those that the signed-in person has written, the oldest first. */
const getOwn = (page: Message[]) =>
  page
    .filter(
      ({device, createdBy}) =>
        device !== DEVICE_ID_SERVER && createdBy.id === sessionHolder.getUserId(),
    )
    .reverse()

/** The messages that were written here and now come back from the server. */
const takeOwn = (memory: ChatMemory, page: Message[]) =>
  getOwn(page).flatMap(message => {
    const own = takeFromOutbox(memory, message)
    if (!own) return []
    message.rowId = own.message.id
    return own
  })

/**
 * Whether the server has a message that has failed here: perhaps only its answer was lost. Only looks, as another workspace
 * may be open. The conversation takes the copy when it is opened.
 */
export const hasArrived = async (chat: Chat, memory: ChatMemory, sent: OutgoingMessage) => {
  await dateOutbox(memory)
  const page = await getPage(chat, {
    fromTime: sent.after,
    maxCount: MAX_UNREAD_MESSAGES_TO_FETCH,
  })
  let missing = memory.outbox
  for (const message of getOwn(page)) {
    const [copy] = findCopies(missing, message)
    missing = missing.filter(outgoing => outgoing !== copy)
  }
  return !missing.includes(sent)
}

/** An answer may come when nobody looks any more: a patient's message must not lose its mark by that. */
const markSeen = (chat: Chat, memory: ChatMemory) => {
  if (!memory.hasUnseen || !memory.viewers) return
  memory.hasUnseen = false
  chat.markAsRead().catch(ignoreError)
}

/** For a screen, as long as it shows the conversation. Gives the function that ends it. */
export const viewMessages = (chat: Chat) => {
  const memory = memoryOf(chat)
  memory.viewers += 1
  const title = [getTranslate()('TAB_BAR_TITLE_MESSAGES'), chat.getName()]
  memory.place = {title, organizationId: sessionHolder.getOrganizationId()}
  endFailures(memory)
  markSeen(chat, memory)
  return () => {
    memory.viewers -= 1
  }
}

/** Adds the next older page. Does nothing while one is under way. */
export const fetchMoreHistoricalMessages = async (dispatch: Dispatch, chat: Chat) => {
  const memory = memoryOf(chat)
  if (memory.isLoadingOlder || !memory.hasFirstPage) return
  memory.isLoadingOlder = true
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
    memory.isLoadingOlder = false
  }
}

const loadFirstPage = async (dispatch: Dispatch, chat: Chat, memory: ChatMemory) => {
  memory.hasFirstPage = false
  memory.hasUnseen = false
  // The page shows these, or has newer ones only.
  const sentBefore = memory.outbox.filter(({state}) => state === 'sent')
  try {
    const [page, sentByClosedPage] = await withOrganizationInvariant(
      Promise.all([
        getPage(chat, {maxCount: MAX_INITIAL_MESSAGES_TO_FETCH}),
        restoreOutbox(memory),
      ]),
    )
    await dateOutbox(memory)
    takeOwn(memory, page)
    dropSent(memory, [...sentBefore, ...sentByClosedPage])
    const unsent = memory.outbox.map(({message}) => message).reverse()
    memory.hasFirstPage = true
    memory.newest = page[0]?.createdAt ?? beginning
    memory.oldest = page.at(-1)?.createdAt ?? beginning
    dispatch(chat.list.firstPage([...unsent, ...page]))
    memory.hasUnseen = page.length > 0
    markSeen(chat, memory)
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
  }
}

const addNewMessages = async (dispatch: Dispatch, chat: Chat, memory: ChatMemory) => {
  const fromTime = memory.newest
  const page = await getPage(chat, {fromTime, maxCount: MAX_UNREAD_MESSAGES_TO_FETCH})
  if (!page[0] || memory.newest !== fromTime) return
  // Between these and what is loaded there may be others.
  if (page.length === MAX_UNREAD_MESSAGES_TO_FETCH) return shareFirstPage(dispatch, chat, memory)
  memory.newest = page[0].createdAt
  const replaced = takeOwn(memory, page).map(({message}) => message.id)
  dispatch(chat.list.newMessages(page, replaced))
  memory.hasUnseen = true
  markSeen(chat, memory)
}

const refresh = async (dispatch: Dispatch, chat: Chat, memory: ChatMemory) => {
  try {
    do {
      // A first page that is under way was asked for before.
      memory.needsRefresh = Boolean(memory.firstPage)
      if (memory.hasFirstPage) await addNewMessages(dispatch, chat, memory)
      else await shareFirstPage(dispatch, chat, memory)
    } while (memory.needsRefresh)
  } catch (error) {
    memory.needsRefresh = true
    throw error
  } finally {
    memory.refresh = undefined
  }
}

/** Adds what is newer than the newest message, or loads the first page if it is missing. Fails when that can't be had. */
export const requireNewMessages = (dispatch: Dispatch, chat: Chat) => {
  const memory = memoryOf(chat)
  memory.needsRefresh = true
  memory.refresh ??= refresh(dispatch, chat, memory)
  return memory.refresh
}

/** The same for a screen, which asks again soon. Never fails. */
export const fetchUnreadMessages = (dispatch: Dispatch, chat: Chat) =>
  requireNewMessages(dispatch, chat).catch(ignoreError)

/** Whether the newest messages couldn't be loaded, and nobody is trying again. */
export const isBehind = (chat: Chat) => {
  const {hasFirstPage, firstPage, refresh, needsRefresh} = memoryOf(chat)
  return !firstPage && !refresh && (!hasFirstPage || needsRefresh)
}

/** Drops what is older than the given message, to be loaded again when it is wanted. */
export const unloadMessages = (dispatch: Dispatch, chat: Chat, {id, createdAt}: Message) => {
  const memory = memoryOf(chat)
  if (memory.isLoadingOlder || !memory.hasFirstPage) return
  memory.oldest = createdAt
  dispatch(chat.list.unload(id))
}
