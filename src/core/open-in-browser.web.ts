import {assertOpenable} from './openable-link'

export const openInBrowser = async (link: string) => {
  assertOpenable(link)
  window.open(link, '_blank', 'noopener,noreferrer')
}
