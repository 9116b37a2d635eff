/*
 * Manages what patients are to be sent later: care plans made from an organization's templates,
 * and single messages. The routes only change the lists in the world. A timer checks every second
 * for due messages and for meeting guests to remind. Routes that get only an id look up the entry
 * first, because it tells which organization the caller must represent.
 */
import {randomUUID} from 'node:crypto'
import {type Asking, representativeOf} from '../access'
import type {Backend} from '../backend'
import {DAY} from '../clock'
import {found, Refusal} from '../errors'
import {remindGuests} from '../meeting-texts'
import {postDueMessages} from '../scheduling'
import {type App, flag, ids, object, type Shape, text} from '../shape'
import {findOrganization, findPatient} from '../world'

const patientInQuery = object({organizationId: text, individualId: text})
/**
 * The time is a local one without seconds or zone, like "2030-12-24T09:30". Its fixed width lets
 * the listing below sort it as text.
 */
const scheduledMessage = object(
  {
    organizationId: text,
    individualId: text,
    representativeId: text,
    message: text,
    scheduledTimestamp: {
      type: 'string',
      pattern: '^\\d{4}-\\d\\d-\\d\\dT\\d\\d:\\d\\d$',
    } as Shape<string>,
    type: text,
  },
  {readConfirmationRequired: flag},
)

/** When "24-12-2030" begins in the time zone. */
const readDay = (day: string, timeZone: string) => {
  // "24-12-2030" is turned round to "2030-12-24", which JavaScript reads as midnight in UTC.
  const midnight = new Date(day.split('-').reverse().join('-')).getTime()
  // The "sv" locale writes dates like "2030-12-24 01:00:00". With the Z added, the zone's wall
  // clock is read as if it were UTC, so the difference to midnight is the zone's offset.
  const thereThen = Date.parse(`${new Date(midnight).toLocaleString('sv', {timeZone})}Z`)
  // This is midnight less the offset. For Europe/Stockholm in winter the offset is one hour, so
  // the day begins on 23 December at 23:00 UTC. An unreadable day gives an invalid date, which the
  // route refuses.
  return new Date(2 * midnight - thereThen)
}

