import type {AssignedRepresentative, ContactMap} from './contact'

/** A conversation: of one patient with the workspace, or of the workspace's colleagues. */
export interface ChatGroup {
  id: string
  groupType: 'ORG_IND' | 'ORG_TEAM'
  individualId: string
  organizationId: string
  numberOfUnreadMessages: number
  latestMessageTime: string
  assignedReps: AssignedRepresentative[]
  assignedRepsMap: ContactMap<AssignedRepresentative>
  resolvedBy?: string
  resolutionDateTime?: string
  resolved?: boolean
  used?: boolean
}
