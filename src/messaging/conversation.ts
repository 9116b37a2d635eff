import type {Contact} from '@/state/records/contact'
import type {Message, MessageAuthor} from '@/state/records/message'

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

type Actions = Pick<Conversation, 'resend' | 'reply'>

/** The signed-in patient's with the clinic. */
export const individualConversation = (ownId: string, actions: Actions): Conversation => ({
  isSender: ({id}) => id === ownId,
  isSenderColleague: () => false,
  multipleSenders: false,
  ...actions,
})

/** That of a clinic with a patient, as the professionals see it: all of them stand at the right. */
export const patientConversation = (
  ownId: string,
  currentContact: Contact | undefined,
  actions: Actions,
): Conversation => ({
  isSender: ({id, type}) => type === 'representative' || id === ownId,
  isSenderColleague: ({id, type}) => type === 'representative' && id !== ownId,
  multipleSenders: true,
  currentContact,
  ...actions,
})

/** Colleagues among themselves. A ready answer is made for a patient's conversation, so here it does nothing. */
export const teamConversation = (ownId: string, resend: Conversation['resend']) =>
  individualConversation(ownId, {resend})
