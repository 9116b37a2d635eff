import type {Wish} from '@/backend/guards/create-once'
import {createArticle, editArticle} from '@/backend/library/article-requests'
import {createLocalFile} from '@/components/media-upload/pick-media'
import {assertNonNull} from '@/core/assert'
import {webAndArticleLinksToMarkdown} from '@/core/text/article-links'
import {selectArticle} from '@/state/article'
import {selectArticles} from '@/state/articles'
import {VisibilityStatus} from '@/state/records/article'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState} from '@/state/store/store-access'
import type {EditedArticle} from './edited-article'

interface Publishing {
  article: EditedArticle
  /** Of the post that is changed, which the store holds as the server has it. */
  articleId?: string
  onProgress: (percent: number) => void
}

const mediaOf = ({mainImage, mainVideo}: EditedArticle) => mainImage || mainVideo || ''

/** Sends the post with its files. What the server has already isn't sent again where it can be left out. */
export const publishArticle = async ({article, articleId, onProgress}: Publishing, wish: Wish) => {
  const author = {
    organizationId: assertNonNull(sessionHolder.getOrganizationId()),
    representativeId: assertNonNull(sessionHolder.getRepresentativeId()),
  }
  const {title = '', body = '', tags = [], attachments = []} = article
  const media = mediaOf(article)
  const keepsMedia = articleId && media === mediaOf(selectArticle(currentState(), articleId))
  // The server takes the files that it is sent for all that there are.
  const keepsAttachments = articleId && attachments.every(({id}) => id)

  const content = {
    title,
    body: webAndArticleLinksToMarkdown(body, selectArticles(currentState())),
    tags,
    visibility: article.visibility ?? VisibilityStatus.Public,
    file: keepsMedia ? undefined : await createLocalFile(media),
    attachments: keepsAttachments
      ? []
      : await Promise.all(
          attachments.map(async ({title: name, url, mimeType}) => {
            const file = await createLocalFile(url)
            return {name, file: 'uri' in file ? {...file, type: mimeType || file.type} : file}
          }),
        ),
    onProgress,
  }
  return articleId
    ? editArticle({...author, articleId}, content)
    : createArticle(author, content, wish)
}
