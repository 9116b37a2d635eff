import type {ScreenProps} from '@/navigation/types'
import {TaskEdit} from './TaskEdit'

export const TaskCreate = (props: ScreenProps) => <TaskEdit {...props} createNew />
