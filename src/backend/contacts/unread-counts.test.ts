/*
 * Checks, row by row, what one conversation adds to the unread count of the representative Ann,
 * from the server's record through `convertMessageGroup` to the number.
 */
import type {ChatGroupDto} from '@/api-clients/chat-groups'
import {convertMessageGroup} from './convert-chat-group'
import {getUnreadCountIncrease} from './unread-counts'

const ann = {id: 'ann', firstName: 'Ann', lastName: 'Ek'}

test.each<[string, ChatGroupDto, boolean, number]>([
  ['unread messages', {numberOfUnreadMessages: 3}, true, 3],
  ['an open conversation without unread messages', {}, true, 1],
  ['one that nobody can resolve', {}, false, 0],
  ['a resolved one', {numberOfUnreadMessages: 3, resolved: true}, true, 0],
  ['a colleague’s patient', {numberOfUnreadMessages: 3, assignedReps: []}, true, 0],
  ['the team chat', {numberOfUnreadMessages: 3, groupType: 'ORG_TEAM'}, true, 0],
])('%s count for the representative who is assigned', (_, record, isResolvable, count) => {
  // The row's record comes last, so an empty `assignedReps` takes Ann out again, while the other
  // rows keep her.
  const group = convertMessageGroup({assignedReps: [ann], ...record})
  expect(getUnreadCountIncrease(group, isResolvable, ann.id)).toBe(count)
})
