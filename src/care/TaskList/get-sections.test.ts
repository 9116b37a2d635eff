/*
 * Checks the order within both sections by joining the ids of each into a word.
 */
import type {TaskDto} from '@/api-clients/organizations/TasksApi'
import {getSections} from './get-sections'

const at = (hour: number) => new Date(2030, 4, 1, hour)
const task = (uuid: string, created: number, completed?: number) =>
  ({uuid, creationDateTime: at(created), completionDateTime: completed && at(completed)}) as TaskDto

test('open and completed tasks are listed newest first, and equal ones as the server sends them', () => {
  // Tasks b and d share hour 12 and keep their given order. Task e has no completion time, counts
  // as 0 and comes last.
  const open = [task('a', 10), task('b', 12), task('c', 11), task('d', 12)]
  const completed = [task('e', 9), task('f', 8, 13), task('g', 7, 14)]
  const sections = getSections(completed, open, key => key)
  expect(sections.map(({data}) => data.map(({uuid}) => uuid).join(''))).toEqual(['bdca', 'gfe'])
})
