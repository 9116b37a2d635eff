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
