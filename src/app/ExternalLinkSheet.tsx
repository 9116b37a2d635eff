/*
 * Draws nothing itself: it watches the store for a tapped link, takes it out and hands it to the
 * shared action sheet. Whatever the user picks then works on the link that this run of the effect
 * remembers, not on the store.
 */
import {useEffect} from 'react'
import {Keyboard} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {useActionSheet} from '@/components/overlays/useActionSheet'
import {useAttempt} from '@/components/overlays/useAttempt'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {writeToClipboard} from '@/core/device/write-to-clipboard'
import {
  SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED,
  SYSTEM_MESSAGE_COPY_ERROR,
} from '@/core/settings/system-message-keys'
import {isOpenableLink} from '@/core/text/openable-link'
import {useTranslate} from '@/core/translate'
import {resetExternalLink, selectExternalLink} from '@/state/open-external-link'
import {showSystemMessage} from '@/state/system-message'

/** Offers to open or copy a link that was tapped in a conversation. */
export function ExternalLinkSheet() {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const attempt = useAttempt()
  const showActionSheetWithOptions = useActionSheet()
  const {openExternalLink: link} = useSelector(selectExternalLink)

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new link opens the sheet
  useEffect(() => {
    if (!link) return
    // Emptied at once, so that a second tap on the same link is a change again and reopens the
    // sheet. The run that the emptying causes ends at the check above.
    dispatch(resetExternalLink())
    Keyboard.dismiss()

    const copy = () =>
      attempt(SYSTEM_MESSAGE_COPY_ERROR, async () => {
        await writeToClipboard(link)
        // Reached only when the clipboard has taken the link; a failed write goes to `attempt`
        // with its own message.
        dispatch(showSystemMessage(SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED))
      })
    const open = {label: 'GENERIC_ACTION_OPEN_LINK', run: () => openInBrowser(link)} as const
    // The order here is the order of the buttons. An openable link gives two actions and puts
    // Cancel at index 2; any other gives only Copy, with Cancel at 1.
    const actions = [
      ...(isOpenableLink(link) ? [open] : []),
      {label: 'ARTICLE_DETAIL_ACTION_TITLE_COPY_LINK', run: copy} as const,
    ]
    // Cancel lies one past the last action, so choosing it finds nothing to run. The -1 matches no
    // button, so none is marked as destructive.
    showActionSheetWithOptions(
      {
        options: [...actions.map(({label}) => translate(label)), translate('GENERIC_CANCEL')],
        cancelButtonIndex: actions.length,
        destructiveButtonIndex: -1,
      },
      index => actions[index]?.run().catch(ignoreError),
    )
  }, [link])

  return null
}
