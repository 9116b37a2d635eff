/*
 * Reloads the side menu's data for whoever is signed in, by one of two routes. For an individual,
 * three loads start side by side and nobody waits for them; for a representative, the loads run
 * one after another. The user and workspace are read from the session once, at the start.
 */
import {fetchChatGroupsIndividual} from '@/backend/contacts/fetch-chat-groups'
import {fetchInvitations} from '@/backend/contacts/invitations'
import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {
  fetchAndUpdateOrganization,
  fetchOrganizationsIndividual,
  fetchOrganizationsRepresentative,
} from '@/backend/workspace/organizations'
import {ignoreError} from '@/core/async/do-nothing'
import {logger} from '@/core/logger'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'

const refreshForIndividual = (dispatch: Dispatch, individualId: string, organizationId: string) => {
  // Each load has its own catch, so one that fails neither stops the others nor leaves an
  // unhandled rejection.
  fetchChatGroupsIndividual(dispatch).catch(ignoreError)
  fetchOrganizationsIndividual(dispatch, individualId).catch(ignoreError)
  fetchAndUpdateOrganization(dispatch, organizationId).catch(ignoreError)
}

const refreshForRepresentative = async (
  dispatch: Dispatch,
  representativeId: string,
  organizationId: string,
  phoneNumber: string,
) => {
  await fetchOrganizationsRepresentative(dispatch, representativeId).catch(ignoreError)
  // The one step without a catch: if it fails, contacts and invitations are not loaded, and
  // asyncFetchOrgData logs it.
  await fetchAndUpdateOrganization(dispatch, organizationId)
  await refreshContactsAndChatGroups(dispatch, {
    chatGroups: false,
    contacts: false,
    requesters: false,
  }).catch(ignoreError)
  await fetchInvitations(dispatch, phoneNumber).catch(ignoreError)
}

/** Loads anew what the side menu shows, and the workspace that lies beneath it. */
export const asyncFetchOrgData = async (dispatch: Dispatch, phoneNumber: string) => {
  const userId = sessionHolder.getUserId()
  const organizationId = sessionHolder.getOrganizationId()
  if (!userId || !organizationId) return
  // Returns before the individual's loads have finished, so awaiting this function doesn't mean
  // that their data is there.
  if (sessionHolder.isIndividual()) return refreshForIndividual(dispatch, userId, organizationId)
  try {
    await refreshForRepresentative(dispatch, userId, organizationId, phoneNumber)
  } catch {
    logger.info('Error on fetching all org data.')
  }
}
