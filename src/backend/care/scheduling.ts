import {Refusal} from '@/api-clients/refusal'
import {type NewCarePlan, type ScheduledMessage, SchedulingApi} from '@/api-clients/scheduling'
import type {Individual} from '@/backend/contacts/individuals'
import {createOnce, type Wish} from '@/backend/guards/create-once'
import {createClient} from '@/backend/http/create-client'

const schedulingApi = createClient(SchedulingApi, '/scheduling')

export const {getCarePlans} = schedulingApi

export const getScheduledMessages = ({organizationId, individualId}: Individual) =>
  schedulingApi.getScheduledMessages({organizationId, individualId})

/** The care plans that the workspace can start. */
export const getTemplates = (organizationId: string) => schedulingApi.getTemplates({organizationId})

/** A plan runs once at a time. */
const findRunning = async ({organizationId, individualId, templateId}: NewCarePlan) =>
  (await getCarePlans({organizationId, individualId})).find(plan => plan.templateId === templateId)

/** Plans don't tell who has started them, so whatever runs already stays as it is. */
export const startCarePlan = (plan: NewCarePlan, wish: Wish) =>
  createOnce<NewCarePlan, unknown>(wish, {
    content: plan,
    async create() {
      // A colleague may have been faster. The server would run both, and send the patient each text twice.
      if (await findRunning(plan)) throw new Refusal(409)
      const {offset, customDate, ...ids} = plan
      await schedulingApi.startCarePlan({
        carePlan: {...ids, offset: offset || undefined, customDate: customDate || undefined},
      })
    },
    find: tried => findRunning(tried.content),
  })

export const stopCarePlan = (id: string) => schedulingApi.stopCarePlan({id})

export type NewScheduledMessage = Omit<ScheduledMessage, 'scheduleId' | 'type'>

const isSameMessage = (one: NewScheduledMessage, other: NewScheduledMessage) =>
  one.representativeId === other.representativeId &&
  one.message === other.message &&
  one.scheduledTimestamp === other.scheduledTimestamp

export const createScheduledMessage = (content: NewScheduledMessage, wish: Wish) =>
  createOnce(wish, {
    content,
    create: () => schedulingApi.createScheduledMessage({message: {...content, type: 'TEXT'}}),
    listKnown: async () => (await getScheduledMessages(content)).map(({scheduleId}) => scheduleId),
    find: async tried =>
      (await getScheduledMessages(content)).find(
        message =>
          isSameMessage(message, tried.content) && !tried.known.includes(message.scheduleId),
      ),
    remove: ({scheduleId}) => deleteScheduledMessage(scheduleId),
  })

export const updateScheduledMessage = ({
  scheduleId,
  ...message
}: NewScheduledMessage & Pick<ScheduledMessage, 'scheduleId'>) =>
  schedulingApi.updateScheduledMessage({scheduleId, message: {...message, type: 'TEXT'}})

export const deleteScheduledMessage = (scheduleId: string) =>
  schedulingApi.deleteScheduledMessage({scheduleId})
