import {
  aboutWorkspaces,
  homeArticles,
  homeTab,
  myWorkspaces,
  quickLinks,
  videoBanners,
} from '../content-documents'
import {found} from '../errors'
import {type Addressed, originOf} from '../origin'
import {type App, ids, object, text} from '../shape'

/** Makes the paths of pictures and films in a document addresses. */
const withAddresses = <T>(request: Addressed, document: T): T =>
  JSON.parse(JSON.stringify(document).replaceAll('"/files/', `"${originOf(request)}/files/`))

/** The content service. Its documents are written in English, so other languages get none. */
export const content = (app: App) => {
  const locale = {querystring: object({}, {_locale: text})}

  const lists = {
    'my-workspaces': myWorkspaces,
    'about-workspaces': aboutWorkspaces,
    'quick-links': quickLinks,
  }
  for (const [name, documents] of Object.entries(lists)) {
    app.get(`/content/${name}`, {schema: locale}, async request =>
      request.query._locale === 'en' ? withAddresses(request, documents) : [],
    )
    app.get(`/content/${name}/:id`, {schema: {params: ids('id')}}, async request => {
      const wanted = documents.find(({id}) => id === request.params.id)
      return withAddresses(request, found(wanted))
    })
  }

  app.get('/content/home-tab', {schema: locale}, async (request, reply) =>
    reply.type('application/json').send(request.query._locale === 'en' ? homeTab : 'null'),
  )

  app.get('/content/home-articles/:id', {schema: {params: ids('id')}}, async request => {
    const wanted = homeArticles.find(({id}) => id === request.params.id)
    return withAddresses(request, found(wanted))
  })

  // The films hold no words.
  app.get('/content/video-banner', async request => withAddresses(request, videoBanners))
}
