import {useDispatch} from 'react-redux'

import {removeArticle} from '@/backend/library/article'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {
  SYSTEM_MESSAGE_REMOVE_ARTICLE_ERROR,
  SYSTEM_MESSAGE_REMOVE_ARTICLE_SUCCESS,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {openTab} from '@/navigation/open-tab'
import {LIBRARY} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

/** Deletes a post for everybody, after a question, and leads back to the others. */
export const useRemoveArticle = (navigation: Navigation, articleId: string) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const attempt = useAttempt({thing: articleId})
  const [isRemoving, runOnce] = useBusy()

  const remove = () =>
    attempt(SYSTEM_MESSAGE_REMOVE_ARTICLE_ERROR, async () => {
      await removeArticle(dispatch, articleId)
      if (!navigation.isFocused()) return
      dispatch(showSystemMessage(SYSTEM_MESSAGE_REMOVE_ARTICLE_SUCCESS))
      openTab(navigation, LIBRARY)
    })

  const askToRemove = (title = '') =>
    askConsent({
      title: translate('ARTICLE_DETAIL_ALERT_TITLE_DELETE_POST'),
      message: translate('ARTICLE_DETAIL_ALERT_MESSAGE_DELETE_POST', {title}),
      confirmText: translate('GENERIC_DELETE'),
      isDestructive: true,
      onConfirm: () => runOnce(remove),
    })

  return {askToRemove, isRemoving}
}
