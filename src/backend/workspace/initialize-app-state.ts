import {convertIndividual} from '@/backend/contacts/convert-contact'
import {fetchChatGroupsIndividual} from '@/backend/contacts/fetch-chat-groups'
import {fetchInvitations} from '@/backend/contacts/invitations'
import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {fetchRepresentative, fetchRepresentatives} from '@/backend/contacts/representatives'
import {takeStepsHere, withOrganizationInvariant} from '@/backend/guards/invariants'
import {
  loadAboutWorkspaceCards,
  loadHomeTabConfig,
  loadMyWorkspaceCards,
} from '@/backend/home/home-tab'
import {fetchQuickLinks} from '@/backend/home/quick-links'
import {fetchArticles} from '@/backend/library/articles'
import {fetchCalendarSettings} from '@/backend/meetings/calendar-settings'
import {fetchMeetingsConfiguration, fetchPatientMeetings} from '@/backend/meetings/fetch-meetings'
import {individualChat, teamChat} from '@/backend/messaging/chats'
import {fetchHistoricalMessages} from '@/backend/messaging/load-messages'
import {importUserLocalSettingsToRedux} from '@/backend/session/local-settings'
import {updateTimeZone} from '@/backend/session/users'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {recallDrafts} from '@/state/drafts'
import {selectGroup} from '@/state/group'
import {individualSuccess} from '@/state/individual'
import {selectUserInfo} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import {selectRepresentative} from '@/state/representative'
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
  await updateTimeZone(dispatch, {userId, organizationId, timeZone})
}

interface RepresentativesWorkspace {
  organizationId: string
  representativeId: string
}

/** What the home can be shown without. */
const loadRestForRepresentative = (
  dispatch: Dispatch,
  {organizationId, representativeId}: RepresentativesWorkspace,
) =>
  takeStepsHere([
    () => fetchOrganizationsRepresentative(dispatch, representativeId),
    () => fetchAndUpdateOrganization(dispatch, organizationId),
    () =>
      Promise.allSettled([
        fetchRepresentative(dispatch, {organizationId, representativeId}),
        refreshContactsAndChatGroups(dispatch),
      ]),
    () => {
      const {id: teamChatId} = selectGroup(currentState())
      const {phoneNumber} = selectRepresentative(currentState())
      const {countryCode = ''} = selectOrganization(currentState())
      return Promise.allSettled([
        fetchRepresentatives(dispatch, organizationId),
        fetchArticles(dispatch),
        phoneNumber && fetchInvitations(dispatch, phoneNumber),
        teamChatId && fetchHistoricalMessages(dispatch, teamChat(teamChatId)),
        fetchMeetingsConfiguration(dispatch, countryCode),
        loadMyWorkspaceCards(dispatch, organizationId),
        loadAboutWorkspaceCards(dispatch, organizationId),
      ])
    },
  ])

const loadForRepresentative = async (dispatch: Dispatch) => {
  dispatch(updateWorkspaceLoading(false))
  const organizationId = assertNonNull(
    sessionHolder.getOrganizationId(),
    'No organization id available',
  )
  const representativeId = assertNonNull(sessionHolder.getRepresentativeId(), 'no representativeId')
  const workspace = {organizationId, representativeId}
  // Without this one there is nothing to show.
  await withOrganizationInvariant(fetchAndUpdateOrganization(dispatch, organizationId))

  importUserLocalSettingsToRedux().catch(ignoreError)
  const {disabledFeatures = []} = selectOrganization(currentState())
  const hasBookings = !disabledFeatures.some(
    feature => feature === 'BOOKING_MODULE' || feature === 'DIGITAL_CLINIC',
  )
  await takeStepsHere([
    // The home looks the same at once when they are there. A silent service must keep nobody out.
    () =>
      Promise.race([
        Promise.all([fetchQuickLinks(dispatch), loadHomeTabConfig(dispatch)]),
        timeout(2_000),
      ]),
    async () => hasBookings && fetchCalendarSettings(dispatch, workspace),
    async () => {
      loadRestForRepresentative(dispatch, workspace)
      setMissingTimeZone(dispatch, organizationId).catch(ignoreError)
    },
  ])
}

const loadForIndividual = async (dispatch: Dispatch) => {
  const organizationId = assertNonNull(sessionHolder.getOrganizationId(), 'no organizationId')
  const individualId = assertNonNull(sessionHolder.getIndividualId(), 'no individualId')

  await takeStepsHere([
    importUserLocalSettingsToRedux,
    async () => {
      dispatch(updateWorkspaceLoading(false))
      dispatch(individualSuccess(convertIndividual(getUserInfo())))
    },
    // They tell whether to ask about a first appointment. Whoever only wants to read gets in without.
    () => fetchPatientMeetings(dispatch, {organizationId, individualId}),
    async () => {
      Promise.allSettled([
        fetchHistoricalMessages(dispatch, individualChat({organizationId, individualId})),
        fetchArticles(dispatch),
        fetchChatGroupsIndividual(dispatch),
        fetchOrganizationsIndividual(dispatch, individualId),
        fetchAndUpdateOrganization(dispatch, organizationId),
        setMissingTimeZone(dispatch),
      ])
    },
  ])
}

/** Loads what the first screen of a role needs, and starts the rest. Fails when the workspace is left before. */
const initialize = (load: (dispatch: Dispatch) => Promise<void>) => (dispatch: Dispatch) =>
  withOrganizationInvariant(recallDrafts().then(() => load(dispatch)))

export const initializeRepresentativeAppState = initialize(loadForRepresentative)
export const initializeIndividualAppState = initialize(loadForIndividual)
