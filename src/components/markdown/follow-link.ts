import {useLinkTo, useNavigation} from '@react-navigation/native'
import {useDispatch} from 'react-redux'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {logger} from '@/core/logger'
import {PARAMETER_ARTICLE_ITEM_ID} from '@/core/settings/constants'
import {meetingHostname} from '@/core/settings/environment'
import {articleIdFromLink} from '@/core/text/article-links'
import {pathOf} from '@/navigation/meeting-url'
import {navigateToInternalUrl} from '@/navigation/navigation'
import {LIBRARY_ARTICLE_DETAIL, MEETING_CALL} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {openExternalLink} from '@/state/open-external-link'
import type {Dispatch} from '@/state/store/store-access'

const CALL_TO_ACTION = 'cta:'
export const isCallToAction = (link: string) => link.startsWith(CALL_TO_ACTION)

export interface LinkOptions {
  /** The text comes from somebody who must not act in the reader's name: no link moves the app or answers. */
  safeMode?: boolean
  /** Sends the answer that a link holds ready. Without it such links do nothing. */
  reply?: (text: string) => void
  /** Web pages are offered for opening and copying, in place of being opened. */
  enableExternalLinkCopy?: boolean
  /** The text stands in a post, which another post opens above: one comes back to it. */
  isInPost?: boolean
}
interface Ways extends LinkOptions {
  navigation: Pick<Navigation, 'navigate' | 'push' | 'dispatch'>
  linkTo: (path: string) => void
  dispatch: Dispatch
}

/** "REPLY=Yes+please" answers "Yes please". */
const parseActiveReply = (link: string) => /^REPLY=([^=]+)/.exec(link)?.[1]?.replaceAll('+', ' ')

/** Whatever follows the id, like another guest's own invitation, is not for the reader. */
const meetingIdOf = (link: string) => {
  const [, meetingId] = /^\/(\w{4}-\w{4}-\w{4})(?:\/|$)/.exec(pathOf(link)) ?? []
  return meetingId && new URL(link).host === meetingHostname() ? meetingId : undefined
}

/** Does what a link in a text is made for. */
export const followLink = (
  link: string,
  {navigation, linkTo, dispatch, safeMode, reply, enableExternalLinkCopy, isInPost}: Ways,
) => {
  if (!link) return
  const answer = parseActiveReply(link)
  const isInternal = link.startsWith('/') || isCallToAction(link)
  if (safeMode && (isInternal || answer)) {
    logger.warn('ignore app internal link from unsafe input')
    return
  }
  if (isInternal) {
    const path = isCallToAction(link) ? link.slice(CALL_TO_ACTION.length) : link
    navigateToInternalUrl(navigation, linkTo, path)
    return
  }
  const articleId = articleIdFromLink(link)
  if (articleId) {
    const open = isInPost ? navigation.push : navigation.navigate
    open(LIBRARY_ARTICLE_DETAIL, {[PARAMETER_ARTICLE_ITEM_ID]: articleId})
    return
  }
  if (answer) {
    reply?.(answer)
    return
  }
  const meetingId = meetingIdOf(link)
  if (meetingId) {
    navigation.navigate(MEETING_CALL, {meetingId})
    return
  }
  if (link.startsWith('tel:')) {
    openInBrowser(link.replace(/^tel:(?!\/\/)/, 'tel://')).catch(ignoreError)
  } else if (enableExternalLinkCopy) {
    dispatch(openExternalLink(link))
  } else if (link.startsWith('http')) {
    openInBrowser(link).catch(ignoreError)
  }
}

export const useFollowLink = (options: LinkOptions = {}) => {
  const navigation = useNavigation<Navigation>()
  const linkTo = useLinkTo()
  const dispatch = useDispatch<Dispatch>()
  return (link: string) => followLink(link, {navigation, linkTo, dispatch, ...options})
}
