/*
 * Keeps one conversation, newest message first, together with its load status and whether its
 * oldest end has been reached. The action creators convert the links in messages before they are
 * dispatched, the reducer hands the list to the helpers for replacing, adding and cutting, and the
 * result is stored as a finished load.
 */
import {extractAttachmentFromText} from './extract-attachment-from-text'
import {
  addNewMessages,
  cutAfter,
  type NewMessages,
  type Replacement,
  replaceMessage,
} from './message-list'
import type {Message} from './records/message'
import {createReducer} from './store/create-reducer'
import {
  failLoading,
  finishLoading,
  type LoadingState,
  notLoaded,
  startLoading,
} from './store/loading-state'
import type {RootState} from './store/root-reducer'

interface MessagesState extends LoadingState<Message[]> {
  /**
   * Set by an empty page and taken back by a page with messages or by an unload. New, sent and
   * replaced messages leave it alone.
   */
  noMoreHistoricalMessages: boolean
}

/**
 * Counts as loading before the first request has even begun; this has to follow the spread to
 * override its value.
 */
const initial: MessagesState = {...notLoaded([]), loading: true, noMoreHistoricalMessages: false}

/**
 * Spreading the state first carries the end flag along. Handlers that change the flag must set it
 * after this result, or the old value would win.
 */
const withList = (state: MessagesState, messages: Message[]) => ({
  ...state,
  ...finishLoading(state, messages),
})
const replace = (state: MessagesState, replacement: Replacement) =>
  withList(state, replaceMessage(state.data, replacement))

/** The patient's conversation with the workspace or, for a representative, the colleagues' team chat. */
export const messagesReducer = createReducer(initial, {
  MESSAGES_LOADING: state => ({...state, ...startLoading(state)}),
  MESSAGES_FAILURE: (state, error: unknown) => ({...state, ...failLoading(state, error)}),
  MESSAGES_SUCCESS: (state, {messages}: {messages: Message[]}) => ({
    ...withList(state, messages),
    noMoreHistoricalMessages: messages.length === 0,
  }),
  // A page of older messages goes behind the present ones: c, b, a and a page with old give c, b,
  // a, old. Nothing here filters out repeats, so pages must not overlap.
  MORE_MESSAGES_SUCCESS: (state, {messages}: {messages: Message[]}) => ({
    ...withList(state, [...state.data, ...messages]),
    noMoreHistoricalMessages: messages.length === 0,
  }),
  // News says nothing about the oldest end, so the flag stays.
  UNREAD_MESSAGES_SUCCESS: (state, news: NewMessages) =>
    withList(state, addNewMessages(state.data, news)),
  // The flag is reset even when the id is unknown and nothing was cut; at worst one more empty
  // page is asked for.
  UNLOAD_MESSAGES_SUCCESS: (state, idOfLastMessageToKeep: string) => ({
    ...withList(state, cutAfter(state.data, idOfLastMessageToKeep)),
    noMoreHistoricalMessages: false,
  }),
  SEND_MESSAGE_SUCCESS: (state, message: Message) => withList(state, [message, ...state.data]),
  SEND_MESSAGE_FAILURE: replace,
  RESEND_MESSAGE_SUCCESS: replace,
})

export const messagesLoading = () => ({type: 'MESSAGES_LOADING'})
export const messagesFailure = (error: unknown) => ({type: 'MESSAGES_FAILURE', payload: error})
export const messagesSuccess = (messages: Message[]) => ({
  type: 'MESSAGES_SUCCESS',
  payload: {messages: messages.map(extractAttachmentFromText)},
})
export const moreMessagesSuccess = (messages: Message[]) => ({
  type: 'MORE_MESSAGES_SUCCESS',
  payload: {messages: messages.map(extractAttachmentFromText)},
})
/**
 * Without replacedIds no local copy is removed: addNewMessages then falls back to an empty list.
 */
export const unreadMessagesSuccess = (messages: Message[], replacedIds?: string[]) => ({
  type: 'UNREAD_MESSAGES_SUCCESS',
  payload: {messages: messages.map(extractAttachmentFromText), replacedIds},
})
export const unloadMessagesSuccess = (idOfLastMessageToKeep: string) => ({
  type: 'UNLOAD_MESSAGES_SUCCESS',
  payload: idOfLastMessageToKeep,
})

export const sendMessageSuccess = (message: Message) => ({
  type: 'SEND_MESSAGE_SUCCESS',
  payload: extractAttachmentFromText(message),
})
/**
 * Both messages go in as they are. The old one is just looked up by its id, so it doesn't matter
 * that the stored copy was converted.
 */
export const sendMessageFailure = (oldMessage: Message, newMessage: Message) => ({
  type: 'SEND_MESSAGE_FAILURE',
  payload: {oldMessage, newMessage},
})
export const resendMessageSuccess = (oldMessage: Message, newMessage: Message) => ({
  type: 'RESEND_MESSAGE_SUCCESS',
  payload: {oldMessage, newMessage: extractAttachmentFromText(newMessage)},
})

export const selectMessages = (state: RootState) => state.messages
