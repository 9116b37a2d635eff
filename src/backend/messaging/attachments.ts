import {AttachmentsApi} from '@/api-clients/chat-messages'
import {createClient} from '@/backend/http/create-client'
import {eventsService} from '@/core/async/events'

const attachmentsApi = createClient(AttachmentsApi)

export const getFileToken = (attachmentId: string) =>
  attachmentsApi.createToken({attachment: {attachmentId}})

/** Shorter than the storage lets such a link live. */
const LIFETIME = 5 * 60_000
const links = new Map<string, Promise<string>>()
eventsService.on('SESSION_CLOSED', () => links.clear())

/**
 * The link with which a picture or video that was sent opens by itself, without the app's headers. It is kept for a
 * while: in a conversation, rows come and go.
 */
export const getDirectLink = (attachmentLink: string) => {
  const known = links.get(attachmentLink)
  if (known) return known
  const link = attachmentsApi.getDirectLink({attachmentLink, 'direct-link': true})
  const forget = () => links.delete(attachmentLink)
  links.set(attachmentLink, link)
  link.then(() => setTimeout(forget, LIFETIME), forget)
  return link
}
