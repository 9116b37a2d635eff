import {memberOf} from '../access'
import type {Backend} from '../backend'
import {found} from '../errors'
import {type Addressed, toAddress} from '../origin'
import type {Article} from '../records'
import {type App, ids} from '../shape'

const inOrganization = {querystring: ids('organizationId')}

const toSummary = (
  request: Addressed,
  {id, title, mainImage, tags, isInternal, createdAt}: Article,
) => ({
  id,
  title,
  tags,
  isInternal,
  createdAt,
  updatedAt: createdAt,
  listImage: toAddress(request, mainImage),
  listImageHighResolution: toAddress(request, mainImage),
})

/** The posts of a workspace. Patients get the internal ones too: one may be shared with them. */
export const library = (app: App, backend: Backend) => {
  const articlesOf = (
    request: Parameters<typeof memberOf>[1] & {query: {organizationId: string}},
  ) => {
    const {organizationId} = request.query
    memberOf(backend, request, organizationId)
    return backend.world.articles.filter(article => article.organizationId === organizationId)
  }

  app.get('/library/articles', {schema: inOrganization}, async request =>
    articlesOf(request).map(article => toSummary(request, article)),
  )

  app.get(
    '/library/articles/:id',
    {schema: {...inOrganization, params: ids('id')}},
    async request => {
      const article = found(articlesOf(request).find(({id}) => id === request.params.id))
      const {author, listSummary, body, mainImage} = article
      return {
        ...toSummary(request, article),
        author,
        listSummary,
        body,
        mainImage: toAddress(request, mainImage),
        sections: [],
        attachments: [],
      }
    },
  )
}
