import {assertOpenable, isWebPage} from '@/core/text/openable-link'

export const openInBrowser = async (link: string) => {
  assertOpenable(link)
  // The mail app and the phone open beside the page: a tab of their own would stay behind, empty.
  const target = isWebPage(link) ? '_blank' : '_self'
  window.open(link, target, 'noopener,noreferrer')
}
