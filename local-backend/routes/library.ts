/*
 * Keeps a workspace's posts: members read them, representatives write, change and delete them.
 * Reading and changing both start from the posts of the organization in the query, so a post of
 * another workspace is not found. Creating and editing take a multipart form and share one step
 * that stores the files and returns the fields to write. Replies are built from the stored post,
 * with file paths turned into addresses for the request at hand.
 */
import {randomUUID} from 'node:crypto'
import type {MultipartFile, MultipartValue} from '@fastify/multipart'
import {type Asking, memberOf, representativeOf, requireOwnId} from '../access'
import type {Backend} from '../backend'
import {found, Refusal} from '../errors'
import {type Addressed, toAddress} from '../origin'
import type {Article} from '../records'
import {type App, ids, object, text} from '../shape'
import {keepFile} from '../uploads'
import {fullName} from '../world'

const inOrganization = {querystring: ids('organizationId')}
const byAuthor = {querystring: object({organizationId: text, representativeId: text})}

/**
 * Both image sizes point to the same picture. A post with a film instead gets empty texts there
 * and its address in listVideo.
 */
const toSummary = (request: Addressed, article: Article) => {
  const {id, title, mainImage, mainVideo, tags, isInternal, createdAt, updatedAt} = article
  return {
    id,
    title,
    tags,
    isInternal,
    createdAt,
    updatedAt,
    listImage: toAddress(request, mainImage) ?? '',
    listImageHighResolution: toAddress(request, mainImage) ?? '',
    listVideo: toAddress(request, mainVideo),
  }
}

/**
 * Extends the summary. The stored path of an attachment is taken out and its address put in as
 * url.
 */
const toDetails = (request: Addressed, article: Article) => {
  const {author, listSummary, body, mainImage, mainVideo, sections = [], isMaster} = article
  return {
    ...toSummary(request, article),
    author,
    listSummary,
    body,
    sections,
    isMaster,
    mainImage: toAddress(request, mainImage),
    mainVideo: toAddress(request, mainVideo),
    attachments: article.attachments.map(({path, ...attachment}) => ({
      ...attachment,
      url: toAddress(request, path),
    })),
  }
}

type Part = MultipartFile | MultipartValue<string>
/**
 * A field may be missing, hold one part or hold several parts under the same name.
 */
type Form = Record<string, Part | Part[] | undefined>

const textOf = (form: Form, name: string) =>
  (form[name] as MultipartValue<string> | undefined)?.value
/**
 * Brings the three cases to one list: a missing field gives an empty one, a single part a list of
 * one. Text parts sent under the name are dropped.
 */
const filesOf = (form: Form, name: string) =>
  [form[name] ?? []].flat().filter((part): part is MultipartFile => part.type === 'file')

