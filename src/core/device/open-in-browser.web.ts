import {assertOpenable, isWebPage} from '@/core/text/openable-link'
import {openOnce} from './open-once'

export const openInBrowser = async (link: string) => {
  assertOpenable(link)
  const open = (target: string) => window.open(link, target, 'noopener,noreferrer')
  if (isWebPage(link)) openOnce(link, () => open('_blank'))
  // The mail app and the phone open beside the page: a tab of their own would stay behind, empty.
  else open('_self')
}
