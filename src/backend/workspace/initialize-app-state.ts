import {
  fetchChatGroupsIndividual,
  refreshContactsAndChatGroups,
} from '@/backend/contacts/contacts-and-chat-groups'
import {convertIndividual} from '@/backend/contacts/convert-contact'
import {fetchInvitations} from '@/backend/contacts/invitations'
import {fetchRepresentative, fetchRepresentatives} from '@/backend/contacts/representatives'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {onlyHere} from '@/backend/guards/only-here'
import {
  loadAboutWorkspaceCards,
  loadHomeTabConfig,
  loadMyWorkspaceCards,
} from '@/backend/home/home-tab'
import {fetchQuickLinks} from '@/backend/home/quick-links'
import {fetchArticles} from '@/backend/library/articles'
import {
  fetchCalendarSettings,
  fetchMeetingsConfiguration,
  fetchPatientMeetings,
} from '@/backend/meetings/fetch-meetings'
import {individualChat, teamChat} from '@/backend/messaging/chats'
import {fetchHistoricalMessages} from '@/backend/messaging/load-messages'
import {importUserLocalSettingsToRedux} from '@/backend/session/local-settings'
import {updateTimeZone} from '@/backend/session/users'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {individualSuccess} from '@/state/individual'
import {selectUserInfo} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {updateWorkspaceLoading} from '@/state/workspace'
import {
  fetchAndUpdateOrganization,
  fetchOrganizationsIndividual,
  fetchOrganizationsRepresentative,
} from './organizations'

const getUserInfo = () => selectUserInfo(currentState()) ?? {}

const setMissingTimeZone = async (dispatch: Dispatch, organizationId?: string) => {
  const userId = sessionHolder.getRoleIndependentUserId()
  const {timeZone} = Intl.DateTimeFormat().resolvedOptions()
  if (!userId || !timeZone || getUserInfo().timeZone) return
  await updateTimeZone(dispatch, userId, organizationId, timeZone)
}

interface RepresentativesWorkspace {
  organizationId: string
  representativeId: string
  countryCode: string
}

/** What the home can be shown without. */
const loadRestForRepresentative = async (
  dispatch: Dispatch,
  {organizationId, representativeId, countryCode}: RepresentativesWorkspace,
) => {
  await fetchOrganizationsRepresentative(dispatch, representativeId)
  await fetchAndUpdateOrganization(dispatch, organizationId)
  const [representative, {colleagueChatGroup}] = await Promise.all([
    fetchRepresentative(dispatch, organizationId, representativeId),
    refreshContactsAndChatGroups(dispatch),
  ])
  await Promise.allSettled([
    fetchRepresentatives(dispatch, organizationId),
    fetchArticles(dispatch),
    fetchInvitations(dispatch, representative.phoneNumber),
    colleagueChatGroup && fetchHistoricalMessages(dispatch, teamChat(colleagueChatGroup.id)),
    fetchMeetingsConfiguration(dispatch, countryCode),
    loadMyWorkspaceCards(dispatch, organizationId),
    loadAboutWorkspaceCards(dispatch, organizationId),
  ])
}

const loadForRepresentative = async (dispatch: Dispatch) => {
  dispatch(updateWorkspaceLoading(false))
  const organizationId = assertNonNull(
    sessionHolder.getOrganizationId(),
    'No organization id available',
  )
  const representativeId = assertNonNull(sessionHolder.getRepresentativeId(), 'no representativeId')
  const organization = await fetchAndUpdateOrganization(dispatch, organizationId)

  importUserLocalSettingsToRedux().catch(ignoreError)
  await withOrganizationInvariant(
    Promise.all([fetchQuickLinks(dispatch), loadHomeTabConfig(dispatch)]),
  )

  const {countryCode, disabledFeatures} = organization
  if (
    !disabledFeatures.includes('BOOKING_MODULE') &&
    !disabledFeatures.includes('DIGITAL_CLINIC')
  ) {
    await fetchCalendarSettings(dispatch, organizationId, representativeId)
  }

  const workspace = {organizationId, representativeId, countryCode}
  loadRestForRepresentative(dispatch, workspace).catch(ignoreError)
  setMissingTimeZone(dispatch, organizationId).catch(ignoreError)
}

const loadForIndividual = async (dispatch: Dispatch) => {
  const organizationId = assertNonNull(sessionHolder.getOrganizationId(), 'no organizationId')
  const individualId = assertNonNull(sessionHolder.getIndividualId(), 'no individualId')

  await importUserLocalSettingsToRedux()
  dispatch(updateWorkspaceLoading(false))
  dispatch(individualSuccess(convertIndividual(getUserInfo())))
  await fetchPatientMeetings(dispatch, individualId, organizationId)

  Promise.allSettled([
    fetchHistoricalMessages(dispatch, individualChat(organizationId, individualId)),
    fetchArticles(dispatch),
    fetchChatGroupsIndividual(dispatch),
    fetchOrganizationsIndividual(dispatch, individualId),
    fetchAndUpdateOrganization(dispatch, organizationId),
    setMissingTimeZone(dispatch),
  ])
}

/** Loads what the first screen of a role needs, and starts the rest. Fails when the workspace is left before. */
const initialize = (load: (dispatch: Dispatch) => Promise<void>) => (dispatch: Dispatch) =>
  withOrganizationInvariant(load(onlyHere(dispatch)))

export const initializeRepresentativeAppState = initialize(loadForRepresentative)
export const initializeIndividualAppState = initialize(loadForIndividual)
