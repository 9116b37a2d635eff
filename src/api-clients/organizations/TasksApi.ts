/*
 * Declares the calls that create, list, change and delete the tasks of one representative in an
 * organization. Creating and patching answer with the whole task, so a caller can take over the
 * result without listing again.
 */
import {dateTime, flag, listOf, model, optional, text, type ValueOf} from '../codec'
import {createApi, inBody, inQuery, operation} from '../operation'

/**
 * complete is present in every task, while completionDateTime may be absent, so judge by the flag
 * whether a task is done.
 */
export const TaskDto = model({
  uuid: text,
  description: text,
  complete: flag,
  creationDateTime: dateTime,
  completionDateTime: optional(dateTime),
})
export type TaskDto = ValueOf<typeof TaskDto>

const TaskCreationRequest = model({description: text})
export type TaskCreationRequest = ValueOf<typeof TaskCreationRequest>
/**
 * Either field can be sent alone: {complete: true} ticks a task off and leaves its description
 * unmentioned.
 */
const TaskPatch = model({description: optional(text), complete: optional(flag)})

/**
 * Leaving out completed when listing asks for no particular state; false is a filter of its own
 * and not the same as leaving it out.
 */
export class TasksApi extends createApi({
  createOrganizationRepresentativeTask: operation(
    'POST /{organizationId}/representatives/{representativeUuid}/tasks',
    {taskCreationRequest: optional(inBody(TaskCreationRequest))},
    TaskDto,
  ),
  deleteOrganizationRepresentativeTask: operation(
    'DELETE /{organizationId}/representatives/{representativeUuid}/tasks/{taskUuid}',
    {},
  ),
  getOrganizationRepresentativeTasks: operation(
    'GET /{organizationId}/representatives/{representativeUuid}/tasks',
    {completed: optional(inQuery(flag))},
    listOf(TaskDto),
  ),
  patchOrganizationRepresentativeTask: operation(
    'PATCH /{organizationId}/representatives/{representativeUuid}/tasks/{taskUuid}',
    {taskPatch: inBody(TaskPatch)},
    TaskDto,
  ),
}) {}
