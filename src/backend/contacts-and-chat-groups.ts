import {assertNonNull} from '@/core/assert'
import {
  isViolatedInvariantError,
  withLoggedInStateInvariant,
  withOrganizationInvariant,
} from '@/core/invariants'
import {logger} from '@/core/logger'
import {getFixedTranslate} from '@/core/translate'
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
import {selectOrganization} from '@/state/organization'
import {
  selectOrganizationUnreadMap,
  updateOrganizationUnreadMap,
} from '@/state/organization-unread-count'
import type {Requester} from '@/state/records/contact'
import {requestersFailure, requestersSuccess, selectRequesters} from '@/state/requesters'
import {sessionHolder} from '@/state/session-holder'
import {type Dispatch, getDispatch, getState} from '@/state/store-access'
import {
  getChatGroup,
  getChatGroupsForIndividual,
  getChatGroupsForRepresentative,
} from './chat-groups'
import {convertMessageGroups, enhanceContact} from './convert-chat-group'
import {convertIndividual} from './convert-contact'
import {getOrganizationIndividuals} from './individuals'
import {getOrganizationRequestingPatients, type RequesterRecord} from './requesters'

/** Loads for the open workspace. A failure is recorded, unless nobody waits for the answer any more. */
const load = async <T>(
  dispatch: Dispatch,
  [what, code]: [string, ErrorCode],
  answer: Promise<T>,
): Promise<T> => {
  try {
    return await withOrganizationInvariant(answer)
  } catch (error) {
    if (!isViolatedInvariantError(error)) {
      logger.info(`Failed to fetch ${what}, error: ${error}`)
      dispatch(updateError(code))
    }
    throw error
  }
}

const currentState = () => assertNonNull(getState())

const fetchContacts = async (dispatch: Dispatch, organizationId: string) => {
  const records = await load(
    dispatch,
    ['contacts', ErrorCode.FailedToFetchContacts],
    getOrganizationIndividuals(organizationId),
  )
  dispatch(fetchContactsSuccess(records))
  return records
}

const fetchChatGroups = async (dispatch: Dispatch) => {
  const records = await load(
    dispatch,
    ['chat groups', ErrorCode.FailedToFetchChatGroupsOrgRep],
    getChatGroupsForRepresentative(assertNonNull(sessionHolder.getRepresentativeId())),
  )
  dispatch(chatGroupsSuccess(records))
  const groups = convertMessageGroups(records)
  if (!groups.hasTeamChats) dispatch(updateError(ErrorCode.NoColleagueChatGroupAtAll))
  // The patients can be worked with all the same.
  if (!groups.colleagueChatGroup) {
    dispatch(groupFailure(new Error('No colleague chat group found for current organization!')))
    dispatch(updateError(ErrorCode.NoColleagueChatGroupForCurrentOrg))
  }
  return groups
}

const convertRequester = (record: RequesterRecord): Requester => {
  const {id, createdAt, firstName = '', lastName = '', phoneNumber = '', nin = ''} = record
  const searchableLowerCase = [firstName, lastName, phoneNumber, nin].join(' ').toLowerCase()
  return {
    id,
    type: 'requester',
    firstName,
    lastName,
    phoneNumber,
    nin,
    createdAt,
    searchableLowerCase,
  }
}

/** Gives the number of requesters of each workspace, and stores those of the open one. */
const fetchRequesters = async (dispatch: Dispatch, openOrganizationId: string) => {
  const getRequesters = async (organizationId: string) => ({
    organizationId,
    requesters: ((await getOrganizationRequestingPatients(organizationId)) ?? []).map(
      convertRequester,
    ),
  })
  try {
    const lists = await load(
      dispatch,
      ['requesters', ErrorCode.FailedToFetchRequesters],
      Promise.all(sessionHolder.getOrganizationIds().map(getRequesters)),
    )
    const own = lists.find(({organizationId}) => organizationId === openOrganizationId)
    dispatch(requestersSuccess(own?.requesters ?? []))
    return Object.fromEntries(
      lists.map(({organizationId, requesters}) => [organizationId, requesters.length]),
    )
  } catch (error) {
    if (!isViolatedInvariantError(error)) dispatch(requestersFailure())
    throw error
  }
}

