import {
  flag,
  listOf,
  model,
  optional,
  plain,
  recordWith,
  text,
  textOrEmpty,
  type ValueOf,
} from './codec'
import {asFile, createApi, type FormFile, inForm, inQuery, operation} from './operation'

/** One post of a workspace's library. */
export interface ArticleRecord {
  id: string
  author?: string
  title?: string
  customOrder?: number
  /** Markdown, as are `abstract` and `body`. */
  listSummary?: string
  listImage?: string
  listImageHighResolution?: string
  mainImage?: string
  mainVideo?: string
  mainImageHighResolution?: string
  abstract?: string
  body?: string
  tags?: string[]
  sections: ArticleSection[]
  urlSlug?: string
  createdAt?: string
  attachments?: ArticleAttachment[]
  isInternal?: boolean
  /** Can be read and shared, but never changed or deleted. */
  isMaster?: boolean
}

export interface ArticleSection {
  title: string
  body: string
}
const ArticleSection = model({title: text, body: text})

export interface ArticleAttachment {
  id: string
  title: string
  mimeType: string
  url: string
}

const ArticleRecord = recordWith<ArticleRecord>({sections: listOf(ArticleSection)})

/** The short form that lists show. */
const ArticleListItem = model({
  id: textOrEmpty,
  title: textOrEmpty,
  listImage: textOrEmpty,
  listImageHighResolution: textOrEmpty,
  listVideo: textOrEmpty,
  tags: listOf(text),
  isInternal: optional(flag),
  createdAt: textOrEmpty,
  updatedAt: textOrEmpty,
})
export type ArticleListItem = ValueOf<typeof ArticleListItem>

const organizationId = inQuery(text)
const content = {
  organizationId,
  representativeId: inQuery(text),
  /** The main picture or film. An edited post keeps its own without one. */
  file: optional(asFile),
  title: inForm(text),
  /** Markdown. */
  body: inForm(text),
  /** With commas between them. */
  tags: optional(inForm(text)),
  /** All that the post is to have, the stored ones too. */
  attachments: inForm(listOf(plain<FormFile>())),
  /** "1" or "0". */
  isInternal: inForm(text),
}

export class LibraryApi extends createApi({
  getArticles: operation('GET /articles', {organizationId}, listOf(ArticleListItem)),
  getArticle: operation('GET /articles/{articleId}', {organizationId}, ArticleRecord),
  createArticle: operation('POST /articles', content, ArticleRecord),
  editArticle: operation('POST /articles/{articleId}', content, ArticleRecord),
  removeArticle: operation('DELETE /articles/{articleId}', {organizationId}),
  removeArticleAtachment: operation('DELETE /articles/{articleId}/attachments/{attachmentId}', {
    organizationId,
  }),
}) {}
