import {formerDomain, linkHosts} from '@/core/settings/product-settings'
import {hasWholeBrackets} from './has-whole-brackets'

// Links to posts of a workspace's library, as people write and share them.

const [webAppHost = ''] = linkHosts
const libraryAddress = `https://${webAppHost}/library/`
const toPattern = (text: string) => text.replaceAll('.', '\\.')
const articleAddress = `${toPattern(libraryAddress)}([\\w-]+)`
const articleLink = new RegExp(
  `^(?:${toPattern(libraryAddress)}|https?://[^./]+\\.${toPattern(formerDomain)}/library/)([^/?#]+)$`,
  'i',
)

export const linkFromArticleId = (id: string) => libraryAddress + id

/** The post that a link leads to. */
export const articleIdFromLink = (link: string) => articleLink.exec(link)?.[1]

/** The whole text is one markdown link to a post. */
export const onlyContainsSingleLink = (text = '') =>
  new RegExp(`^\\[[^\\]]*\\]\\(${articleAddress}\\)$`, 'i').test(text)

/** The post that the text links to, unless it links to several. */
export const textToArticleId = (text = '') => {
  const [link, ...others] = text.matchAll(new RegExp(articleAddress, 'gi'))
  return (!others.length && link?.[1]) || ''
}

/** What closes a sentence or bracket behind an address. A bracket that opens in the address belongs to it. */
const endOfSentence = (address: string) => {
  const end = address.includes('(') ? /[.,;:!?'"”»]+$/ : /[.,;:!?'"”»)\]]+$/
  return end.exec(address)?.[0] ?? ''
}

/** Makes links of the web addresses in a text. Those to known posts get the post's title. */
export const webAndArticleLinksToMarkdown = (
  text: string,
  articles: {id: string; title: string}[] = [],
) =>
  text
    .replace(
      /(^|\s)(https:\/\/[^/\s]+\/library\/([\w-]+))/gi,
      (unchanged, before: string, link: string, articleId: string) => {
        const article = articles.find(({id}) => id === articleId)
        return article ? `${before}[${article.title || 'Read here'}](${link})` : unchanged
      },
    )
    .replace(
      /(^|[\s\p{L}\p{N}])((?:https?|ftp):\/\/)([^.\s]+\.\S{2,})/giu,
      (unchanged, before: string, scheme: string, rest: string) => {
        const end = endOfSentence(rest)
        const address = rest.slice(0, rest.length - end.length)
        // Half a bracket would end the link too early. Whoever shows the text finds such an address by itself.
        if (!hasWholeBrackets(address, '()') || !hasWholeBrackets(address, '[]')) return unchanged
        // "Ring 112https://…" must not read like one address.
        const label = before.trim() ? scheme + address : address
        return `${before}[${label}](${scheme}${address})${end}`
      },
    )
