import type {ChatGroupDto} from '@/api-clients/chat-groups'
import {rememberFor} from '@/core/remember-for'
import {contactsToMap} from '@/state/contact-map'
import type {LightWeightOrganization} from '@/state/organizations'
import type {ChatGroup} from '@/state/records/chat-group'
import type {Contact} from '@/state/records/contact'
import {sessionHolder} from '@/state/store/session-holder'

export const convertMessageGroup = rememberFor((record: ChatGroupDto): ChatGroup => {
  const assignedReps = record.assignedReps ?? []
  return {
    id: record.groupId ?? '',
    groupType: record.groupType ?? 'ORG_IND',
    individualId: record.individualId ?? '',
    organizationId: record.organizationId ?? '',
    numberOfUnreadMessages: record.numberOfUnreadMessages ?? 0,
    latestMessageTime: record.latestMessageTime ?? '',
    assignedReps,
    assignedRepsMap: contactsToMap(assignedReps),
    resolvedBy: record.resolvedBy,
    resolutionDateTime: record.resolutionDateTime,
    resolved: record.resolved,
    used: record.used,
  }
})

/** How much a conversation adds to its workspace's unread count. */
export const getUnreadCountIncrease = (group: ChatGroup, isResolvable: boolean) => {
  if (group.groupType !== 'ORG_IND') return 0
  if (sessionHolder.isIndividual()) return group.numberOfUnreadMessages
  if (!group.assignedRepsMap.has(sessionHolder.getRepresentativeId() ?? '')) return 0
  if (!isResolvable) return group.numberOfUnreadMessages
  // One that is open asks for an answer even when all of it has been read.
  return group.resolved ? 0 : Math.max(group.numberOfUnreadMessages, 1)
}

/** The workspaces tell where nobody marks conversations as resolved. Of an unknown one it is taken that they do. */
export const convertMessageGroups = (
  records: ChatGroupDto[],
  organizations: LightWeightOrganization[],
) => {
  const groups = records.map(convertMessageGroup)
  const unresolvable = organizations
    .filter(({disabledFeatures}) => disabledFeatures?.includes('MARK_CHAT_RESOLVED'))
    .map(({id}) => id)
  const unreadCount: Record<string, number> = {}
  /** By workspace and patient. */
  const groupsMap = new Map<string, Map<string, ChatGroup>>()
  for (const group of groups) {
    const {organizationId, individualId} = group
    const ofWorkspace = groupsMap.get(organizationId) ?? new Map()
    groupsMap.set(organizationId, ofWorkspace.set(individualId, group))
    unreadCount[organizationId] =
      (unreadCount[organizationId] ?? 0) +
      getUnreadCountIncrease(group, !unresolvable.includes(organizationId))
  }
  return {groupsMap, unreadCount}
}
type GroupsMap = ReturnType<typeof convertMessageGroups>['groupsMap']

const nameOf = ({firstName, lastName}: {firstName?: string; lastName?: string}) =>
  ` ${firstName ?? ''} ${lastName ?? ''}`

const merged = new WeakMap<Contact, {group?: ChatGroup; readerId?: string; result: Contact}>()

/** Adds to a patient what is known of the conversation with the workspace. */
export const enhanceContact = (
  contact: Contact,
  groupsMap: GroupsMap,
  organizationId: string,
): Contact => {
  const group = groupsMap.get(organizationId)?.get(contact.id)
  const readerId = sessionHolder.getRepresentativeId()
  const known = merged.get(contact)
  if (known && known.group === group && known.readerId === readerId) return known.result
  const {assignedReps = [], assignedRepsMap = new Map(), resolutionDateTime} = group ?? {}
  const result = {
    ...contact,
    numberOfUnreadMessages: group?.numberOfUnreadMessages ?? 0,
    latestMessageTime: group?.latestMessageTime ?? '2000-01-01T00:00:00.000Z',
    assignedReps,
    assignedRepsMap,
    assignedToCurrentRep: assignedRepsMap.has(readerId ?? ''),
    searchableLowerCase: `${contact.searchableLowerCase} ${assignedReps.map(nameOf).join('').toLowerCase()}`,
    resolvedBy: group?.resolvedBy,
    resolutionDateTime: resolutionDateTime ? new Date(resolutionDateTime) : undefined,
    resolved: group?.resolved,
    used: group?.used,
    chatGroupId: group?.id,
  }
  merged.set(contact, {group, readerId, result})
  return result
}
