import type {Individual} from '@/backend/contacts/individuals'
import {
  baseUrl,
  deleteRequest,
  getRequest,
  joinPath,
  options,
  postRequest,
  putRequest,
  toQueryParameters,
} from '@/backend/http'
import {toPathSegment} from '@/core/text/to-path-segment'
import type {CarePlan, ScheduledMessage, SchedulingTemplate} from '@/state/records/care'

// Care plans, which the server carries out over time, and messages that it posts later.

const schedulingUrl = (...path: string[]) => joinPath(baseUrl, 'scheduling', ...path)
const queryOf = (values: Record<string, string>) => `?${toQueryParameters(values)}`

/** The care plans that the workspace can start. */
export const getTemplates = (organizationId: string) =>
  getRequest<SchedulingTemplate[]>(
    schedulingUrl('schedulingTemplates', queryOf({organizationId})),
    null,
    options,
  )

/** Those that run for a patient. */
export const getCarePlans = ({organizationId, individualId}: Individual) =>
  getRequest<CarePlan[]>(
    schedulingUrl('individualSchedulings', queryOf({organizationId, individualId})),
    null,
    options,
  )

interface NewCarePlan extends Individual {
  templateId: string
  /** How many days into the plan the patient begins, as it was typed. */
  offset?: string
  /** DD-MM-YYYY */
  customDate?: string
}

export const startCarePlan = ({
  individualId,
  organizationId,
  templateId,
  offset,
  customDate,
}: NewCarePlan) =>
  postRequest(
    schedulingUrl('individualScheduling'),
    {
      individualId,
      organizationId,
      templateId,
      offset: offset || undefined,
      customDate: customDate || undefined,
    },
    options,
  )

export const stopCarePlan = (id: string) =>
  postRequest(schedulingUrl('stopIndividualScheduling', toPathSegment(id)), null, options)

/** Their times, here and below, are UTC as in `DATE_FORMAT_UTC`. */
export const getScheduledMessages = ({organizationId, individualId}: Individual) =>
  getRequest<ScheduledMessage[]>(
    schedulingUrl('messages', queryOf({organizationId, individualId})),
    null,
    options,
  )

type NewScheduledMessage = Omit<
  ScheduledMessage,
  'scheduleId' | 'readConfirmationRequired' | 'type'
> &
  Partial<Pick<ScheduledMessage, 'readConfirmationRequired' | 'type'>>

export const createScheduledMessage = ({
  readConfirmationRequired = false,
  type = 'TEXT',
  ...message
}: NewScheduledMessage) =>
  postRequest<ScheduledMessage>(
    schedulingUrl('messages'),
    {...message, readConfirmationRequired, type},
    options,
  )

export const updateScheduledMessage = ({
  scheduleId,
  type = 'TEXT',
  ...message
}: NewScheduledMessage & Pick<ScheduledMessage, 'scheduleId'>) =>
  putRequest<ScheduledMessage>(
    schedulingUrl('messages', toPathSegment(scheduleId)),
    {...message, type},
    options,
  )

export const deleteScheduledMessage = (scheduleId: string) =>
  deleteRequest(schedulingUrl('messages', toPathSegment(scheduleId)), null, options)
