import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {load} from '@/backend/guards/load'
import {shareLoading} from '@/backend/guards/share-loading'
import {getOrganizationLanguageTranslate} from '@/backend/workspace/organization-language'
import {assertNonNull} from '@/core/assert'
import {selectAllChatGroups} from '@/state/chat-groups'
import {
  contactsFailure,
  contactsLoading,
  contactsSuccess,
  fetchContactsSuccess,
  selectContactsResponse,
} from '@/state/contacts'
import {groupSuccess} from '@/state/group'
import {
  selectOrganizationUnreadMap,
  updateOrganizationUnreadMap,
} from '@/state/organization-unread-count'
import {selectOrganizations} from '@/state/organizations'
import {selectRequesters} from '@/state/requesters'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {convertMessageGroup} from './convert-chat-group'
import {fetchChatGroup, fetchChatGroups, findTeamChat} from './fetch-chat-groups'
import {fetchRequesters} from './fetch-requesters'
import {getOrganizationIndividuals, type Individual} from './individuals'
import {mergeContacts} from './merge-contacts'
import {countMessages, toUnreadMap} from './unread-counts'

/** What may be taken from the store, where it is there, instead of from the server. */
interface Reuse {
  contacts: boolean
  chatGroups: boolean
  requesters: boolean
}
const everything = {contacts: true, chatGroups: true, requesters: true}

const loadContacts = shareLoading((dispatch, organizationId) =>
  load(dispatch, {
    what: 'contacts',
    organizationId,
    ask: () => getOrganizationIndividuals({organizationId}),
    store: fetchContactsSuccess,
  }),
)
const loadChatGroups = shareLoading(fetchChatGroups)
const loadRequesters = shareLoading(fetchRequesters)

const provideContacts = async (dispatch: Dispatch, organizationId: string, canReuse: boolean) => {
  if (canReuse && currentState().fetchContacts) return
  await loadContacts(dispatch, organizationId, canReuse)
}

/** Also when the patients can't be loaded, the colleagues can talk: their chat doesn't wait for the rest. */
const provideChatGroups = async (dispatch: Dispatch, organizationId: string, canReuse: boolean) => {
  // The store knows nothing yet of a workspace that was joined since.
  if (!canReuse || !findTeamChat(organizationId)) {
    await loadChatGroups(dispatch, organizationId, canReuse)
  }
  const teamChat = findTeamChat(organizationId)
  if (teamChat && sessionHolder.getOrganizationId() === organizationId) {
    dispatch(groupSuccess(convertMessageGroup(teamChat)))
  }
}

/** Gives the number of requesters of each workspace when they had to be loaded. */
const provideRequesters = async (dispatch: Dispatch, organizationId: string, canReuse: boolean) => {
  if (canReuse && currentState().requesters.isLoaded) return
  return loadRequesters(dispatch, organizationId, canReuse)
}

/** The store has the open workspace's requesters only; of the others the number was counted last time. */
const countRequesters = (organizationId: string, justCounted?: Record<string, number>) => {
  const unread = Object.entries(selectOrganizationUnreadMap(currentState()))
  return {
    ...Object.fromEntries(unread.map(([id, {requests}]) => [id, requests])),
    ...justCounted,
    [organizationId]: selectRequesters(currentState()).length,
  }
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
    const [justCounted, translate] = await withOrganizationInvariant(
      Promise.all([
        provideRequesters(dispatch, organizationId, reuse.requesters),
        // Only the support team's name needs it.
        getOrganizationLanguageTranslate().catch(() => undefined),
        provideContacts(dispatch, organizationId, reuse.contacts),
        provideChatGroups(dispatch, organizationId, reuse.chatGroups),
      ]),
    )
    // From what the store holds by now, so that refreshes that overlap end with the same result.
    const state = currentState()
    const groups = selectAllChatGroups(state).map(convertMessageGroup)
    const representativeId = sessionHolder.getRepresentativeId()
    const contacts = mergeContacts(selectContactsResponse(state), groups, {
      representativeId,
      organizationId,
      translate,
    })
    const organizations = selectOrganizations(state)
    const messages = countMessages(groups, {representativeId, organizations})
    const requests = countRequesters(organizationId, justCounted)
    dispatch(contactsSuccess(contacts))
    dispatch(updateOrganizationUnreadMap(toUnreadMap(messages, requests)))
  } catch (error) {
    if (!isViolatedInvariantError(error)) dispatch(contactsFailure(error))
    throw error
  }
}

/** Shows the patients as one of them stands after something has happened in that conversation. */
export const refreshConversation = async (
  dispatch: Dispatch,
  {organizationId, individualId}: Individual,
) => {
  const group = selectAllChatGroups(currentState()).find(
    group => group.organizationId === organizationId && group.individualId === individualId,
  )
  await fetchChatGroup(dispatch, group?.groupId ?? '')
  await refreshContactsAndChatGroups(dispatch)
}
