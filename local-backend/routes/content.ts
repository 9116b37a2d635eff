/*
 * Serves the app's editorial documents by language. Paths of stored files are turned into full
 * addresses by rewriting the document's JSON text, which yields a copy and leaves the source
 * documents unchanged.
 */
import {documentsIn, videoBanners} from '../content-documents'
import {found} from '../errors'
import {type Addressed, originOf} from '../origin'
import {type App, ids, object, text} from '../shape'

/** Makes the paths of pictures and films in a document addresses. */
const withAddresses = <T>(request: Addressed, document: T): T =>
  JSON.parse(JSON.stringify(document).replaceAll('"/files/', `"${originOf(request)}/files/`))

/**
 * Keys are path endings, values the matching lists in a language's documents. Each entry gets two
 * routes, one for the list and one for a single document.
 */
const lists = {
  'my-workspaces': 'myWorkspaces',
  'about-workspaces': 'aboutWorkspaces',
  'quick-links': 'quickLinks',
} as const

/** The content service. */
export const content = (app: App) => {
  const querystring = object({_locale: text})

  for (const [path, list] of Object.entries(lists)) {
    app.get(`/content/${path}`, {schema: {querystring}}, async request =>
      withAddresses(request, documentsIn(request.query._locale)?.[list] ?? []),
    )
    app.get(`/content/${path}/:id`, {schema: {querystring, params: ids('id')}}, async request => {
      // A language without documents gives an empty list above, but here the search in it ends as
      // not found.
      const documents: {id: string}[] = documentsIn(request.query._locale)?.[list] ?? []
      return withAddresses(request, found(documents.find(({id}) => id === request.params.id)))
    })
  }

  app.get('/content/home-tab', {schema: {querystring}}, async (request, reply) =>
    reply
      .type('application/json')
      .send(JSON.stringify(documentsIn(request.query._locale)?.homeTab ?? null)),
  )

  // An article is asked for by its id alone, which is its language.
  app.get('/content/home-articles/:id', {schema: {params: ids('id')}}, async request =>
    withAddresses(request, found(documentsIn(request.params.id)).article),
  )

  app.get('/content/video-banner', async request => withAddresses(request, videoBanners))
}
