import {currentState, type Dispatch} from '@/state/store/store-access'
import {openWorkspace} from './invariants'

/** Lets nothing into the store once somebody else is signed in or another workspace is open. */
export const onlyHere = (dispatch: Dispatch) => {
  const here = openWorkspace(currentState())
  return ((action: Parameters<Dispatch>[0]) =>
    openWorkspace(currentState()) === here ? dispatch(action) : undefined) as Dispatch
}
