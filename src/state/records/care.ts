export interface CarePlan {
  id: string
  templateId: string
  title: string
  /** It is being removed. */
  disabled?: boolean
}

export interface ScheduledMessage {
  scheduleId: string
  organizationId: string
  individualId: string
  representativeId: string
  message: string
  /** Local date and time, in a form that sorts as text. */
  scheduledTimestamp: string
  readConfirmationRequired: boolean
  type: string
}
