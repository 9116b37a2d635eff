import {assertNonNull} from '@/core/assert'
import {pdfEndpoint} from '@/core/settings/environment'
import {getI18nInstance} from '@/core/translate'
import {selectOrganization} from '@/state/organization'
import type {Contact} from '@/state/records/contact'
import type {IndividualForm} from '@/state/records/individual-form'
import type {Message} from '@/state/records/message'
import {currentState} from '@/state/store/store-access'
import {getChatMessages} from './messaging/chat-messages'
import {messagesResponseConverter} from './messaging/convert-message'

interface Patient {
  organizationId: string
  individualId: string
}

const PAGE_SIZE = 2_000

/** A patient's whole conversation, newest first. */
export const fetchAllMessages = async ({organizationId, individualId}: Patient) => {
  const messages: Message[] = []
  let toTime = ''
  while (true) {
    const page = await getChatMessages(organizationId, individualId, {toTime, maxCount: PAGE_SIZE})
    // Messages without an author are left out, but the next page begins behind them, too.
    const oldest = page?.messages?.at(-1)?.createdAt
    // A server that counts the time itself in would give the last message for ever.
    if (!oldest || (toTime && oldest >= toTime)) return messages
    messages.push(...messagesResponseConverter(page))
    toTime = oldest
  }
}

/** The service writes for everybody and hands out files by their address, so that one must be its own or safe. */
const isFileAddress = (address: unknown): address is string =>
  typeof address === 'string' &&
  (address.startsWith('https://') || address.startsWith(`${pdfEndpoint()}/`))

/** Gives the address of the finished file. The service knows no sign-in, and may take its time. */
const exportToPDF = async (path: string, content: object, contact: Contact) => {
  const response = await fetch(`${pdfEndpoint()}/export/pdf/${path}`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify({
      ...content,
      contact,
      organization: selectOrganization(currentState()),
      language: assertNonNull(getI18nInstance()).language,
    }),
  })
  if (!response.ok) throw new Error(`The export failed: ${response.status}`)
  const {url} = await response.json()
  if (!isFileAddress(url)) throw new Error('The export gave no file')
  return url
}

export const exportConversationToPDF = (messages: Message[], contact: Contact) =>
  exportToPDF('conversation', {messages}, contact)

export const exportFormToPDF = (form: IndividualForm, contact: Contact) =>
  exportToPDF('form', {form, messages: form.form}, contact)
