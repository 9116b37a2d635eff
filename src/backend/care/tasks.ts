import {type TaskCreationRequest, TasksApi} from '@/api-clients/organizations/TasksApi'
import {createOnce, type Wish} from '@/backend/guards/create-once'
import {createClient} from '@/backend/http/create-client'

const tasksApi = createClient(TasksApi, '/organizations')

export const {
  getOrganizationRepresentativeTasks: getTasks,
  patchOrganizationRepresentativeTask: updateTask,
  deleteOrganizationRepresentativeTask: deleteTask,
} = tasksApi

interface NewTask extends TaskCreationRequest {
  organizationId: string
  representativeUuid: string
  complete?: boolean
}

export const createTask = async (
  {organizationId, representativeUuid, complete, ...task}: NewTask,
  wish: Wish,
) => {
  const owner = {organizationId, representativeUuid}
  const created = await createOnce(wish, {
    content: task,
    create: () =>
      tasksApi.createOrganizationRepresentativeTask({...owner, taskCreationRequest: task}),
    find: async ({content, since}) =>
      (await getTasks(owner)).find(
        ({description, creationDateTime}) =>
          description === content.description && creationDateTime >= since,
      ),
    remove: ({uuid}) => deleteTask({...owner, taskUuid: uuid}),
  })
  // A task is created open.
  if (complete) await updateTask({...owner, taskUuid: created.uuid, taskPatch: {complete}})
}
