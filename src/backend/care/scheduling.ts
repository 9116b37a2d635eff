import {type NewCarePlan, type ScheduledMessage, SchedulingApi} from '@/api-clients/scheduling'
import {createOnce} from '@/backend/guards/create-once'
import {createClient} from '@/backend/http/create-client'

const schedulingApi = createClient(SchedulingApi, '/scheduling')

export const {getCarePlans, getScheduledMessages} = schedulingApi

/** The care plans that the workspace can start. */
export const getTemplates = (organizationId: string) => schedulingApi.getTemplates({organizationId})

export const startCarePlan = ({offset, customDate, ...plan}: NewCarePlan) =>
  createOnce<unknown>({
    content: plan,
    // A plan runs once at a time.
    find: async () =>
      (await getCarePlans(plan)).find(({templateId}) => templateId === plan.templateId),
    create: () =>
      schedulingApi.startCarePlan({
        carePlan: {...plan, offset: offset || undefined, customDate: customDate || undefined},
      }),
  })

export const stopCarePlan = (id: string) => schedulingApi.stopCarePlan({id})

type Content = Omit<ScheduledMessage, 'scheduleId' | 'type'>

export const createScheduledMessage = (content: Content) =>
  createOnce({
    content,
    find: async () =>
      (await getScheduledMessages(content)).find(
        ({message, scheduledTimestamp}) =>
          message === content.message && scheduledTimestamp === content.scheduledTimestamp,
      ),
    create: () => schedulingApi.createScheduledMessage({message: {...content, type: 'TEXT'}}),
  })

export const updateScheduledMessage = ({
  scheduleId,
  ...message
}: Content & Pick<ScheduledMessage, 'scheduleId'>) =>
  schedulingApi.updateScheduledMessage({scheduleId, message: {...message, type: 'TEXT'}})

export const deleteScheduledMessage = (scheduleId: string) =>
  schedulingApi.deleteScheduledMessage({scheduleId})
