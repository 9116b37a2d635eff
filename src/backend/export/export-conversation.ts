import type {Individual} from '@/backend/contacts/individuals'
import {getChatMessages} from '@/backend/messaging/chat-messages'
import {messagesResponseConverter} from '@/backend/messaging/convert-message'
import type {Message} from '@/state/records/message'
import {makePdf, openWhenMade, type Subject} from './export-pdf'

const PAGE_SIZE = 2_000

/** A patient's whole conversation, newest first. */
export const fetchAllMessages = async (patient: Individual) => {
  const messages: Message[] = []
  let toTime = ''
  while (true) {
    const page = await getChatMessages(patient, {toTime, maxCount: PAGE_SIZE})
    // Messages without an author are left out, but the next page begins behind them, too.
    const oldest = page.at(-1)?.createdAt
    // A server that counts the time itself in would give the last message for ever.
    if (!oldest || (toTime && oldest >= toTime)) return messages
    messages.push(...messagesResponseConverter(page))
    toTime = oldest
  }
}

export const exportConversationToPDF = async (
  organizationId: string,
  {contact, organization}: Subject,
  stillFor: () => unknown,
) => {
  const make = async () => {
    const messages = await fetchAllMessages({organizationId, individualId: contact.id})
    return makePdf('conversation', {messages, contact, organization})
  }
  await openWhenMade(make(), stillFor)
}
