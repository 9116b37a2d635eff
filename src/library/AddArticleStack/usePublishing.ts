import {useState} from 'react'
import {useDispatch} from 'react-redux'

import {alertService} from '@/components/overlays/alert-service'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_ADD_ARTICLE_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {VisibilityStatus} from '@/state/records/article'
import type {Dispatch} from '@/state/store/store-access'
import type {EditedArticle} from './edited-article'
import {publishArticle} from './publish-article'

interface Publishing {
  /** Of the post that is changed. */
  articleId?: string
  /** Gives the post as it is to be sent. */
  prepare: () => Promise<EditedArticle>
  onPublished: (articleId: string) => void
}

/** Sends the written post, after a question that says who will read it. */
export const usePublishing = ({articleId, prepare, onPublished}: Publishing) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const attempt = useAttempt()
  const [isPublishing, runOnce] = useBusy()
  const [percentSent, setPercentSent] = useState(0)
  const [hasFailed, setFailed] = useState(false)

  const publish = async () => {
    setPercentSent(0)
    const published = await attempt(SYSTEM_MESSAGE_ADD_ARTICLE_ERROR, async () =>
      publishArticle({article: await prepare(), articleId, onProgress: setPercentSent}),
    )
    setFailed(!published)
    if (published) onPublished(published.id)
  }

  const askToPublish = ({title = '', visibility}: EditedArticle) => {
    const readers = visibility === VisibilityStatus.Internal ? 'INTERNAL' : 'PUBLIC'
    alertService(
      {
        title: translate('PUBLISH_ARTICLE_ALERT_TITLE_EXTENDED', {
          type: translate(`ARTICLE_VISIBILITY_STATUS_${readers}`),
        }),
        message: translate(`PUBLISH_ARTICLE_ALERT_MESSAGE_${readers}`, {title}),
        buttons: [
          {text: translate('PUBLISH_ARTICLE_ALERT_CANCEL'), style: 'cancel'},
          {text: translate('PUBLISH_ARTICLE_ALERT_ACTION'), onPress: () => runOnce(publish)},
        ],
        options: {cancelable: true},
      },
      dispatch,
    )
  }

  return {askToPublish, isPublishing, percentSent, hasFailed}
}
