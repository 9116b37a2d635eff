/*
 * Sets up the clinics' message templates, two care plans already under way for one patient, and
 * single messages that wait for their time. The templates come first, because the plans are made
 * from the first two and carry their ids. The three arrays are assigned, not added to, so whatever
 * the world held in them before is replaced.
 */
import {DAY, HOUR} from '../clock'
import type {SchedulingTemplate, World} from '../records'
import {toMinute} from '../scheduling'
import {HARBOUR, TILLEULS} from './clinics'
import {individualId, otherId, representativeId} from './ids'
import {characters} from './people'

const {maja, sofia, wilhelmina} = characters

/**
 * The first two become Sofia's plans, so their places matter. Steps stand in order of day, since
 * the end of a plan is read from the last one. With CUSTOM_DATE a day can be negative: -1 is the
 * day before the operation.
 */
const templates: Omit<SchedulingTemplate, 'id'>[] = [
  {
    organizationId: HARBOUR,
    title: 'Knee rehab, 12 weeks',
    prologue: 'Exercises and questions every week, until the knee carries you again.',
    templateType: 'DAYS_INTO_PLAN',
    offsetAllowed: true,
    maxOffset: 84,
    maxNegativeOffset: 0,
    steps: [
      {day: 0, text: 'Welcome to your knee rehab! Begin with ten slow bends, twice a day.'},
      {day: 7, text: 'One week done. How does the knee feel after the exercises?'},
      {day: 28, text: 'Time for longer walks: 20 minutes, every second day.'},
      {day: 84, text: 'Twelve weeks! Write to us if anything still holds you back.'},
    ],
  },
  {
    organizationId: HARBOUR,
    title: 'Blood pressure follow-up',
    prologue: 'Reminds the patient to measure at home, for four weeks.',
    templateType: 'DAYS_INTO_PLAN',
    offsetAllowed: false,
    steps: [
      {day: 0, text: 'Please measure your blood pressure every morning this week.'},
      {day: 7, text: 'Send us the values of the week when you have a moment.'},
      {day: 27, text: 'The last week: measure on three mornings and send us the values.'},
    ],
  },
  {
    organizationId: HARBOUR,
    title: 'Before and after your operation',
    prologue: 'Advice that comes when it is needed, counted from the day of the operation.',
    templateType: 'CUSTOM_DATE',
    offsetAllowed: false,
    customDateLabel: 'Date of the operation',
    steps: [
      {day: -1, text: 'Tomorrow is the day. Please don’t eat anything after midnight.'},
      {day: 1, text: 'How are you today? Rest, and drink plenty of water.'},
      {day: 14, text: 'The stitches can be taken out now. Book a time with us.'},
    ],
  },
  {
    organizationId: TILLEULS,
    title: 'Journal alimentaire',
    prologue: 'Un rappel par semaine, pendant un mois.',
    templateType: 'DAYS_INTO_PLAN',
    offsetAllowed: false,
    steps: [0, 7, 14, 21].map(day => ({day, text: 'Pensez à votre journal alimentaire.'})),
  },
]

/**
 * days counts forward from now. Clinic and sender are the same for all, so the patients must be
 * HARBOUR's.
 */
const messages = [
  {patient: sofia, days: 3, text: 'Good morning Sofia! Time to send me the values of the week.'},
  {
    patient: sofia,
    days: 10,
    text: 'How did the first two weeks with the new plan go? Write a few lines when you have time, and we will look at them together.',
  },
  {patient: wilhelmina, days: 5, text: 'The nurse comes to you on Thursday between 9 and 11.'},
]

/** Care plans, and messages that are sent later. */
export const addScheduling = (world: World, now: Date) => {
  // A negative value gives a time in the past, as startTime needs.
  const after = (ms: number) => new Date(now.getTime() + ms)
  // Plan ids begin at 850 and message ids at 880, which leaves room for fifty templates.
  world.schedulingTemplates = templates.map((template, index) => ({
    id: otherId(800 + index),
    ...template,
  }))

  // The patient has got the texts of the days that are over.
  const daysOver = 20
  const running = world.schedulingTemplates.slice(0, 2)
  // Both plans began 20 days ago and end a day after their last step: 84 + 1 - 20 puts the end of
  // the knee plan 65 days ahead, and 27 + 1 - 20 the other 8 days ahead. Days 28 and 84 remain in
  // the first, day 27 in the second.
  world.carePlans = running.map(({id, organizationId, title, steps}, index) => ({
    id: otherId(850 + index),
    organizationId,
    individualId: individualId(sofia.number),
    representativeId: representativeId(maja.number),
    templateId: id,
    title,
    startTime: after(-daysOver * DAY),
    endTime: after(((steps.at(-1)?.day ?? 0) + 1 - daysOver) * DAY),
    steps: steps.filter(({day}) => day > daysOver),
  }))

  // The added hour counts from the present time of day: Wilhelmina's message is due in 5 days and
  // 1 hour.
  world.scheduledMessages = messages.map(({patient, days, text}, index) => ({
    scheduleId: otherId(880 + index),
    organizationId: HARBOUR,
    individualId: individualId(patient.number),
    representativeId: representativeId(maja.number),
    message: text,
    scheduledTimestamp: toMinute(after(days * DAY + HOUR)),
    readConfirmationRequired: false,
    type: 'TEXT',
  }))
}
