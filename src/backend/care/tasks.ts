import {TasksApi} from '@/api-clients/organizations/TasksApi'
import {createOnceOld} from '@/backend/guards/old-create-once'
import {createClient} from '@/backend/http/create-client'

const tasksApi = createClient(TasksApi, '/organizations')

export const {
  getOrganizationRepresentativeTasks: getTasks,
  patchOrganizationRepresentativeTask: updateTask,
  deleteOrganizationRepresentativeTask: deleteTask,
} = tasksApi

interface NewTask {
  organizationId: string
  representativeUuid: string
  description: string
  complete?: boolean
}

export const createTask = ({description, complete = false, ...owner}: NewTask) =>
  createOnceOld({
    content: {task: description, ...owner},
    find: async ({since}) =>
      (await getTasks(owner)).find(
        task => task.description === description && task.creationDateTime > since,
      ),
    create: () =>
      tasksApi.createOrganizationRepresentativeTask({
        ...owner,
        taskCreationRequest: {description},
      }),
    // A task is created open.
    complete: async ({uuid}) =>
      complete && updateTask({...owner, taskUuid: uuid, taskPatch: {complete}}),
  })
