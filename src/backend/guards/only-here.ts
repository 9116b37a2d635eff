import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'

const openWorkspace = () =>
  `${sessionHolder.getRoleIndependentUserId()}:${sessionHolder.getOrganizationId()}`

/** Lets nothing into the store once somebody else is signed in or another workspace is open. */
export const onlyHere = (dispatch: Dispatch) => {
  const here = openWorkspace()
  return ((action: Parameters<Dispatch>[0]) =>
    openWorkspace() === here ? dispatch(action) : undefined) as Dispatch
}
