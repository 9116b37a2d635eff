import type {Backend} from '../backend'
import {found} from '../errors'
import {html, sendClinicPage} from '../page'
import {type App, ids} from '../shape'

/** The public pages of the clinics. */
export const clinicPages = (app: App, {world}: Backend) => {
  app.get(
    '/clinic/:publicId',
    {config: {isPage: true}, schema: {params: ids('publicId')}},
    async (request, reply) => {
      const organization = found(
        world.organizations.find(({publicId}) => publicId === request.params.publicId),
      )
      const services = organization.services.map(service => html`<li>${service}</li>`)
      return sendClinicPage(
        reply,
        organization,
        html`
          <p>${organization.welcomeMessage}</p>
          ${services.length ? html`<h2>Services</h2><ul>${services}</ul>` : ''}
        `,
      )
    },
  )
}
