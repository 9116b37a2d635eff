import {listOf, model, optional, plain, text, type ValueOf} from './codec'
import {createApi, inBody, inQuery, nullBody, operation} from './operation'

// Care plans, which the server carries out over time, and messages that it posts later.

/** A care plan that the workspace can start for its patients. */
export interface SchedulingTemplate {
  id: string
  title: string
  /** Tells what the plan does, before it starts. */
  prologue: string
  /** It runs from a date to choose, or may begin part-way in. */
  templateType: 'CUSTOM_DATE' | 'DAYS_INTO_PLAN'
  offsetAllowed: boolean
  /** The bounds of the days into the plan. */
  maxOffset?: number
  maxNegativeOffset?: number
  customDateLabel?: string
}

/** One that runs for a patient. */
export interface CarePlan {
  id: string
  templateId: string
  title: string
  startTime?: string
  endTime?: string
}

const NewCarePlan = model({
  individualId: text,
  organizationId: text,
  templateId: text,
  /** How many days into the plan the patient begins, as it was typed. */
  offset: optional(text),
  /** DD-MM-YYYY */
  customDate: optional(text),
})
export type NewCarePlan = ValueOf<typeof NewCarePlan>

export interface ScheduledMessage {
  scheduleId: string
  organizationId: string
  individualId: string
  representativeId: string
  message: string
  /** A date and time without a zone: UTC on the server, local in the store. */
  scheduledTimestamp: string
  readConfirmationRequired: boolean
  type: string
}
const ScheduledMessage = plain<ScheduledMessage>()

const message = inBody(plain<Omit<ScheduledMessage, 'scheduleId'>>())

const ofPatient = {organizationId: inQuery(text), individualId: inQuery(text)}

export class SchedulingApi extends createApi({
  getTemplates: operation(
    'GET /schedulingTemplates',
    {organizationId: inQuery(text)},
    listOf(plain<SchedulingTemplate>()),
  ),
  getCarePlans: operation('GET /individualSchedulings', ofPatient, listOf(plain<CarePlan>())),
  startCarePlan: operation('POST /individualScheduling', {carePlan: inBody(NewCarePlan)}),
  stopCarePlan: {
    ...operation('POST /stopIndividualScheduling/{id}', {body: nullBody}),
    isRemoval: true,
  },
  getScheduledMessages: operation('GET /messages', ofPatient, listOf(ScheduledMessage)),
  createScheduledMessage: operation('POST /messages', {message}, ScheduledMessage),
  updateScheduledMessage: operation('PUT /messages/{scheduleId}', {message}, ScheduledMessage),
  deleteScheduledMessage: operation('DELETE /messages/{scheduleId}', {}),
}) {}