type Counts = Record<string, number>

const updateUnreadMap = (dispatch: Dispatch, unreadCount: Counts, requestCount: Counts = {}) => {
  const entries = sessionHolder.getOrganizationIds().map(id => {
    const messages = unreadCount[id] ?? 0
    const requests = requestCount[id] ?? 0
    return [id, {messages, requests, total: messages + requests}]
  })
  dispatch(updateOrganizationUnreadMap(Object.fromEntries(entries)))
}

/** In the first language of the workspace's country, whatever this device is set to. */
const getOrganizationLanguageTranslate = async () => {
  const {countryCode} = selectOrganization(currentState())
  const {countries} = await import('countries-list')
  const country = countries[countryCode?.toUpperCase() as keyof typeof countries]
  return getFixedTranslate(country?.languages[0] ?? 'en')
}

/** What may be taken from the store, where it is there, instead of from the server. */
interface Reuse {
  contacts: boolean
  chatGroups: boolean
  requesters: boolean
}
const everything = {contacts: true, chatGroups: true, requesters: true}

const getContacts = (dispatch: Dispatch, organizationId: string, reuse: boolean) => {
  const stored = selectContactsResponse(currentState())
  return reuse && stored.length ? stored : fetchContacts(dispatch, organizationId)
}

const getChatGroups = (dispatch: Dispatch, reuse: boolean) => {
  const stored = convertMessageGroups(reuse ? selectAllChatGroups(currentState()) : [])
  // A workspace that was joined since lacks in the store.
  return stored.colleagueChatGroup ? stored : fetchChatGroups(dispatch)
}

const getRequestCount = (dispatch: Dispatch, organizationId: string, reuse: boolean) => {
  const stored = selectRequesters(currentState())
  if (!reuse || !stored.length) return fetchRequesters(dispatch, organizationId)
  const unread = Object.entries(selectOrganizationUnreadMap(currentState()))
  return {
    ...Object.fromEntries(unread.map(([id, {requests}]) => [id, requests])),
    [organizationId]: stored.length,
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
    const [records, groups, requestCount, translate] = await withOrganizationInvariant(
      Promise.all([
        getContacts(dispatch, organizationId, reuse.contacts),
        getChatGroups(dispatch, reuse.chatGroups),
        getRequestCount(dispatch, organizationId, reuse.requesters),
        // Only the support team's name needs it.
        getOrganizationLanguageTranslate().catch(() => undefined),
      ]),
    )
    const {colleagueChatGroup, groupsMap, unreadCount} = groups
    if (colleagueChatGroup) dispatch(groupSuccess(colleagueChatGroup))
    dispatch(
      contactsSuccess(
        records.map(record =>
          enhanceContact(convertIndividual(record, translate), groupsMap, organizationId),
        ),
      ),
    )
    updateUnreadMap(dispatch, unreadCount, requestCount)
    return {colleagueChatGroup}
  } catch (error) {
    if (!isViolatedInvariantError(error)) {
      logger.info(`Failed to fetch contacts/chat-groups/requesters, error: ${error}`)
      dispatch(contactsFailure(error))
    }
    throw error
  }
}

/** Updates one conversation in the store, whatever workspace it belongs to. */
export const fetchChatGroup = async (groupId: string) => {
  const record = await withLoggedInStateInvariant(getChatGroup(groupId))
  getDispatch()?.(chatGroupSuccess(record))
  return record
}

/** A patient has conversations only, one with each workspace. */
export const fetchChatGroupsIndividual = async (dispatch: Dispatch) => {
  const individualId = sessionHolder.getIndividualId()
  if (!individualId) return
  const records = await load(
    dispatch,
    ['chat groups', ErrorCode.FailedToFetchChatGroupsInd],
    getChatGroupsForIndividual(individualId),
  )
  updateUnreadMap(dispatch, convertMessageGroups(records).unreadCount)
}
