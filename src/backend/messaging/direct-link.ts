import {getRequest, options} from '@/backend/http'

/** Shorter than the storage lets such a link live. */
const LIFETIME = 5 * 60_000
const links = new Map<string, Promise<string>>()

const requestLink = async (address: string) => {
  const answer = await getRequest<{url?: string} | null>(
    `${address}?direct-link=true`,
    null,
    options,
  )
  if (!answer?.url) throw new Error('The answer holds no link')
  return answer.url
}

/**
 * The link with which a picture or video that was sent opens by itself, without the app's headers. It is kept for a
 * while: in a conversation, rows come and go.
 */
export const getDirectLink = (address: string) => {
  const known = links.get(address)
  if (known) return known
  const link = requestLink(address)
  const forget = () => links.delete(address)
  links.set(address, link)
  link.then(() => setTimeout(forget, LIFETIME), forget)
  return link
}