/** The posts of a workspace. Patients get the internal ones too: one may be shared with them. */
export const library = (app: App, backend: Backend) => {
  const {world, clock} = backend

  const articlesOf = (request: Asking & {query: {organizationId: string}}) => {
    const {organizationId} = request.query
    memberOf(backend, request, organizationId)
    return world.articles.filter(article => article.organizationId === organizationId)
  }
  type AskingForArticle = Parameters<typeof articlesOf>[0] & {params: {id: string}}

  const articleInPath = (request: AskingForArticle) =>
    found(articlesOf(request).find(({id}) => id === request.params.id))

  // Changing a post takes a representative, not just a member. Master posts are refused with a 409
  // even then.
  const ownArticleInPath = (request: AskingForArticle) => {
    representativeOf(backend, request, request.query.organizationId)
    const article = articleInPath(request)
    if (article.isMaster) throw new Refusal(409, 'INVALID_INPUT')
    return article
  }

  const authorOf = (
    request: Asking & {query: {organizationId: string; representativeId: string}},
  ) => {
    const author = representativeOf(backend, request, request.query.organizationId)
    // The representativeId in the query must be the asker's own, so nobody posts under a
    // colleague's id.
    requireOwnId(author, request.query.representativeId)
    return author
  }

  /** What the form holds. Without a file the post keeps its picture or film. */
  const receive = async (form: Form) => {
    const title = textOf(form, 'title')
    // Checked before any file is stored, so a form without a title leaves no uploads behind.
    if (!title) throw new Refusal(400, 'INVALID_INPUT')
    // Only the first file under this name counts as the picture or film.
    const [file] = filesOf(form, 'file')
    const path = file && (await keepFile(world, file))
    const isFilm = file?.mimetype.startsWith('video/')
    const attachments = await Promise.all(
      filesOf(form, 'attachments').map(async attachment => ({
        id: randomUUID(),
        title: attachment.filename,
        mimeType: attachment.mimetype,
        path: await keepFile(world, attachment),
      })),
    )
    // A new film clears the picture and the other way round: the explicit undefined overwrites the
    // old value when the result is merged into a post. Without a file neither key is present, so
    // the old one stays. New attachments replace the whole list, and none leave it as it was. The
    // text fields have no such rule: a missing body or tags field empties what was there.
    return {
      title,
      body: textOf(form, 'body') ?? '',
      tags: textOf(form, 'tags')?.split(',') ?? [],
      isInternal: textOf(form, 'isInternal') === '1',
      updatedAt: clock.now(),
      ...(path &&
        (isFilm
          ? {mainVideo: path, mainImage: undefined}
          : {mainImage: path, mainVideo: undefined})),
      ...(attachments.length > 0 && {attachments}),
    }
  }

  app.get('/library/articles', {schema: inOrganization}, async request =>
    articlesOf(request).map(article => toSummary(request, article)),
  )

  app.get(
    '/library/articles/:id',
    {schema: {...inOrganization, params: ids('id')}},
    async request => toDetails(request, articleInPath(request)),
  )

  app.post('/library/articles', {schema: byAuthor}, async request => {
    const author = authorOf(request)
    const form = (request.body ?? {}) as Form
    // A new post needs a picture or film; an edit does not, as it can keep the one it has.
    if (filesOf(form, 'file').length === 0) throw new Refusal(400, 'INVALID_INPUT')
    // The empty attachment list comes first so that the form's own can override it. The id,
    // workspace, author and creation time come after the form's fields and cannot be overridden by
    // them.
    const article = {
      attachments: [],
      ...(await receive(form)),
      id: randomUUID(),
      organizationId: request.query.organizationId,
      author: fullName(author),
      createdAt: clock.now(),
    }
    // New posts go to the front, so the list starts with the latest.
    world.articles.unshift(article)
    return toDetails(request, article)
  })

  app.post('/library/articles/:id', {schema: {...byAuthor, params: ids('id')}}, async request => {
    authorOf(request)
    // Looked up before the form is received, so a refused edit stores no files.
    const article = ownArticleInPath(request)
    // Object.assign changes the stored post itself, and only once all files are kept; a failed
    // upload leaves the post as it was.
    return toDetails(request, Object.assign(article, await receive((request.body ?? {}) as Form)))
  })

  app.delete(
    '/library/articles/:id',
    {schema: {...inOrganization, params: ids('id')}},
    async request => {
      // The lookup either throws or returns a post from this very array. That matters because
      // splice with an index of -1 would remove the last post.
      world.articles.splice(world.articles.indexOf(ownArticleInPath(request)), 1)
      return {}
    },
  )

  app.delete(
    '/library/articles/:id/attachments/:attachmentId',
    {schema: {...inOrganization, params: ids('id', 'attachmentId')}},
    async request => {
      const article = ownArticleInPath(request)
      const attachment = found(
        article.attachments.find(({id}) => id === request.params.attachmentId),
      )
      // The check above makes an unknown attachment id an error instead of a silent success.
      article.attachments = article.attachments.filter(kept => kept !== attachment)
      return {}
    },
  )
}
