/*
 * Keeps the outcome of the last sending: in progress, failed with details, or neither. The actions
 * carry whole messages, but this reducer reads just the error. Both success creators pass the new
 * message through extractAttachmentFromText, so reducers receive it already processed.
 */
import {extractAttachmentFromText} from './extract-attachment-from-text'
import type {Message} from './records/message'
import {createReducer} from './store/create-reducer'

interface SendMessageState {
  error: boolean
  errorDetails?: unknown
  loading: boolean
}

const initial: SendMessageState = {error: false, loading: false}
/**
 * Gives back the shared starting object, so one success after another changes nothing here.
 */
const sent = () => initial

/** How the last sending from the patient's own chat or the team chat went. "messages" takes the same actions. */
export const sendMessageReducer = createReducer(initial, {
  SEND_MESSAGE_LOADING: () => ({error: false, loading: true}),
  SEND_MESSAGE_SUCCESS: sent,
  RESEND_MESSAGE_SUCCESS: sent,
  SEND_MESSAGE_FAILURE: (_, {error}: {error: unknown}) => ({
    error: true,
    errorDetails: error,
    loading: false,
  }),
})

export const sendMessageSuccess = (message: Message) => ({
  type: 'SEND_MESSAGE_SUCCESS',
  payload: extractAttachmentFromText(message),
})
export const sendMessageFailure = (error: unknown, oldMessage: Message, newMessage: Message) => ({
  type: 'SEND_MESSAGE_FAILURE',
  payload: {error, oldMessage, newMessage},
})
export const resendMessageSuccess = (oldMessage: Message, newMessage: Message) => ({
  type: 'RESEND_MESSAGE_SUCCESS',
  payload: {oldMessage, newMessage: extractAttachmentFromText(newMessage)},
})
