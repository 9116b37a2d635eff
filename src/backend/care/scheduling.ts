import {Refusal} from '@/api-clients/refusal'
import {type NewCarePlan, type ScheduledMessage, SchedulingApi} from '@/api-clients/scheduling'
import {createOnceOld} from '@/backend/guards/old-create-once'
import {createClient} from '@/backend/http/create-client'

const schedulingApi = createClient(SchedulingApi, '/scheduling')

export const {getCarePlans, getScheduledMessages} = schedulingApi

/** The care plans that the workspace can start. */
export const getTemplates = (organizationId: string) => schedulingApi.getTemplates({organizationId})

/** A plan runs once at a time. */
const findRunning = async (plan: NewCarePlan) =>
  (await getCarePlans(plan)).find(({templateId}) => templateId === plan.templateId)

export const startCarePlan = ({offset, customDate, ...plan}: NewCarePlan) =>
  createOnceOld<unknown>({
    content: plan,
    find: () => findRunning(plan),
    async create() {
      // A colleague may have been faster. The server would run both, and send the patient each text twice.
      if (await findRunning(plan)) throw new Refusal(409)
      return schedulingApi.startCarePlan({
        carePlan: {...plan, offset: offset || undefined, customDate: customDate || undefined},
      })
    },
  })

export const stopCarePlan = (id: string) => schedulingApi.stopCarePlan({id})

/** Stops the plan in case a try that seemed to fail has started it. */
export const withdrawCarePlan = async (plan: NewCarePlan) => {
  const running = await findRunning(plan)
  if (running) await stopCarePlan(running.id)
}

export type NewScheduledMessage = Omit<ScheduledMessage, 'scheduleId' | 'type'>

const findScheduled = async (content: NewScheduledMessage) =>
  (await getScheduledMessages(content)).find(
    ({message, scheduledTimestamp}) =>
      message === content.message && scheduledTimestamp === content.scheduledTimestamp,
  )

export const createScheduledMessage = (content: NewScheduledMessage) =>
  createOnceOld({
    content,
    find: () => findScheduled(content),
    create: () => schedulingApi.createScheduledMessage({message: {...content, type: 'TEXT'}}),
  })

export const updateScheduledMessage = ({
  scheduleId,
  ...message
}: NewScheduledMessage & Pick<ScheduledMessage, 'scheduleId'>) =>
  schedulingApi.updateScheduledMessage({scheduleId, message: {...message, type: 'TEXT'}})

export const deleteScheduledMessage = (scheduleId: string) =>
  schedulingApi.deleteScheduledMessage({scheduleId})

/** Deletes the message in case a try that seemed to fail has made it. */
export const withdrawScheduledMessage = async (content: NewScheduledMessage) => {
  const scheduled = await findScheduled(content)
  if (scheduled) await deleteScheduledMessage(scheduled.scheduleId)
}
