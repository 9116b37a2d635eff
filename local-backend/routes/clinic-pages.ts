/*
 * Serves one HTML page per clinic, found by its public id. The handler gathers the clinic's own
 * texts and its enabled calendars, and turns each calendar's recurrence rule into a line of
 * weekdays and hours. Headings and day names follow the language worked out from the request.
 */
import type {Backend} from '../backend'
import {found} from '../errors'
import {html, sendPage} from '../page'
import type {CalendarSettings, World} from '../records'
import {type App, ids} from '../shape'
import {languageOf, toLocale, write} from '../wording'
import {findPerson, fullName} from '../world'

/**
 * The order matters: the index is added to 1 January 2024, which was a Monday. 'WE' has index 2
 * and gives 3 January, a Wednesday.
 */
const days = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU']

/** "Mon" for "MO" */
const toDayName = (day: string, language: string) =>
  new Date(2024, 0, 1 + days.indexOf(day)).toLocaleString(toLocale(language), {weekday: 'short'})

const toTime = (hour = '') => `${hour.padStart(2, '0')}:00`

/** "Mon, Tue, Wed 09:00 – 17:00" */
const describeRule = (rrule: string, language: string) => {
  // Takes the values between "part=" and the next semicolon, or an empty list if the part is
  // absent. 'BYDAY=MO,TU;BYHOUR=9,10,16' gives 'Mon, Tue 09:00 – 16:00' in English.
  const list = (part: string) => rrule.match(`${part}=([^;]+)`)?.[1]?.split(',') ?? []
  const hours = list('BYHOUR')
  const openDays = list('BYDAY').map(day => toDayName(day, language))
  // The first and last hours are taken as listed, without sorting, so the rule must name them in
  // ascending order.
  return `${openDays.join(', ')} ${toTime(hours[0])} – ${toTime(hours.at(-1))}`
}

const bookableHours = (world: World, {personId, rrule}: CalendarSettings, language: string) => {
  const person = found(findPerson(world, personId))
  return html`<dt>${fullName(person)}</dt><dd>${describeRule(rrule, language)}</dd>`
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
      const language = languageOf(request)
      // Switching off the booking module empties this list, and the heading for appointments then
      // goes as well.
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
            ${services.length ? html`<h2>${write(language, 'services')}</h2>` : ''}
            <ul>${services.map(service => html`<li>${service}</li>`)}</ul>
            ${calendars.length ? html`<h2>${write(language, 'appointments')}</h2>` : ''}
            <dl>${calendars.map(calendar => bookableHours(world, calendar, language))}</dl>
          </section>
        `,
        language,
      )
    },
  )
}
