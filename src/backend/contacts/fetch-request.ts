import {load} from '@/backend/guards/load'
import {assertNonNull} from '@/core/assert'
import {SYSTEM_MESSAGE_REQUESTER_FETCH_ERROR} from '@/core/settings/system-message-keys'
import {requestFailure, requestLoading, requestSuccess} from '@/state/request'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {getOrganizationRequestingPatient} from './requesters'

/** Whose answers are on screen. */
let lastRequesterId: string | undefined

const ask = async (requesterId: string) => {
  const organizationId = assertNonNull(
    sessionHolder.getOrganizationId(),
    'No organization id available',
  )
  return getOrganizationRequestingPatient({organizationId, requesterId})
}

/** Loads what somebody answered who asks to become a patient. Tells the person at the screen when it can't. */
export const fetchRequest = async (dispatch: Dispatch, requesterId: string) => {
  lastRequesterId = requesterId
  dispatch(hideSystemMessage(SYSTEM_MESSAGE_REQUESTER_FETCH_ERROR))
  try {
    await load(dispatch, {
      what: 'patient request',
      // A late reply must not put another person before whoever is about to confirm.
      stillFor: () => lastRequesterId,
      begin: requestLoading,
      ask: () => ask(requesterId),
      store: requestSuccess,
      fail: requestFailure,
    })
  } catch {
    dispatch(showSystemMessage(SYSTEM_MESSAGE_REQUESTER_FETCH_ERROR))
  }
}

/** After a failure, for the person who was to be shown. */
export const fetchRequestAgain = async (dispatch: Dispatch) => {
  if (lastRequesterId) await fetchRequest(dispatch, lastRequesterId)
}
