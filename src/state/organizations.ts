/*
 * Holds the list of workspaces with its loading state. The former list stays while a reload runs
 * and after it fails; a success replaces it whole.
 */
import type {OrganizationListingItem} from '@/api-clients/organizations/OrganizationApi'
import {createReducer} from './store/create-reducer'
import {failLoading, finishLoading, notLoaded, startLoading} from './store/loading-state'
import type {RootState} from './store/root-reducer'

export type LightWeightOrganization = OrganizationListingItem & {id: string}

const initial = notLoaded<LightWeightOrganization[]>([])

export const organizationsReducer = createReducer(initial, {
  ORGANIZATIONS_LOADING: startLoading,
  // The list arrives wrapped as {data}, while finishLoading takes the bare value, so it is
  // unwrapped here. The creator below must wrap it alike.
  ORGANIZATIONS_SUCCESS: (state, {data}: {data: LightWeightOrganization[]}) =>
    finishLoading(state, data),
  ORGANIZATIONS_FAILURE: (state, {error}: {error: unknown}) => failLoading(state, error),
})

export const organizationsLoading = () => ({type: 'ORGANIZATIONS_LOADING'})
export const organizationsSuccess = (data: LightWeightOrganization[]) => ({
  type: 'ORGANIZATIONS_SUCCESS',
  payload: {data},
})
export const organizationsFailure = (error: unknown) => ({
  type: 'ORGANIZATIONS_FAILURE',
  payload: {error},
})

export const selectOrganizations = (state: RootState) => state.organizations.data
