/*
 * Checks how conversations become unread counts and what they add to a patient's contact. The
 * representative is put straight into the store as session and role, and convert then builds one
 * conversation that is assigned to her unless a case says otherwise. The counts are read from that
 * conversation, and the contact is enhanced from the same map.
 */
import type {Session} from '@/api-clients/authentication'
import {forgetEverybody, store} from '@/backend/test-backend'
import {updateRole, updateSession} from '@/state/login-state'
import {convertMessageGroups, enhanceContact, getUnreadCountIncrease} from './convert-chat-group'

const ann = {id: 'ann', firstName: 'Ann', lastName: 'Ek'}

beforeEach(async () => {
  await forgetEverybody()
  // The id must equal that of the entry in assignedReps, or no conversation would count as hers.
  const tokens = [{role: 'ORGANIZATION_REPRESENTATIVE', userUuidForRole: ann.id}]
  store.dispatch(updateSession({passCodeTokensByRole: tokens} as unknown as Session))
  store.dispatch(updateRole('ORGANIZATION_REPRESENTATIVE'))
})

/**
 * The record is spread last, so a case can replace a default: assignedReps: [] takes Ann off the
 * conversation. The map is keyed by workspace first, then by patient.
 */
const convert = (record: object) => {
  const {groupsMap} = convertMessageGroups(
    [{individualId: 'pat', organizationId: 'harbour', assignedReps: [ann], ...record}],
    [],
  )
  return {groupsMap, group: groupsMap.get('harbour')?.get('pat')}
}

test.each([
  ['unread messages', {numberOfUnreadMessages: 3}, true, 3],
  ['an open conversation without unread messages', {}, true, 1],
  ['one that nobody can resolve', {}, false, 0],
  ['a resolved one', {numberOfUnreadMessages: 3, resolved: true}, true, 0],
  ['a colleague’s patient', {numberOfUnreadMessages: 3, assignedReps: []}, true, 0],
  ['the team chat', {numberOfUnreadMessages: 3, groupType: 'ORG_TEAM'}, true, 0],
])('%s count for the representative who is assigned', (_, record, isResolvable, count) => {
  const {group} = convert(record)
  // A conversation absent from the map would give undefined and not 0, so the rows that expect 0
  // also prove that it was converted.
  expect(group && getUnreadCountIncrease(group, isResolvable)).toBe(count)
})

test('a patient is found by the names of those assigned, and sorted last without a conversation', () => {
  const contact = {
    id: 'pat',
    type: 'individual',
    firstName: 'Pat',
    lastName: 'Alm',
    phoneNumber: '',
    searchableLowerCase: 'pat alm',
  } as const
  const {groupsMap} = convert({groupId: '7', numberOfUnreadMessages: 2})
  expect(enhanceContact(contact, groupsMap, 'harbour')).toMatchObject({
    chatGroupId: '7',
    numberOfUnreadMessages: 2,
    assignedToCurrentRep: true,
    searchableLowerCase: 'pat alm  ann ek',
  })
  // The map has nothing for this workspace, so the contact gets a date in the year 2000, which
  // sorts behind later messages.
  expect(enhanceContact(contact, groupsMap, 'forest')).toMatchObject({
    latestMessageTime: '2000-01-01T00:00:00.000Z',
    assignedToCurrentRep: false,
  })
})
