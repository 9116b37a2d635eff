import {TasksApi} from '@/api-clients/organizations'
import {createClient} from '@/backend/http/create-client'

const tasksApi = createClient(TasksApi, '/organizations')

export const getTasks = (representativeUuid: string, organizationId: string) =>
  tasksApi.getOrganizationRepresentativeTasks({representativeUuid, organizationId})

export const createTask = (
  representativeUuid: string,
  organizationId: string,
  description: string,
) =>
  tasksApi.createOrganizationRepresentativeTask({
    representativeUuid,
    organizationId,
    taskCreationRequest: {description},
  })

const patchTask = (
  representativeUuid: string,
  organizationId: string,
  taskUuid: string,
  taskPatch: {complete: boolean; description?: string},
) =>
  tasksApi.patchOrganizationRepresentativeTask({
    representativeUuid,
    organizationId,
    taskUuid,
    taskPatch,
  })

export const completeTask = (representativeUuid: string, organizationId: string, uuid: string) =>
  patchTask(representativeUuid, organizationId, uuid, {complete: true})

export const uncompleteTask = (representativeUuid: string, organizationId: string, uuid: string) =>
  patchTask(representativeUuid, organizationId, uuid, {complete: false})

export const updateTask = (
  representativeUuid: string,
  organizationId: string,
  uuid: string,
  complete: boolean,
  description: string,
) => patchTask(representativeUuid, organizationId, uuid, {complete, description})

export const deleteTask = (representativeUuid: string, organizationId: string, taskUuid: string) =>
  tasksApi.deleteOrganizationRepresentativeTask({representativeUuid, organizationId, taskUuid})
