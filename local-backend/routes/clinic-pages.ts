import type {Backend} from '../backend'
import {found} from '../errors'
import {html, sendPage} from '../page'
import {type App, ids} from '../shape'

/** The public pages of the clinics. */
export const clinicPages = (app: App, {world}: Backend) => {
  app.get(
    '/clinic/:publicId',
    {config: {isPage: true}, schema: {params: ids('publicId')}},
    async (request, reply) => {
      const {name, bannerImageUrl, logo, welcomeMessage, services} = found(
        world.organizations.find(({publicId}) => publicId === request.params.publicId),
      )
      return sendPage(
        reply,
        name,
        html`
          ${bannerImageUrl ? html`<img class="cover" src="${bannerImageUrl}" alt="">` : ''}
          ${logo ? html`<img class="logo" src="${logo}" alt="">` : ''}
          <h1>${name}</h1>
          <p>${welcomeMessage}</p>
          <a class="button" href="/" target="_top">Open the app</a>
          ${services.length ? html`<h2>Services</h2><ul>${services.map(service => html`<li>${service}</li>`)}</ul>` : ''}
        `,
      )
    },
  )
}
