/*
 * Waits for a link in the store and offers it in an action sheet, drawing nothing itself. When a
 * link arrives, the effect takes it out of the store, hides the keyboard and shows the sheet. The
 * choice then opens the link in the browser or copies it and confirms that with a system message.
 */
import {useEffect} from 'react'
import {Keyboard} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {useActionSheet} from '@/components/overlays/useActionSheet'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {writeToClipboard} from '@/core/device/write-to-clipboard'
import {SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {resetExternalLink, selectExternalLink} from '@/state/open-external-link'
import {showSystemMessage} from '@/state/system-message'

/** Offers to open or copy a link that was tapped in a conversation. */
export function ExternalLinkSheet() {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const showActionSheetWithOptions = useActionSheet()
  const {openExternalLink: link} = useSelector(selectExternalLink)

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new link opens the sheet
  useEffect(() => {
    if (!link) return
    // The callbacks below keep their own copy of the link. With the store emptied, the same link
    // tapped again counts as a change and runs the effect once more.
    dispatch(resetExternalLink())
    Keyboard.dismiss()

    const copy = async () => {
      await writeToClipboard(link)
      dispatch(showSystemMessage(SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED))
    }
    // In the order of the options: index 2, the cancel button, finds no action and does nothing.
    const actions = [() => openInBrowser(link), copy]
    showActionSheetWithOptions(
      {
        options: [
          translate('GENERIC_ACTION_OPEN_LINK'),
          translate('ARTICLE_DETAIL_ACTION_TITLE_COPY_LINK'),
          translate('GENERIC_CANCEL'),
        ],
        cancelButtonIndex: 2,
        destructiveButtonIndex: -1,
      },
      index => actions[index]?.().catch(ignoreError),
    )
  }, [link])

  return null
}
