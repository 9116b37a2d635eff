/*
 * Turns a chat group record from the server into one whose ids, count, time and representatives
 * have a value even where the record lacks them, with 'ORG_IND' as the group type. The resolution
 * fields and used may stay undefined.
 */
import type {ChatGroupDto} from '@/api-clients/chat-groups'
import {rememberFor} from '@/core/remember-for'
import {contactsToMap} from '@/state/contact-map'
import type {ChatGroup} from '@/state/records/chat-group'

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
