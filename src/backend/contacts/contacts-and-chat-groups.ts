import type {ChatGroupDto} from '@/api-clients/chat-groups'
import type {IndividualRecord} from '@/api-clients/organizations'
import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {load} from '@/backend/guards/load'
import {
  getChatGroup,
  getChatGroupsForIndividual,
  getChatGroupsForRepresentative,
} from '@/backend/messaging/chat-groups'
import {getOrganizationLanguageTranslate} from '@/backend/workspace/organization-language'
import {assertNonNull} from '@/core/assert'
import {rememberFor} from '@/core/remember-for'
import type {Translate} from '@/core/translate'
import {chatGroupSuccess, chatGroupsSuccess, selectAllChatGroups} from '@/state/chat-groups'
import {
  contactsFailure,
  contactsLoading,
  contactsSuccess,
  fetchContactsSuccess,
  selectContactsResponse,
} from '@/state/contacts'
import {ErrorCode, updateError} from '@/state/error'
import {groupFailure, groupSuccess} from '@/state/group'
import {
  selectOrganizationUnreadMap,
  updateOrganizationUnreadMap,
} from '@/state/organization-unread-count'
import {selectOrganizations} from '@/state/organizations'
import {selectRequesters} from '@/state/requesters'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {convertMessageGroup, convertMessageGroups, enhanceContact} from './convert-chat-group'
import {convertIndividual} from './convert-contact'
import {fetchRequesters} from './fetch-requesters'
import {getOrganizationIndividuals} from './individuals'

const fetchContacts = (dispatch: Dispatch, organizationId: string) =>
  load(dispatch, {
    what: 'contacts',
    organizationId,
    ask: () => getOrganizationIndividuals({organizationId}),
    store: fetchContactsSuccess,
    errorCode: ErrorCode.FailedToFetchContacts,
  })

const isTeamChat = ({groupType}: ChatGroupDto) => groupType === 'ORG_TEAM'

const findTeamChat = (groups: ChatGroupDto[], organizationId: string) =>
  groups.find(group => isTeamChat(group) && group.organizationId === organizationId)

const fetchChatGroups = async (dispatch: Dispatch, organizationId: string) => {
  const groups = await load(dispatch, {
    what: 'chat groups',
    organizationId,
    ask: () => getChatGroupsForRepresentative(assertNonNull(sessionHolder.getRepresentativeId())),
    store(records, isNewest) {
      const stored = new Map(
        selectAllChatGroups(currentState()).map(group => [group.groupId, group]),
      )
      return chatGroupsSuccess(
        records.map(record =>
          isNewest(`${record.groupId}`) ? record : (stored.get(record.groupId) ?? record),
        ),
      )
    },
    errorCode: ErrorCode.FailedToFetchChatGroupsOrgRep,
  })
  if (!groups) return

  if (!groups.some(isTeamChat)) dispatch(updateError(ErrorCode.NoColleagueChatGroupAtAll))
  // The patients can be worked with all the same.
  if (!findTeamChat(groups, organizationId)) {
    dispatch(groupFailure(new Error('No colleague chat group found for current organization!')))
    dispatch(updateError(ErrorCode.NoColleagueChatGroupForCurrentOrg))
  }
}

type Counts = Record<string, number>

const toUnreadMap = (unreadCount: Counts, requestCount: Counts = {}) => {
  const entries = sessionHolder.getOrganizationIds().map(id => {
    const messages = unreadCount[id] ?? 0
    const requests = requestCount[id] ?? 0
    return [id, {messages, requests, total: messages + requests}]
  })
  return updateOrganizationUnreadMap(Object.fromEntries(entries))
}

/** What may be taken from the store, where it is there, instead of from the server. */
interface Reuse {
  contacts: boolean
  chatGroups: boolean
  requesters: boolean
}
const everything = {contacts: true, chatGroups: true, requesters: true}

/** Gives a loader of which all who are content with what is there, or under way, share one. */
const shared = <T>(load: (dispatch: Dispatch, organizationId: string) => Promise<T>) => {
  let running: {login: string; result: Promise<T>} | undefined
  return (dispatch: Dispatch, organizationId: string, canReuse: boolean) => {
    const login = `${sessionHolder.getUserId()}:${organizationId}`
    if (canReuse && running?.login === login) return running.result
    const started = {login, result: load(dispatch, organizationId)}
    running = started
    const finish = () => {
      if (running === started) running = undefined
    }
    started.result.then(finish, finish)
    return started.result
  }
}
const shareContacts = shared(fetchContacts)
const shareChatGroups = shared(fetchChatGroups)
const shareRequesters = shared(fetchRequesters)

