import {askInOrder} from '@/backend/guards/answer-order'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {loadForWorkspace} from '@/backend/guards/load-for-workspace'
import {ErrorCode} from '@/state/error'
import type {Requester} from '@/state/records/contact'
import {requestersFailure, requestersSuccess} from '@/state/requesters'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {getOrganizationRequestingPatients, type RequesterRecord} from './requesters'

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
 * Stores the requesters of the open workspace, and gives the number of those of each. Gives nothing when a newer answer
 * has been stored meanwhile.
 */
export const fetchRequesters = async (dispatch: Dispatch, openOrganizationId: string) => {
  const isNewest = askInOrder()
  const getRequesters = async (organizationId: string) => ({
    organizationId,
    requesters: (await getOrganizationRequestingPatients(organizationId)) ?? [],
  })
  try {
    const lists = await loadForWorkspace(
      dispatch,
      ['requesters', ErrorCode.FailedToFetchRequesters],
      Promise.all(sessionHolder.getOrganizationIds().map(getRequesters)),
    )
    if (!isNewest('requesters')) return undefined
    const own = lists.find(({organizationId}) => organizationId === openOrganizationId)
    dispatch(requestersSuccess((own?.requesters ?? []).map(convertRequester)))
    return Object.fromEntries(
      lists.map(({organizationId, requesters}) => [organizationId, requesters.length]),
    )
  } catch (error) {
    if (!isViolatedInvariantError(error)) dispatch(requestersFailure())
    throw error
  }
}
