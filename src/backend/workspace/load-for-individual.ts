import {convertIndividual} from '@/backend/contacts/convert-contact'
import {fetchChatGroupsIndividual} from '@/backend/contacts/fetch-chat-groups'
import {takeStepsHere} from '@/backend/guards/invariants'
import {fetchArticles} from '@/backend/library/articles'
import {fetchPatientMeetings} from '@/backend/meetings/fetch-meetings'
import {importUserLocalSettingsToRedux} from '@/backend/session/local-settings'
import {assertNonNull} from '@/core/assert'
import {individualSuccess} from '@/state/individual'
import {selectUserInfo} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {updateWorkspaceLoading} from '@/state/workspace'
import {fetchAndUpdateOrganization, fetchOrganizationsIndividual} from './organizations'
import {setMissingTimeZone} from './set-missing-time-zone'

/**
 * Loads what a patient's first screen needs, and starts the rest. The conversation loads itself where it is shown: by
 * that, its messages count as read.
 */
export const loadForIndividual = async (dispatch: Dispatch) => {
  const organizationId = assertNonNull(sessionHolder.getOrganizationId(), 'no organizationId')
  const individualId = assertNonNull(sessionHolder.getIndividualId(), 'no individualId')

  await takeStepsHere([
    importUserLocalSettingsToRedux,
    async () => {
      dispatch(updateWorkspaceLoading(false))
      dispatch(individualSuccess(convertIndividual(selectUserInfo(currentState()) ?? {})))
    },
    // They tell whether to ask about a first appointment. Whoever only wants to read gets in without.
    () => fetchPatientMeetings(dispatch, {organizationId, individualId}),
    async () => {
      Promise.allSettled([
        fetchArticles(dispatch),
        fetchChatGroupsIndividual(dispatch),
        fetchOrganizationsIndividual(dispatch, individualId),
        fetchAndUpdateOrganization(dispatch, organizationId),
        setMissingTimeZone(dispatch),
      ])
    },
  ])
}
