/*
 * Lets a professional list, add, change and delete tasks of their own in one workspace. The routes
 * take the person from representativeInPath, and ownTasks narrows the shared world.tasks to that
 * person and workspace. Changing and deleting go through ownTask, so a uuid from somebody else's
 * list isn't matched.
 */
import {randomUUID} from 'node:crypto'
import {representativeInPath} from '../access'
import type {Backend} from '../backend'
import {found} from '../errors'
import type {Task} from '../records'
import {type App, flag, ids, object, text} from '../shape'

const path = '/organizations/:organizationId/representatives/:representativeId/tasks'
const params = ids('organizationId', 'representativeId')
const taskParams = ids('organizationId', 'representativeId', 'uuid')

/**
 * Leaves out the two ids by which tasks are filtered, so answers carry only the task's own fields.
 */
const toTask = ({organizationId, personId, ...task}: Task) => task

export const tasks = (app: App, backend: Backend) => {
  // Read world.tasks afresh on each request: deleting puts a new array in its place, and a kept
  // reference would go stale.
  const {world, clock} = backend

  const ownTasks = (request: Parameters<typeof representativeInPath>[1]) => {
    const {id} = representativeInPath(backend, request)
    const {organizationId} = request.params
    return world.tasks.filter(
      task => task.organizationId === organizationId && task.personId === id,
    )
  }

  const ownTask = (request: Parameters<typeof ownTasks>[0] & {params: {uuid: string}}) =>
    found(ownTasks(request).find(({uuid}) => uuid === request.params.uuid))

  app.get(path, {schema: {params}}, async request => ownTasks(request).map(toTask))

  app.post(path, {schema: {params, body: object({description: text})}}, async request => {
    const task: Task = {
      uuid: randomUUID(),
      organizationId: request.params.organizationId,
      personId: representativeInPath(backend, request).id,
      description: request.body.description,
      complete: false,
      creationDateTime: clock.now(),
    }
    world.tasks.push(task)
    return toTask(task)
  })

  app.patch(
    `${path}/:uuid`,
    {schema: {params: taskParams, body: object({}, {description: text, complete: flag})}},
    async request => {
      const task = ownTask(request)
      const {description = task.description, complete = task.complete} = request.body
      // This must run before the assignment below, which overwrites the old state. Sending
      // complete: true twice keeps the first completion time, and reopening the task clears it.
      if (complete !== task.complete) task.completionDateTime = complete ? clock.now() : undefined
      Object.assign(task, {description, complete})
      return toTask(task)
    },
  )

  app.delete(`${path}/:uuid`, {schema: {params: taskParams}}, async request => {
    const task = ownTask(request)
    world.tasks = world.tasks.filter(other => other !== task)
    return {}
  })
}
