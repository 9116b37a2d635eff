import {type ArticleRecord, LibraryApi} from '@/api-clients/library'
import type {FormFile} from '@/api-clients/operation'
import {createOnce} from '@/backend/guards/create-once'
import {createClient} from '@/backend/http/create-client'
import {reportOutcome} from '@/backend/http/report-outcome'
import {type Article, VisibilityStatus} from '@/state/records/article'

const libraryApi = createClient(LibraryApi, '/library')

export const {getArticles, removeArticle, removeArticleAtachment} = libraryApi

const toArticle = ({isInternal, ...article}: ArticleRecord): Article => ({
  ...article,
  visibility: isInternal ? VisibilityStatus.Internal : VisibilityStatus.Public,
})

export const getArticle = async (ids: {organizationId: string; articleId: string}) =>
  toArticle(await libraryApi.getArticle(ids))

export interface ArticleToSave {
  /** The main picture or film. An edited post keeps its own without one. */
  file?: FormFile
  title: string
  /** Markdown. */
  body: string
  tags: string[]
  /** All that the post is to have, the stored ones too. */
  attachments: {name: string; file: FormFile}[]
  visibility: VisibilityStatus
  /** Hears how many percent have gone out. */
  onProgress?: (percent: number) => void
}

const rename = (file: FormFile, name: string) =>
  'uri' in file ? {...file, name} : new File([file], name, {type: file.type})

/** The server names the main file itself. Its own name may tell of a patient, so it stays here. */
const withoutName = (file: FormFile) =>
  'uri' in file ? {...file, name: 'filename'} : new Blob([file], {type: file.type})

const toContent = ({file, tags, attachments, visibility, title, body}: ArticleToSave) => ({
  title,
  body,
  file: file && withoutName(file),
  tags: tags.join(',') || undefined,
  attachments: attachments.map(attachment => rename(attachment.file, attachment.name)),
  isInternal: String(visibility),
})

interface Author {
  organizationId: string
  representativeId: string
}

const findCreated = async (organizationId: string, {title, body}: ArticleToSave, since: Date) => {
  const recent = (await getArticles({organizationId})).filter(
    article => article.title === title && new Date(article.createdAt) > since,
  )
  const articles = await Promise.all(
    recent.map(({id}) => libraryApi.getArticle({organizationId, articleId: id})),
  )
  return articles.find(article => article.body === body)
}

export const createArticle = (author: Author, article: ArticleToSave) =>
  reportOutcome(
    'ARTICLE_ADDED',
    createOnce({
      content: {title: article.title, body: article.body, ...author},
      find: ({since}) => findCreated(author.organizationId, article, since),
      create: () =>
        libraryApi.createArticle({...author, ...toContent(article)}, article.onProgress),
    }),
  )

export const editArticle = (post: Author & {articleId: string}, article: ArticleToSave) =>
  reportOutcome(
    'ARTICLE_ADDED',
    libraryApi.editArticle({...post, ...toContent(article)}, article.onProgress),
  )
