import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {recallDrafts} from '@/state/drafts'
import type {Dispatch} from '@/state/store/store-access'
import {loadForIndividual} from './load-for-individual'
import {loadForRepresentative} from './load-for-representative'

/** Fails when the workspace is left before the first screen can be shown. */
const initialize = (load: (dispatch: Dispatch) => Promise<void>) => (dispatch: Dispatch) =>
  withOrganizationInvariant(recallDrafts().then(() => load(dispatch)))

export const initializeRepresentativeAppState = initialize(loadForRepresentative)
export const initializeIndividualAppState = initialize(loadForIndividual)
