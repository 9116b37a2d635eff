import type {Individual} from '@/backend/contacts/individuals'
import {withInvariant, withOrganizationInvariant} from '@/backend/guards/invariants'
import {getChatMessages} from '@/backend/messaging/chat-messages'
import {messagesResponseConverter} from '@/backend/messaging/convert-message'
import type {Message} from '@/state/records/message'
import {makePdf, type Subject} from './export-pdf'
import {openPdf} from './open-pdf'

const PAGE_SIZE = 2_000

/** A patient's whole conversation, newest first. */
export const fetchAllMessages = async (patient: Individual) => {
  const messages: Message[] = []
  let toTime = ''
  while (true) {
    const page = await getChatMessages(patient, {toTime, maxCount: PAGE_SIZE})
    // Messages without an author are left out, but the next page begins behind them, too.
    const oldest = page?.messages?.at(-1)?.createdAt
    // A server that counts the time itself in would give the last message for ever.
    if (!oldest || (toTime && oldest >= toTime)) return messages
    messages.push(...messagesResponseConverter(page))
    toTime = oldest
  }
}

/**
 * Downloads or opens the conversation as a PDF. `stillFor` names what must be the same when it is ready: a file that
 * comes up beside another patient could end in that patient's records.
 */
export const exportConversationToPDF = async (
  organizationId: string,
  {contact, organization}: Subject,
  stillFor: () => unknown,
) => {
  const make = async () => {
    const messages = await fetchAllMessages({organizationId, individualId: contact.id})
    return makePdf('conversation', {messages, contact, organization})
  }
  await openPdf(await withOrganizationInvariant(withInvariant(make(), stillFor)))
}
