import type {Backend} from '../backend'
import {found} from '../errors'
import {html, sendPage} from '../page'
import type {CalendarSettings, World} from '../records'
import {type App, ids} from '../shape'
import {findPerson, fullName} from '../world'

const days = {MO: 'Mon', TU: 'Tue', WE: 'Wed', TH: 'Thu', FR: 'Fri', SA: 'Sat', SU: 'Sun'}

const toTime = (hour = '') => `${hour.padStart(2, '0')}:00`

/** "Mon, Tue, Wed 09:00 – 17:00" */
const describeRule = (rrule: string) => {
  const list = (part: string) => rrule.match(`${part}=([^;]+)`)?.[1]?.split(',') ?? []
  const hours = list('BYHOUR')
  const openDays = list('BYDAY').map(day => days[day as keyof typeof days])
  return `${openDays.join(', ')} ${toTime(hours[0])} – ${toTime(hours.at(-1))}`
}

const bookableHours = (world: World, {personId, rrule}: CalendarSettings) => {
  const person = found(findPerson(world, personId))
  return html`<dt>${fullName(person)}</dt><dd>${describeRule(rrule)}</dd>`
}

/** The public pages of the clinics: what each has entered, and nothing more. */
export const clinicPages = (app: App, {world}: Backend) => {
  app.get(
    '/clinic/:publicId',
    {config: {isPage: true}, schema: {params: ids('publicId')}},
    async (request, reply) => {
      const {id, name, bannerImageUrl, logo, welcomeMessage, services, disabledFeatures} = found(
        world.organizations.find(({publicId}) => publicId === request.params.publicId),
      )
      const calendars = world.calendarSettings.filter(
        ({organizationId, enabled}) =>
          organizationId === id && enabled && !disabledFeatures.includes('BOOKING_MODULE'),
      )
      return sendPage(
        reply,
        name,
        html`
          <section class="clinic">
            <div class="cover">${bannerImageUrl && html`<img src="${bannerImageUrl}" alt="">`}</div>
            <header>
              ${logo && html`<img class="logo" src="${logo}" alt="">`}
              <div><h1>${name}</h1><p>${welcomeMessage}</p></div>
            </header>
            ${services.length ? html`<h2>Services</h2>` : ''}
            <ul>${services.map(service => html`<li>${service}</li>`)}</ul>
            ${calendars.length ? html`<h2>Appointments</h2>` : ''}
            <dl>${calendars.map(calendar => bookableHours(world, calendar))}</dl>
          </section>
        `,
      )
    },
  )
}
