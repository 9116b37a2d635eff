import type {LightWeightOrganization} from '@/state/organizations'
import type {ChatGroup} from '@/state/records/chat-group'
import {sessionHolder} from '@/state/store/session-holder'

/** By workspace. */
type Counts = Record<string, number>

/** How much a conversation adds to its workspace's count, for a representative or, without one's id, the patient. */
export const getUnreadCountIncrease = (
  group: ChatGroup,
  isResolvable: boolean,
  representativeId?: string,
) => {
  if (group.groupType !== 'ORG_IND') return 0
  if (!representativeId) return group.numberOfUnreadMessages
  if (!group.assignedRepsMap.has(representativeId)) return 0
  if (!isResolvable) return group.numberOfUnreadMessages
  // One that is open asks for an answer even when all of it has been read.
  return group.resolved ? 0 : Math.max(group.numberOfUnreadMessages, 1)
}

interface Reader {
  representativeId?: string
  /** They tell where nobody marks conversations as resolved. Of an unknown one it is taken that they do. */
  organizations?: LightWeightOrganization[]
}

export const countMessages = (
  groups: ChatGroup[],
  {representativeId, organizations = []}: Reader = {},
) => {
  const unresolvable = organizations
    .filter(({disabledFeatures}) => disabledFeatures?.includes('MARK_CHAT_RESOLVED'))
    .map(({id}) => id)
  const counts: Counts = {}
  for (const group of groups) {
    const isResolvable = !unresolvable.includes(group.organizationId)
    const increase = getUnreadCountIncrease(group, isResolvable, representativeId)
    counts[group.organizationId] = (counts[group.organizationId] ?? 0) + increase
  }
  return counts
}

/** What waits in each workspace of the session. */
export const toUnreadMap = (messageCounts: Counts, requestCounts: Counts = {}) =>
  Object.fromEntries(
    sessionHolder.getOrganizationIds().map(id => {
      const messages = messageCounts[id] ?? 0
      const requests = requestCounts[id] ?? 0
      return [id, {messages, requests, total: messages + requests}]
    }),
  )
