/*
 * Adds files to a post's list of attachments and takes them away. The list belongs to the caller:
 * each change goes out through onChange as a whole new list, made from the latest props and not
 * from those of the render in which the action began. A file that the saved post has already is
 * deleted on the server first, after a question.
 */
import {useRef} from 'react'
import {useDispatch} from 'react-redux'

import {removeArticleAtachment} from '@/backend/library/article-requests'
import {isTooLarge, tellTooLarge} from '@/components/media-upload/file-too-large'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useAttempt} from '@/components/overlays/useAttempt'
import {ignoreError} from '@/core/async/do-nothing'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_ADD_ARTICLE_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {sessionHolder} from '@/state/store/session-holder'
import type {EditedAttachment} from './edited-article'
import {pickArticleAttachment} from './pick-article-attachment'

export interface Props {
  attachments: EditedAttachment[]
  /** The post that has some of them already: taking one away asks first, as it is deleted there at once. */
  savedIn?: string
  onChange: (attachments: EditedAttachment[]) => void
  onDeleted: (attachmentId: string) => void
}

export const useArticleAttachments = (props: Props) => {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const attempt = useAttempt()
  const [isRemoving, runOnce] = useBusy()
  // Picking a file and asking a question take their time, and the list may change meanwhile.
  const latest = useRef(props)
  latest.current = props

  // Files are told apart by address here, as one that was just picked has no id.
  const takeAway = (removed: EditedAttachment) =>
    latest.current.onChange(latest.current.attachments.filter(({url}) => url !== removed.url))

  const onUpload = async () => {
    // The picker has logged what went wrong.
    const picked = await pickArticleAttachment().catch(ignoreError)
    if (!picked) return
    // The size serves the check alone and is kept out of the list.
    const {size, ...attachment} = picked
    if (isTooLarge(size)) dispatch(tellTooLarge())
    else latest.current.onChange([...latest.current.attachments, attachment])
  }

  const remove = (attachment: EditedAttachment, articleId: string, attachmentId: string) => {
    // The order matters: when the server's deletion fails, neither callback runs and the file
    // stays in the list.
    const removing = async () => {
      const organizationId = sessionHolder.getOrganizationId() ?? ''
      await removeArticleAtachment({organizationId, articleId, attachmentId})
      latest.current.onDeleted(attachmentId)
      takeAway(attachment)
    }
    return attempt(SYSTEM_MESSAGE_ADD_ARTICLE_ERROR, removing, undefined, attachmentId)
  }

  const onRemove = (attachment: EditedAttachment) => {
    // The post and the id are fixed when the question is put, so the answer deletes the file that
    // was asked about, even if the props have changed by then.
    const {savedIn} = props
    const {id, title} = attachment
    // Without a saved post or an id there is nothing to delete on the server, so the file leaves
    // the list without a question.
    if (!savedIn || !id) return takeAway(attachment)
    askConsent({
      title: translate('DELETE_ATTACHMENT_PROMPT_TITLE'),
      message: translate('DELETE_ATTACHMENT_PROMPT_MESSAGE', {attachmentTitle: title}),
      confirmText: translate('GENERIC_DELETE'),
      isDestructive: true,
      onConfirm: () => runOnce(() => remove(attachment, savedIn, id)),
    })
  }

  return {onUpload, onRemove, isRemoving}
}
