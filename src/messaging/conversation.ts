import type {Chat} from '@/backend/messaging/chats'
import {resendMessage, sendMessage} from '@/backend/messaging/send-message'
import type {Contact} from '@/state/records/contact'
import type {Message, MessageAuthor} from '@/state/records/message'
import type {Dispatch} from '@/state/store/store-access'

/**
 * In which of the conversations messages are shown: that decides where they stand and what can be done in them. A
 * screen makes it once: every row is drawn again with a new one.
 */
export interface Conversation {
  /** Whose messages stand at the right. */
  isSender: (author: MessageAuthor) => boolean
  isSenderColleague: (author: MessageAuthor) => boolean
  /** Names stand under the bubbles at the right. Otherwise they stand under those at the left. */
  multipleSenders: boolean
  currentContact?: Contact
  resend: (message: Message) => void
  /** Sends the answer that a link in a message holds ready. */
  reply?: (text: string) => void
}

/** Whoever looks at the conversation, and writes in it. */
interface Writer {
  dispatch: Dispatch
  chat: Chat
  author: MessageAuthor
}

/** The signed-in patient's with the clinic. */
export const individualConversation = ({dispatch, chat, author}: Writer): Conversation => ({
  isSender: ({id}) => id === author.id,
  isSenderColleague: () => false,
  multipleSenders: false,
  resend: message => resendMessage(dispatch, chat, message),
  reply: text => sendMessage(dispatch, chat, author, text),
})

/** That of a clinic with a patient, as the professionals see it: all of them stand at the right. */
export const patientConversation = (writer: Writer, currentContact: Contact): Conversation => ({
  ...individualConversation(writer),
  isSender: ({id, type}) => type === 'representative' || id === writer.author.id,
  isSenderColleague: ({id, type}) => type === 'representative' && id !== writer.author.id,
  multipleSenders: true,
  currentContact,
})

/** Colleagues among themselves. A ready answer is made for a patient's conversation, so here it does nothing. */
export const teamConversation = (writer: Writer): Conversation => ({
  ...individualConversation(writer),
  reply: undefined,
})