/** What is sent to patients later: single messages, and the texts of care plans. */
export const scheduling = (app: App, backend: Backend) => {
  const {world, clock} = backend

  const timer = setInterval(() => {
    postDueMessages(backend)
    remindGuests(backend)
  }, 1_000)
  // Without this the interval would go on after the app has closed, and keep the process running.
  app.addHook('onClose', async () => clearInterval(timer))

  app.get(
    '/scheduling/schedulingTemplates',
    {schema: {querystring: object({organizationId: text})}},
    async request => {
      const {organizationId} = request.query
      representativeOf(backend, request, organizationId)
      // The steps are left out of the answer; they are read from the stored template when a plan
      // is started.
      return world.schedulingTemplates
        .filter(template => template.organizationId === organizationId)
        .map(({steps: _, ...template}) => template)
    },
  )

  app.get(
    '/scheduling/individualSchedulings',
    {schema: {querystring: patientInQuery}},
    async request => {
      const {organizationId, individualId} = request.query
      representativeOf(backend, request, organizationId)
      return world.carePlans
        .filter(
          plan => plan.organizationId === organizationId && plan.individualId === individualId,
        )
        .map(({id, templateId, title, startTime, endTime}) => ({
          ...{id, templateId, title, startTime, endTime},
        }))
    },
  )

  app.post(
    '/scheduling/individualScheduling',
    {
      schema: {
        body: object(
          {organizationId: text, individualId: text, templateId: text},
          {offset: text, customDate: text},
        ),
      },
    },
    async request => {
      const {organizationId, individualId, templateId, offset = 0, customDate} = request.body
      const {representativeId} = representativeOf(backend, request, organizationId)
      findPatient(world, organizationId, individualId)
      const {title, steps} = found(
        world.schedulingTemplates.find(
          template => template.id === templateId && template.organizationId === organizationId,
        ),
      )
      const {timeZone} = found(findOrganization(world, organizationId))
      // A customDate wins over the offset, which counts the days already behind the patient: "2"
      // puts the start two days before now.
      const startTime = customDate
        ? readDay(customDate, timeZone)
        : clock.after(-Number(offset) * DAY)
      // Both fields are checked only as text, so a date that can't be read is caught here, before
      // a plan is stored.
      if (Number.isNaN(startTime.getTime())) throw new Refusal(400, 'INVALID_INPUT')
      // Whoever begins part-way in is not sent what belongs to the days before.
      const hasPassed = ({day}: {day: number}) =>
        startTime.getTime() + day * DAY <= clock.after(-DAY).getTime()
      // Taken from all steps of the template, even those dropped below, so a late beginning
      // doesn't change the plan's end.
      const lastDay = Math.max(...steps.map(({day}) => day))
      // Days count from 0, so a plan whose last day is 6 ends seven days after its start. With an
      // offset of 3, the steps of days 0 to 2 are dropped and day 3 is the first to be sent.
      world.carePlans.push({
        id: randomUUID(),
        ...{organizationId, individualId, representativeId, templateId, title, startTime},
        endTime: new Date(startTime.getTime() + (lastDay + 1) * DAY),
        steps: steps.filter(step => !hasPassed(step)),
      })
      return {}
    },
  )

  app.post(
    '/scheduling/stopIndividualScheduling/:id',
    {schema: {params: ids('id')}},
    async request => {
      const plan = found(world.carePlans.find(({id}) => id === request.params.id))
      representativeOf(backend, request, plan.organizationId)
      world.carePlans = world.carePlans.filter(other => other !== plan)
      return {}
    },
  )

  app.get('/scheduling/messages', {schema: {querystring: patientInQuery}}, async request => {
    const {organizationId, individualId} = request.query
    representativeOf(backend, request, organizationId)
    // filter makes a new array, so sorting it leaves the order in the world alone.
    return world.scheduledMessages
      .filter(
        message =>
          message.organizationId === organizationId && message.individualId === individualId,
      )
      .sort((a, b) => a.scheduledTimestamp.localeCompare(b.scheduledTimestamp))
  })

  app.post('/scheduling/messages', {schema: {body: scheduledMessage}}, async request => {
    const {organizationId, individualId} = request.body
    representativeOf(backend, request, organizationId)
    findPatient(world, organizationId, individualId)
    const message = {scheduleId: randomUUID(), ...request.body}
    world.scheduledMessages.push(message)
    return message
  })

  // Changing and deleting both start here: the path holds only the scheduleId, so the organization
  // to check is the one stored with the message.
  const messageInPath = (request: Asking & {params: {scheduleId: string}}) => {
    const message = found(
      world.scheduledMessages.find(({scheduleId}) => scheduleId === request.params.scheduleId),
    )
    representativeOf(backend, request, message.organizationId)
    return message
  }

  app.put(
    '/scheduling/messages/:scheduleId',
    {schema: {params: ids('scheduleId'), body: scheduledMessage}},
    async request => {
      const message = messageInPath(request)
      const {organizationId, individualId} = request.body
      // A text must never move to another patient.
      if (message.organizationId !== organizationId || message.individualId !== individualId) {
        throw new Refusal(400, 'INVALID_INPUT')
      }
      // The stored message itself is changed and keeps its scheduleId. An optional field missing
      // from the body keeps its old value.
      return Object.assign(message, request.body)
    },
  )

  app.delete(
    '/scheduling/messages/:scheduleId',
    {schema: {params: ids('scheduleId')}},
    async request => {
      const message = messageInPath(request)
      world.scheduledMessages = world.scheduledMessages.filter(other => other !== message)
      return {}
    },
  )
}
