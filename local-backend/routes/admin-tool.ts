/*
 * Serves one HTML page that lists an organization's form templates to an administrator. The login
 * arrives in a cookie, so the route cuts the token out of it and hands it to the same check that
 * reads an authorization header elsewhere. Organization, login and administrator role are settled,
 * in that order, before a template is read.
 */
import {verifiedPerson} from '../access'
import type {Backend} from '../backend'
import {found} from '../errors'
import {html, sendPage} from '../page'
import {type App, ids} from '../shape'
import {findMembership, findOrganization, fullName} from '../world'

/** The login that the app hands over in a cookie: a one-time-password token and a refresh token. */
const tokenIn = (cookie = '') => /(?:^|; )_zuvo_token_=([^|;]+)\|/.exec(cookie)?.[1]

/** Stands for the web app in which administrators write forms: it lists them. */
export const adminTool = (app: App, backend: Backend) => {
  const {world} = backend

  app.get(
    '/organizations/:id/forms',
    {config: {isPage: true}, schema: {params: ids('id')}},
    async (request, reply) => {
      const organization = found(findOrganization(world, request.params.id))
      // From a cookie value such as abc|def, tokenIn takes the part before the bar, abc. The check
      // below gets a small object with just this header in place of the request.
      const authorization = `Bearer ${tokenIn(request.headers.cookie)}`
      const {person} = verifiedPerson(backend, {headers: {authorization}})
      found(findMembership(world, organization.id, person.id, 'ORGANIZATION_ADMINISTRATOR'))
      const templates = world.formTemplates.filter(
        ({organizationId}) => organizationId === organization.id,
      )
      return sendPage(
        reply,
        'Forms',
        html`
          <h1>Forms of ${organization.name}</h1>
          <p>Signed in as ${fullName(person)}. Forms are written in a web app of its own, which this page stands for.</p>
          ${templates.map(
            ({formTitle, form}) => html`
              <article>
                <b>${formTitle}</b>
                <p>${form.length} questions</p>
              </article>`,
          )}
        `,
      )
    },
  )
}
