/*
 * Fills the world with sample meetings and calendar settings, placed relative to the given time so
 * that they lie ahead whenever the data is made. A readable table names clinic, owner, start and
 * guests, and the loop after it turns each row into a meeting record with ids derived from the
 * people's numbers. Calendars are added for two of the owners.
 */
import {MINUTE} from '../clock'
import type {World} from '../records'
import {HARBOUR, TILLEULS} from './clinics'
import {otherId, personId} from './ids'
import {characters} from './people'

const {maja, lucie, anders, sofia, karlErik, elif, olena, gudrun, wilhelmina, camille} = characters

/** Invited by phone number only: the server gives a blank for the name. */
const unnamed = {number: 40, firstName: '', lastName: '', phoneNumber: '+46701740640'}

/** The next full quarter of an hour: an appointment then can be joined already. */
const soon = (now: Date) => new Date(Math.ceil(now.getTime() / (15 * MINUTE)) * 15 * MINUTE)

/** On a weekday, when the clinics are open. */
const atHour = (now: Date, days: number, hour: number) => {
  // A day past the end of the month rolls over: 31 January plus 1 becomes 1 February. The hour is
  // in the server's local time.
  const date = new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, hour)
  // Saturday is 6 and moves on by two days, Sunday is 0 and moves on by one. Other days aren't in
  // the table and stay put. Asked on a Friday for one day ahead, this gives Monday.
  const untilMonday = {6: 2, 0: 1}[date.getDay()] ?? 0
  date.setDate(date.getDate() + untilMonday)
  return date
}

export const addAppointments = (world: World, now: Date) => {
  // Rows for one and two days ahead can land on the same Monday when the data is made on a Friday
  // or Saturday. The first owner's rows of that kind therefore need different hours: at 9, 10 and
  // 14 they don't overlap. Keep that in mind when adding one.
  const appointments = [
    {
      id: 'maja-soon-talk',
      clinic: HARBOUR,
      owner: maja,
      title: 'Follow-up on diabetes',
      start: soon(now),
      minutes: 30,
      guests: [sofia],
    },
    {
      id: 'maja-home-shot',
      clinic: HARBOUR,
      owner: maja,
      title: 'Planning the vaccination',
      start: atHour(now, 1, 10),
      minutes: 15,
      guests: [wilhelmina],
    },
    {
      id: 'maja-knee-look',
      clinic: HARBOUR,
      owner: maja,
      title: 'Knee check-up',
      start: atHour(now, 1, 14),
      minutes: 30,
      guests: [gudrun, unnamed],
    },
    {
      id: 'maja-blue-team',
      clinic: HARBOUR,
      owner: maja,
      title: 'Living with diabetes, first evening',
      start: atHour(now, 7, 17),
      minutes: 60,
      guests: [sofia, karlErik, wilhelmina],
    },
    {
      id: 'maja-elif-talk',
      clinic: HARBOUR,
      owner: maja,
      title: 'First talk',
      start: atHour(now, 2, 9),
      minutes: 45,
      guests: [elif],
    },
    {
      id: 'holm-back-move',
      clinic: HARBOUR,
      owner: anders,
      title: 'Exercises for the back',
      start: atHour(now, 1, 14),
      minutes: 30,
      guests: [olena],
    },
    {
      id: 'luci-food-note',
      clinic: TILLEULS,
      owner: lucie,
      title: 'Journal alimentaire',
      start: atHour(now, 1, 11),
      minutes: 30,
      guests: [camille],
    },
    {
      id: 'luci-holm-talk',
      clinic: TILLEULS,
      owner: lucie,
      title: 'Consultation',
      start: atHour(now, 7, 16),
      minutes: 20,
      guests: [anders],
    },
  ]
  // Guest ids start from 100 plus the person's number, so number 40 uses 140. The guest known only
  // by phone gets no personId, and the name comes out as a single space. A person invited to
  // several meetings has the same guest id and personal link in each, so neither identifies a
  // meeting by itself.
  for (const {id, clinic, owner, title, start, minutes, guests} of appointments) {
    world.meetings.push({
      id,
      organizationId: clinic,
      ownerId: personId(owner.number),
      title,
      startDateTime: start,
      expectedDurationMinutes: minutes,
      guests: guests.map(({number, firstName, lastName, phoneNumber}) => ({
        id: otherId(100 + number),
        personId: number === unnamed.number ? undefined : personId(number),
        name: `${firstName} ${lastName}`,
        phoneNumber,
        personalLink: `guest${number}`,
      })),
      participants: [],
    })
  }

  // The const assertion keeps each entry a pair of person and clinic. Without it TypeScript would
  // see arrays of mixed values, and the destructuring would lose the separate types.
  for (const [{number}, organizationId] of [
    [maja, HARBOUR],
    [lucie, TILLEULS],
  ] as const) {
    // The rule gives one start on each full hour from 8 to 18, Monday to Friday, leaving out 12:
    // ten a day.
    world.calendarSettings.push({
      organizationId,
      personId: personId(number),
      enabled: true,
      rrule:
        'FREQ=HOURLY;INTERVAL=1;BYDAY=MO,TU,WE,TH,FR;BYHOUR=8,9,10,11,13,14,15,16,17,18;BYMINUTE=0;BYSECOND=0',
    })
  }
}