/** Also when the patients can't be loaded, the colleagues can talk. */
const showTeamChat = (dispatch: Dispatch, organizationId: string) => {
  if (sessionHolder.getOrganizationId() !== organizationId) return
  const teamChat = findTeamChat(selectAllChatGroups(currentState()), organizationId)
  if (teamChat) dispatch(groupSuccess(convertMessageGroup(teamChat)))
}

/** Loads what the store lacks or must not reuse. Gives the numbers of requesters when they were among it. */
const loadMissing = async (dispatch: Dispatch, organizationId: string, reuse: Reuse) => {
  const state = currentState()
  const loadChatGroups = async () => {
    // A workspace that was joined since lacks in the store.
    if (!reuse.chatGroups || !findTeamChat(selectAllChatGroups(state), organizationId)) {
      await shareChatGroups(dispatch, organizationId, reuse.chatGroups)
    }
    showTeamChat(dispatch, organizationId)
  }
  const [requestCount] = await Promise.all([
    reuse.requesters && state.requesters.isLoaded
      ? undefined
      : shareRequesters(dispatch, organizationId, reuse.requesters),
    reuse.contacts && state.fetchContacts
      ? undefined
      : shareContacts(dispatch, organizationId, reuse.contacts),
    loadChatGroups(),
  ])
  return requestCount
}

/** The store has the open workspace's requesters only; of the others the number was counted last time. */
const countRequesters = (organizationId: string, justCounted?: Counts): Counts => {
  const unread = Object.entries(selectOrganizationUnreadMap(currentState()))
  return {
    ...Object.fromEntries(unread.map(([id, {requests}]) => [id, requests])),
    ...justCounted,
    [organizationId]: selectRequesters(currentState()).length,
  }
}

const toContact = rememberFor((record: IndividualRecord) => convertIndividual(record))

/** From what the store holds by now, so that refreshes that overlap end with the same result. */
const mergeStored = (dispatch: Dispatch, organizationId: string, translate?: Translate) => {
  const state = currentState()
  const {groupsMap, unreadCount} = convertMessageGroups(
    selectAllChatGroups(state),
    selectOrganizations(state),
  )
  const contacts = selectContactsResponse(state).map(record => {
    const contact = record.zuvoTeam ? convertIndividual(record, translate) : toContact(record)
    return enhanceContact(contact, groupsMap, organizationId)
  })
  dispatch(contactsSuccess(contacts))
  return unreadCount
}

/** Brings the patients with their conversations, the team chat and all workspaces' unread counts up to date. */
export const refreshContactsAndChatGroups = async (
  dispatch: Dispatch,
  reuse: Reuse = everything,
) => {
  const organizationId = assertNonNull(
    sessionHolder.getOrganizationId(),
    'No organization id available',
  )
  dispatch(contactsLoading())
  try {
    const [requestCount, translate] = await withOrganizationInvariant(
      Promise.all([
        loadMissing(dispatch, organizationId, reuse),
        // Only the support team's name needs it.
        getOrganizationLanguageTranslate().catch(() => undefined),
      ]),
    )
    const unreadCount = mergeStored(dispatch, organizationId, translate)
    dispatch(toUnreadMap(unreadCount, countRequesters(organizationId, requestCount)))
  } catch (error) {
    if (!isViolatedInvariantError(error)) dispatch(contactsFailure(error))
    throw error
  }
}

/** Updates one conversation in the store, whatever workspace it belongs to. */
export const fetchChatGroup = (dispatch: Dispatch, groupId: string) =>
  load(dispatch, {
    what: groupId,
    isPersonal: true,
    ask: () => getChatGroup(groupId),
    store: chatGroupSuccess,
  })

/** A patient has conversations only, one with each workspace. */
export const fetchChatGroupsIndividual = async (dispatch: Dispatch) => {
  const individualId = sessionHolder.getIndividualId()
  if (!individualId) return
  await load(dispatch, {
    what: 'chat groups',
    ask: () => getChatGroupsForIndividual(individualId),
    store: records => toUnreadMap(convertMessageGroups(records, []).unreadCount),
    errorCode: ErrorCode.FailedToFetchChatGroupsInd,
  })
}
