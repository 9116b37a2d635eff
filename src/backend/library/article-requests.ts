import {
  baseUrl,
  createRequest,
  getAuthorizationHeader,
  getRequest,
  joinPath,
  options,
  postForm,
  toQueryParameters,
} from '@/backend/http'
import type {FileToUpload} from '@/backend/messaging/chat-messages'
import {toPathSegment} from '@/core/text/to-path-segment'
import {
  type Article,
  type ArticleAttachment,
  type ArticleSection,
  VisibilityStatus,
} from '@/state/records/article'

/** A post as the server sends it. */
export type ArticleRecord = Omit<Partial<Article>, 'visibility' | 'sections'> & {
  id: string
  isInternal?: boolean
  sections?: ArticleSection[] | null
  attachments?: ArticleAttachment[]
}

const articleUrl = (organizationId: string, ...path: string[]) =>
  joinPath(
    baseUrl,
    'library/articles',
    ...path.map(id => toPathSegment(id)),
    `?${toQueryParameters({organizationId})}`,
  )

export const articleResponseConverter = ({
  isInternal,
  sections,
  ...article
}: ArticleRecord): Article => ({
  ...article,
  sections: (sections ?? []).map(({title, body}) => ({title, body})),
  visibility: isInternal ? VisibilityStatus.Internal : VisibilityStatus.Public,
})

interface Ids {
  organizationId: string
  articleId: string
}

export const getArticle = ({organizationId, articleId}: Ids) =>
  getRequest<ArticleRecord>(articleUrl(organizationId, articleId), undefined, options)

// Deletions are never sent twice: the second one would fail, though the first has worked.
const remove = (url: string) =>
  createRequest({method: 'DELETE', headers: {Authorization: getAuthorizationHeader() ?? ''}})(url)

export const removeArticle = ({organizationId, articleId}: Ids) =>
  remove(articleUrl(organizationId, articleId))

export const removeArticleAtachment = ({
  organizationId,
  articleId,
  attachmentId,
}: Ids & {attachmentId: string}) =>
  remove(articleUrl(organizationId, articleId, 'attachments', attachmentId))

export interface ArticleToSave {
  /** The main picture or film. An edited post keeps its own without one. */
  file?: FileToUpload | Blob
  title: string
  /** Markdown. */
  body: string
  tags: string[]
  /** All that the post is to have, the stored ones too. */
  attachments: {name: string; file: FileToUpload | Blob}[]
  visibility: VisibilityStatus
  /** Hears how many percent have gone out. */
  onProgress?: (percent: number) => void
}

/** Phones send a file by its address; its name belongs to the record there. */
const append = (form: FormData, field: string, file: FileToUpload | Blob, name: string) => {
  if ('uri' in file) form.append(field, {...file, name} as unknown as Blob)
  else form.append(field, file, name)
}

const toForm = ({file, title, body, tags, attachments, visibility}: ArticleToSave) => {
  const form = new FormData()
  if (file) append(form, 'file', file, 'filename')
  form.append('title', title)
  form.append('body', body)
  if (tags.length) form.append('tags', tags.join(','))
  for (const {name, file} of attachments) append(form, 'attachments', file, name)
  form.append('isInternal', String(visibility))
  return form
}

interface Author {
  organizationId: string
  userId: string
}

const save = (url: string, {userId}: Author, article: ArticleToSave) =>
  postForm<ArticleRecord | null>(
    `${url}&${toQueryParameters({representativeId: userId})}`,
    toForm(article),
    {
      ...options,
      onProgress: article.onProgress,
      metrics: {event: 'ARTICLE_ADDED', userId, properties: {}},
    },
  )

export const createArticle = (author: Author, article: ArticleToSave) =>
  save(articleUrl(author.organizationId), author, article)

export const editArticle = ({articleId, ...author}: Author & Ids, article: ArticleToSave) =>
  save(articleUrl(author.organizationId, articleId), author, article)
