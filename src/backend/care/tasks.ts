import {TasksApi} from '@/api-clients/organizations'
import {createClient} from '@/backend/http/create-client'

export const {
  getOrganizationRepresentativeTasks: getTasks,
  createOrganizationRepresentativeTask: createTask,
  patchOrganizationRepresentativeTask: updateTask,
  deleteOrganizationRepresentativeTask: deleteTask,
} = createClient(TasksApi, '/organizations')
