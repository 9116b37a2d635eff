import {type ArticleRecord, LibraryApi} from '@/api-clients/library'
import type {FormFile} from '@/api-clients/operation'
import {reportOutcome} from '@/backend/analytics/report-outcome'
import {createOnce, type Wish} from '@/backend/guards/create-once'
import {createClient} from '@/backend/http/create-client'
import {createPlainClient} from '@/backend/http/create-plain-client'
import {formatToFullName} from '@/core/text/person-names'
import {type Article, VisibilityStatus} from '@/state/records/article'
import {selectRepresentative} from '@/state/representative'
import {currentState} from '@/state/store/store-access'

const libraryApi = createClient(LibraryApi, '/library')

export const {getArticles} = libraryApi
/** Deletions carry the login's token alone, and a refused one isn't tried again. */
export const {removeArticle, removeArticleAtachment} = createPlainClient(LibraryApi, '/library', {
  headers: {},
})

const toArticle = ({isInternal, ...article}: ArticleRecord): Article => ({
  ...article,
  // Forms change the line breaks of a text on its way. It must be the same as the one that was written.
  body: article.body?.replaceAll('\r\n', '\n'),
  visibility: isInternal ? VisibilityStatus.Internal : VisibilityStatus.Public,
})

export const getArticle = async (ids: {organizationId: string; articleId: string}) =>
  toArticle(await libraryApi.getArticle(ids))

interface ArticleToSave {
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
  {file, tags, attachments, visibility, onProgress, ...texts}: ArticleToSave,
  isNew: boolean,
) => ({
  ...texts,
  file: file && nameMainFile(file, isNew),
  tags: tags.join(',') || undefined,
  attachments: attachments.map(attachment => rename(attachment.file, attachment.name)),
  isInternal: String(visibility),
})

interface Author {
  organizationId: string
  representativeId: string
}

const saveChanges = (post: Author & {articleId: string}, article: ArticleToSave) =>
  libraryApi.editArticle({...post, ...toContent(article, false)}, article.onProgress)

/** Posts tell their author by name only. */
const isOwn = ({author}: {author?: string}) => {
  const {firstName, lastName} = selectRepresentative(currentState())
  return author === formatToFullName(firstName, lastName)
}

const identify = (file?: FormFile) => (file && 'uri' in file ? file.uri : file?.size)

export const createArticle = (author: Author, article: ArticleToSave, wish: Wish) => {
  const {organizationId} = author
  const {file, attachments, onProgress, ...words} = article
  const files = [file, ...attachments.map(attachment => attachment.file)].map(identify)
  return reportOutcome(
    'ARTICLE_ADDED',
    createOnce(wish, {
      content: {...words, files},
      create: () => libraryApi.createArticle({...author, ...toContent(article, true)}, onProgress),
      async find({content, since}) {
        const recent = (await getArticles({organizationId})).filter(
          post => post.title === content.title && new Date(post.createdAt) >= since,
        )
        const posts = await Promise.all(
          recent.map(({id}) => getArticle({organizationId, articleId: id})),
        )
        return posts.find(post => isOwn(post) && post.body === content.body)
      },
      remove: ({id}) => removeArticle({organizationId, articleId: id}),
    }),
  )
}

export const editArticle = (post: Author & {articleId: string}, article: ArticleToSave) =>
  reportOutcome('ARTICLE_ADDED', saveChanges(post, article))
