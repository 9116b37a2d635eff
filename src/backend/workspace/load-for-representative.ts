/*
 * Brings a representative into a workspace in two parts. The entry first awaits the workspace's
 * record, the one load whose failure makes it fail, then takes its steps in order: calendar
 * settings, the home's layout, and the start of everything else. That rest runs on after the entry
 * has resolved, again in steps, because later requests use values that earlier ones put into the
 * store. The ids come from sessionHolder once, at the beginning, and are handed on from there.
 */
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
import {fetchMeetingsConfiguration} from '@/backend/meetings/fetch-meetings'
import {importUserLocalSettingsToRedux} from '@/backend/session/local-settings'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {selectOrganization} from '@/state/organization'
import {selectRepresentative} from '@/state/representative'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {updateWorkspaceLoading} from '@/state/workspace'
import {fetchAndUpdateOrganization, fetchOrganizationsRepresentative} from './organizations'
import {setMissingTimeZone} from './set-missing-time-zone'

/**
 * Both ids are read together at the start of an entry, so all its loads speak of the same
 * workspace and person.
 */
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
      // Read inside the step and not at the top of the function, since the steps before it load
      // both records. Without a phone number no invitations are asked for, and without a country
      // the configuration is asked for with an empty code.
      const {phoneNumber} = selectRepresentative(currentState())
      const {countryCode = ''} = selectOrganization(currentState())
      // Waits for all of them whatever their outcome, so one failed load does not take the others
      // with it.
      return Promise.allSettled([
        fetchRepresentatives(dispatch, organizationId),
        fetchArticles(dispatch),
        phoneNumber && fetchInvitations(dispatch, phoneNumber),
        fetchMeetingsConfiguration(dispatch, countryCode),
        loadMyWorkspaceCards(dispatch, organizationId),
        loadAboutWorkspaceCards(dispatch, organizationId),
      ])
    },
  ])

/** Loads what a professional's home needs, and starts the rest. */
export const loadForRepresentative = async (dispatch: Dispatch) => {
  dispatch(updateWorkspaceLoading(false))
  const organizationId = assertNonNull(
    sessionHolder.getOrganizationId(),
    'No organization id available',
  )
  // A missing id stops the entry here, before any request is sent.
  const representativeId = assertNonNull(sessionHolder.getRepresentativeId(), 'no representativeId')
  const workspace = {organizationId, representativeId}
  // Without this one there is nothing to show.
  await withOrganizationInvariant(fetchAndUpdateOrganization(dispatch, organizationId))

  // Not awaited, and a failure is ignored: the entry does not depend on these settings.
  importUserLocalSettingsToRedux().catch(ignoreError)
  // Must come after the record has been stored, as the list is part of it. With ['BOOKING_MODULE']
  // or ['DIGITAL_CLINIC'] hasBookings is false and the calendar step does nothing.
  const {disabledFeatures = []} = selectOrganization(currentState())
  const hasBookings = !disabledFeatures.some(
    feature => feature === 'BOOKING_MODULE' || feature === 'DIGITAL_CLINIC',
  )
  await takeStepsHere([
    // They tell which first steps are done, so they come before the layout that shows these.
    async () => hasBookings && fetchCalendarSettings(dispatch, workspace),
    // The home looks the same at once when they are there. A silent service must keep nobody out.
    () =>
      Promise.race([
        Promise.all([fetchQuickLinks(dispatch), loadHomeTabConfig(dispatch)]),
        timeout(2_000),
      ]),
    async () => {
      // Neither call is awaited or returned, so the step ends at once and the home opens while
      // they are still running.
      loadRestForRepresentative(dispatch, workspace)
      setMissingTimeZone(dispatch, organizationId).catch(ignoreError)
    },
  ])
}
