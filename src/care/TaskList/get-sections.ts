import type {TaskDto} from '@/api-clients/organizations/TasksApi'
import type {Translate} from '@/core/translate'

const newestFirst = (tasks: TaskDto[], timeOf: (task: TaskDto) => Date | undefined) =>
  [...tasks].sort((one, other) => Number(timeOf(other) ?? 0) - Number(timeOf(one) ?? 0))

/** First what is to be done, then what is done. */
export const getSections = (completed: TaskDto[], open: TaskDto[], translate: Translate) => [
  {title: '', data: newestFirst(open, task => task.creationDateTime)},
  {
    title: translate('AGENDA_COMPLETED_SECTION_HEADER', {numberOfItems: completed.length}),
    data: newestFirst(completed, task => task.completionDateTime),
  },
]

/** In a row, line breaks and indents only take room. */
export const condenseText = (text: string) => text.trim().replace(/\s+/g, ' ')
