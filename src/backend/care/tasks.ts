import {TasksApi} from '@/api-clients/organizations/TasksApi'
import {createOnce, type Wish} from '@/backend/guards/create-once'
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

export const createTask = async ({description, complete, ...owner}: NewTask, wish: Wish) => {
  const task = await createOnce(wish, {
    content: description,
    create: () =>
      tasksApi.createOrganizationRepresentativeTask({...owner, taskCreationRequest: {description}}),
    find: async tried =>
      (await getTasks(owner)).find(
        task => task.description === tried.content && task.creationDateTime >= tried.since,
      ),
    remove: ({uuid}) => deleteTask({...owner, taskUuid: uuid}),
  })
  // A task is created open.
  if (complete) await updateTask({...owner, taskUuid: task.uuid, taskPatch: {complete}})
}
