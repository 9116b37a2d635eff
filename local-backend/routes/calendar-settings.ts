/*
 * Keeps the weekly hours in which a professional can be booked, as a recurrence rule with one
 * record per organization and person. The routes share ownCalendar, which checks the caller and
 * finds the saved record. The validate route saves nothing: it counts the coming meetings that the
 * proposed hours would leave out, by turning both the rule and the meetings into the same kind of
 * key.
 */
import {representativeInPath} from '../access'
import type {Backend} from '../backend'
import {found, Refusal} from '../errors'
import {type App, flag, ids, object, text} from '../shape'
import {findOrganization} from '../world'

const path = '/meetings/:organizationId/:representativeId/calendar-settings'
const params = ids('organizationId', 'representativeId')
const settings = object({enabled: flag}, {rrule: text, cancelMeetingsOutSideOfNewSettings: flag})

const officeHours =
  'FREQ=HOURLY;INTERVAL=1;WKST=MO;BYDAY=MO,TU,WE,TH,FR;BYHOUR=9,10,11,12,13,14,15,16,17;BYMINUTE=0;BYSECOND=0'

/** Which hours of the week a rule opens, as "MO 9". */
const openHours = (rrule: string) => {
  // Takes what stands between the name and the next semicolon; a part that the rule lacks gives an
  // empty list.
  const list = (name: string) => rrule.match(`${name}=([^;]+)`)?.[1]?.split(',') ?? []
  const days = list('BYDAY')
  const hours = list('BYHOUR')
  if (!days.length || !hours.length) throw new Refusal(400, 'INVALID_RRULE')
  // Pairs each day with each hour: MO,TU with 9,10 gives four keys. Number drops a leading zero,
  // so 09 and 9 make the same key, as they do in hourOfWeek.
  return new Set(days.flatMap(day => hours.map(hour => `${day} ${Number(hour)}`)))
}

/**
 * Gives the key of the hour in which a date falls on the clock of the given time zone: a Tuesday
 * at 14:30 becomes "TU 14". The comma in the split is optional because the formatted text may come
 * with or without one.
 */
const hourOfWeek = (date: Date, timeZone: string) => {
  const [day = '', hour] = date
    .toLocaleString('en-GB', {weekday: 'short', hour: 'numeric', timeZone})
    .split(/,? /)
  return `${day.slice(0, 2).toUpperCase()} ${Number(hour)}`
}

export const calendarSettings = (app: App, backend: Backend) => {
  const {world, clock} = backend

  const ownCalendar = (request: Parameters<typeof representativeInPath>[1]) => {
    const {organizationId} = request.params
    const personId = representativeInPath(backend, request).id
    const saved = world.calendarSettings.find(
      calendar => calendar.organizationId === organizationId && calendar.personId === personId,
    )
    return {organizationId, personId, saved}
  }

  app.get(path, {schema: {params}}, async request => {
    const {enabled = false, rrule = officeHours} = ownCalendar(request).saved ?? {}
    return {enabled, rrule}
  })

  app.post(path, {schema: {params, body: settings}}, async request => {
    const {organizationId, personId, saved} = ownCalendar(request)
    const {enabled, rrule = saved?.rrule ?? officeHours} = request.body
    // Called for its refusal alone, before anything is saved: an enabled calendar needs days and
    // hours. The rule of a disabled one is stored unchecked.
    if (enabled) openHours(rrule)
    if (saved) Object.assign(saved, {enabled, rrule})
    else world.calendarSettings.push({organizationId, personId, enabled, rrule})
    return {enabled, rrule}
  })

  app.post(`${path}/validate`, {schema: {params, body: settings}}, async request => {
    const {organizationId, personId, saved} = ownCalendar(request)
    const {timeZone} = found(findOrganization(world, organizationId))
    const {enabled, rrule = saved?.rrule ?? officeHours} = request.body
    // A disabled calendar opens no hours, so all coming meetings that the person owns in this
    // organization are counted.
    const open = enabled ? openHours(rrule) : new Set()
    const closedOut = world.meetings.filter(
      meeting =>
        meeting.organizationId === organizationId &&
        meeting.ownerId === personId &&
        meeting.startDateTime > clock.now() &&
        !open.has(hourOfWeek(meeting.startDateTime, timeZone)),
    )
    return {count: closedOut.length}
  })
}
