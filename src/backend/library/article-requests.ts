import {type ArticleRecord, LibraryApi} from '@/api-clients/library'
import type {FormFile} from '@/api-clients/operation'
import {createOnceOld} from '@/backend/guards/old-create-once'
import {createClient} from '@/backend/http/create-client'
import {reportOutcome} from '@/backend/http/report-outcome'
import {type Article, VisibilityStatus} from '@/state/records/article'

const libraryApi = createClient(LibraryApi, '/library')

export const {getArticles, removeArticle, removeArticleAtachment} = libraryApi

const toArticle = ({isInternal, ...article}: ArticleRecord): Article => ({
  ...article,
  // Forms change the line breaks of a text on its way. It must be the same as the one that was written.
  body: article.body?.replaceAll('\r\n', '\n'),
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

/** Servers know the main file by these names. Its own may tell of a patient, so it stays here. */
const nameMainFile = (file: FormFile, isNew: boolean) => {
  if ('uri' in file) return rename(file, 'filename')
  return isNew ? new Blob([file], {type: file.type}) : rename(file, 'filename.jpg')
}

const toContent = (
  {file, tags, attachments, visibility, title, body}: ArticleToSave,
  isNew: boolean,
) => ({
  title,
  body,
  file: file && nameMainFile(file, isNew),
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
    recent.map(({id}) => getArticle({organizationId, articleId: id})),
  )
  return articles.find(article => article.body === body)
}

const saveChanges = (post: Author & {articleId: string}, article: ArticleToSave) =>
  libraryApi.editArticle({...post, ...toContent(article, false)}, article.onProgress)

export const createArticle = (author: Author, article: ArticleToSave) =>
  reportOutcome(
    'ARTICLE_ADDED',
    createOnceOld({
      content: {title: article.title, body: article.body, ...author},
      find: async ({since}) => {
        const arrived = await findCreated(author.organizationId, article, since)
        // This try may have another picture, or be for colleagues only.
        return arrived && saveChanges({...author, articleId: arrived.id}, article)
      },
      create: () =>
        libraryApi.createArticle({...author, ...toContent(article, true)}, article.onProgress),
    }),
  )

export const editArticle = (post: Author & {articleId: string}, article: ArticleToSave) =>
  reportOutcome('ARTICLE_ADDED', saveChanges(post, article))
