/*
 * Keeps many conversations at once, each under its patient's id and with the newest message first.
 * Nearly every action names the patient it is for; the reducer changes that list through
 * changeList, notes through setEnd whether older messages remain, and leaves the other patients'
 * arrays untouched. Loading and failure are the exception, as they are tracked for all
 * conversations together.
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

/**
 * A patient without an entry in either record has had no answer yet, so reads by id can give
 * undefined.
 */
interface OrgMessagesState extends LoadingState<Record<string, Message[]>> {
  /** By patient: the answer for one may come when another's conversation is open. */
  noMoreHistoricalMessages: Record<string, boolean>
}
interface OfPatient {
  individualId: string
}
type Page = OfPatient & {messages: Message[]}

const initial: OrgMessagesState = {...notLoaded({}), noMoreHistoricalMessages: {}}

/** Changes one patient's list; a patient without one starts with an empty list. */
const changeList = (
  state: OrgMessagesState,
  {individualId}: OfPatient,
  change: (messages: Message[]) => Message[],
) => ({
  ...state,
  ...finishLoading(state, {
    ...state.data,
    [individualId]: change(state.data[individualId] ?? []),
  }),
})
/**
 * Returns just the one field, to be spread after changeList. In the other order, the state spread
 * inside changeList would bring the old record back.
 */
const setEnd = (state: OrgMessagesState, {individualId}: OfPatient, isEnd: boolean) => ({
  noMoreHistoricalMessages: {...state.noMoreHistoricalMessages, [individualId]: isEnd},
})
/**
 * The payload serves twice: it names the patient and holds the pair of messages. If the old
 * message is not in the list, the list stays as it is.
 */
const replace = (state: OrgMessagesState, payload: OfPatient & Replacement) =>
  changeList(state, payload, messages => replaceMessage(messages, payload))

/** A representative's conversations, by patient. */
export const orgMessagesReducer = createReducer(initial, {
  // Carries no patient, so the status can't tell whose conversation is being loaded.
  ORG_MESSAGES_LOADING: state => ({...state, ...startLoading(state)}),
  ORG_MESSAGES_FAILURE: (state, error: unknown) => ({...state, ...failLoading(state, error)}),
  // The page replaces what this patient had. An empty one leaves an empty list and marks the end
  // at once.
  ORG_MESSAGES_SUCCESS: (state, page: Page) => ({
    ...changeList(state, page, () => page.messages),
    ...setEnd(state, page, page.messages.length === 0),
  }),
  // Older messages go behind the present ones, and an empty page means there are none left for
  // this patient.
  ORG_MORE_MESSAGES_SUCCESS: (state, page: Page) => ({
    ...changeList(state, page, newer => [...newer, ...page.messages]),
    ...setEnd(state, page, page.messages.length === 0),
  }),
  // The end is not touched, because news arrives at the other side of the list.
  ORG_UNREAD_MESSAGES_SUCCESS: (state, news: OfPatient & NewMessages) =>
    changeList(state, news, older => addNewMessages(older, news)),
  // With d, c, b, a and b as the one to keep, b is at index 2 and the first three stay: d, c, b.
  // What was cut can be loaded again, so this patient's end is open once more.
  ORG_UNLOAD_MESSAGES_SUCCESS: (state, payload: OfPatient & {idOfLastMessageToKeep: string}) => ({
    ...changeList(state, payload, messages => cutAfter(messages, payload.idOfLastMessageToKeep)),
    ...setEnd(state, payload, false),
  }),
  // Works for a patient whose conversation was never loaded: the list then holds this one message.
  ORG_SEND_MESSAGE_SUCCESS: (state, payload: OfPatient & {message: Message}) =>
    changeList(state, payload, older => [payload.message, ...older]),
  ORG_SEND_MESSAGE_FAILURE: replace,
  ORG_RESEND_MESSAGE_SUCCESS: replace,
})

export const orgMessagesLoading = () => ({type: 'ORG_MESSAGES_LOADING'})
export const orgMessagesFailure = (error: unknown) => ({
  type: 'ORG_MESSAGES_FAILURE',
  payload: error,
})
export const orgMessagesSuccess = (individualId: string, messages: Message[]) => ({
  type: 'ORG_MESSAGES_SUCCESS',
  payload: {individualId, messages: messages.map(extractAttachmentFromText)},
})
export const orgMoreMessagesSuccess = (individualId: string, messages: Message[]) => ({
  type: 'ORG_MORE_MESSAGES_SUCCESS',
  payload: {individualId, messages: messages.map(extractAttachmentFromText)},
})
export const orgUnreadMessagesSuccess = (
  individualId: string,
  messages: Message[],
  replacedIds?: string[],
) => ({
  type: 'ORG_UNREAD_MESSAGES_SUCCESS',
  payload: {individualId, messages: messages.map(extractAttachmentFromText), replacedIds},
})
export const orgUnloadMessagesSuccess = (individualId: string, idOfLastMessageToKeep: string) => ({
  type: 'ORG_UNLOAD_MESSAGES_SUCCESS',
  payload: {individualId, idOfLastMessageToKeep},
})
/**
 * Shares its name with a creator for the single conversation, but takes the patient first and has
 * its own type, so importing the wrong one changes the wrong slice.
 */
export const sendMessageSuccess = (individualId: string, message: Message) => ({
  type: 'ORG_SEND_MESSAGE_SUCCESS',
  payload: {individualId, message: extractAttachmentFromText(message)},
})
/**
 * The failed copy is stored exactly as passed in, whereas a message sent again has its links
 * converted first.
 */
export const sendMessageFailure = (
  individualId: string,
  oldMessage: Message,
  newMessage: Message,
) => ({
  type: 'ORG_SEND_MESSAGE_FAILURE',
  payload: {individualId, oldMessage, newMessage},
})
export const resendMessageSuccess = (
  individualId: string,
  oldMessage: Message,
  newMessage: Message,
) => ({
  type: 'ORG_RESEND_MESSAGE_SUCCESS',
  payload: {individualId, oldMessage, newMessage: extractAttachmentFromText(newMessage)},
})

export const selectOrgMessages = (state: RootState) => state.orgMessages
