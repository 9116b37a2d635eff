import {useRef, useState} from 'react'
import {useDispatch} from 'react-redux'

import {alertService} from '@/components/overlays/alert-service'
import {useAttempt} from '@/components/overlays/useAttempt'
import {noOps} from '@/core/async/do-nothing'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_ADD_ARTICLE_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {useHeldRemoval} from '@/navigation/useHeldRemoval'
import {VisibilityStatus} from '@/state/records/article'
import type {Dispatch} from '@/state/store/store-access'
import type {EditedArticle} from './edited-article'
import {publishArticle} from './publish-article'

interface Publishing {
  /** As it is written. */
  article: EditedArticle
  /** Gives the post as it is to be sent. */
  prepare: () => Promise<EditedArticle>
  /** Of the post that is changed. */
  articleId?: string
  onPublished: (articleId: string) => void
}

/** Sends the written post, after a question that says who will read it. Nobody leaves while it is on its way. */
export const usePublishing = () => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const attempt = useAttempt()
  const [isPublishing, runOnce] = useBusy()
  const [percentSent, setPercentSent] = useState(0)
  const [hasFailed, setFailed] = useState(false)

  const isOnItsWay = useRef(false)
  useHeldRemoval(() => isOnItsWay.current, noOps)

  const publish = async ({articleId, prepare, onPublished}: Publishing) => {
    setPercentSent(0)
    isOnItsWay.current = true
    const published = await attempt(SYSTEM_MESSAGE_ADD_ARTICLE_ERROR, async () =>
      publishArticle({article: await prepare(), articleId, onProgress: setPercentSent}),
    )
    isOnItsWay.current = false
    setFailed(!published)
    if (published) onPublished(published.id)
  }

  const askToPublish = (publishing: Publishing) => {
    const {title = '', visibility} = publishing.article
    const readers = visibility === VisibilityStatus.Internal ? 'INTERNAL' : 'PUBLIC'
    alertService(
      {
        title: translate('PUBLISH_ARTICLE_ALERT_TITLE_EXTENDED', {
          type: translate(`ARTICLE_VISIBILITY_STATUS_${readers}`),
        }),
        message: translate(`PUBLISH_ARTICLE_ALERT_MESSAGE_${readers}`, {title}),
        buttons: [
          {text: translate('PUBLISH_ARTICLE_ALERT_CANCEL'), style: 'cancel'},
          {
            text: translate('PUBLISH_ARTICLE_ALERT_ACTION'),
            onPress: () => runOnce(() => publish(publishing)),
          },
        ],
        options: {cancelable: true},
      },
      dispatch,
    )
  }

  return {askToPublish, isPublishing, percentSent, hasFailed}
}
