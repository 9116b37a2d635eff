/*
 * Loads the requesters of all the representative's workspaces in one go, but stores only those of
 * the open one. The other lists serve for their lengths, which go back to the caller for the
 * unread counts.
 */
import type {RequesterRecord} from '@/api-clients/organizations/RequestersApi'
import {load} from '@/backend/guards/load'
import type {Requester} from '@/state/records/contact'
import {requestersFailure, requestersSuccess} from '@/state/requesters'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {getOrganizationRequestingPatients} from './requesters'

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

/**
 * The id travels with its list, so that the lists can be told apart once they are all in.
 */
const getRequesters = async (organizationId: string) => ({
  organizationId,
  requesters: await getOrganizationRequestingPatients({organizationId}),
})

/** Stores the requesters of the open workspace, and gives the number of those of each. */
export const fetchRequesters = async (dispatch: Dispatch, organizationId: string) => {
  const lists = await load(dispatch, {
    what: 'requesters',
    organizationId,
    // One list that fails makes the whole load fail, so no partial counts are given.
    ask: () => Promise.all(sessionHolder.getOrganizationIds().map(getRequesters)),
    store(all) {
      // Where the open workspace isn't among the lists, an empty list is stored.
      const own = all.find(list => list.organizationId === organizationId)
      return requestersSuccess((own?.requesters ?? []).map(convertRequester))
    },
    fail: requestersFailure,
  })
  // Two requesters in one workspace and none in another give 2 and 0, so an empty workspace still
  // has its entry. Without lists there are no counts, and the caller keeps those from before.
  return (
    lists && Object.fromEntries(lists.map(list => [list.organizationId, list.requesters.length]))
  )
}
