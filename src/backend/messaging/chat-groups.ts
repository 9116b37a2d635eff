import {ChatApi} from '@/api-clients/chat-groups'
import type {Individual} from '@/backend/contacts/individuals'
import {providePassCodeToken} from '@/backend/http/access-token'
import {renewToken} from '@/backend/http/renew-token'
import {chatGroupsEndpoint} from '@/core/settings/environment'

const chatApi = new ChatApi({
  basePath: `${chatGroupsEndpoint()}/chat`,
  accessToken: providePassCodeToken,
  onForbidden: renewToken,
})

/** Of all workspaces of the representative. */
export const getChatGroupsForRepresentative = (representativeId: string) =>
  chatApi.findGroups({representativeId})

export const getChatGroupsForIndividual = (individualId: string) =>
  chatApi.findGroups({individualId})

export const getChatGroup = (groupId: string) => chatApi.findGroupById({groupId})

export const resolveChatGroup = (individual: Individual, resolved = true) =>
  chatApi.patchChatGroup({...individual, chatGroupPatch: {resolved}})
