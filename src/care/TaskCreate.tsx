/*
 * Opens the task editor for a new task; createNew follows the spread props and so wins.
 */
import type {REPRESENTATIVES_TASK_CREATE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {TaskEdit} from './TaskEdit'

export const TaskCreate = (props: ScreenProps<typeof REPRESENTATIVES_TASK_CREATE>) => (
  <TaskEdit {...props} createNew />
)
