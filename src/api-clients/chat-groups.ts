/*
 * Describes the calls that find conversations and mark them as resolved. Conversations are read as
 * they come, without conversion or checks, while a patch is written field by field.
 */
import {flag, listOf, model, optional, plain, text} from './codec'
import {createApi, inBody, inQuery, operation} from './operation'

/** One conversation, kept as the service sent it: any member may be missing. */
export interface ChatGroupDto {
  groupId?: string
  individualId?: string
  organizationId?: string
  numberOfUnreadMessages?: number
  /**
   * Stays text, since plain converts nothing.
   */
  latestMessageTime?: string
  /** A patient's conversation or the colleagues' team chat. */
  groupType?: 'ORG_IND' | 'ORG_TEAM'
  assignedReps?: {id: string; firstName: string; lastName: string}[]
  resolvedBy?: string
  resolutionDateTime?: string
  resolved?: boolean
  used?: boolean
}
/**
 * May share the interface's name because TypeScript keeps types and values apart.
 */
const ChatGroupDto = plain<ChatGroupDto>()
/**
 * Sends resolved alone; other members of a given record are dropped.
 */
const ChatGroupPatch = model({resolved: flag})

export class ChatApi extends createApi({
  findGroupById: operation('GET /groups/{groupId}', {}, ChatGroupDto),
  findGroups: operation(
    'GET /groups',
    {representativeId: optional(inQuery(text)), individualId: optional(inQuery(text))},
    listOf(ChatGroupDto),
  ),
  patchChatGroup: operation(
    'PATCH /organizations/{organizationId}/individuals/{individualId}/group',
    {chatGroupPatch: inBody(ChatGroupPatch)},
  ),
}) {}
