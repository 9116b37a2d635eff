import type {
  Device,
  OnboardingFeature,
  OrganizationCounter,
  OrganizationFeatureEnum,
} from '@/api-clients/organizations/Organization'
import {createReducer} from './store/create-reducer'
import {failLoading, finishLoading, notLoaded, startLoading} from './store/loading-state'
import type {RootState} from './store/root-reducer'

/** A workspace's full record. Texts and lists that the server leaves out are empty. */
export interface OrganizationDetails {
  id: string
  publicId: string
  name: string
  department: string
  countryCode: string
  logo: string
  bannerImageUrl: string
  services: string[]
  welcomeMessage: string
  greetingMessage: string
  customerId: string
  customerName: string
  initialEditionPending: boolean
  digitalClinicEditable: boolean
  digitalClinicUrl: string
  digitalClinicInviteMessage: string
  disabledFeatures: OrganizationFeatureEnum[]
  timeZone?: string
  signupDevice?: Device
  signupSelectedFeature?: OnboardingFeature
  signupProfession?: string
  createdAt?: string
  counters?: OrganizationCounter[]
}

// The record is empty until it has been loaded.
const initial = notLoaded<Partial<OrganizationDetails>>({})

export const organizationReducer = createReducer(initial, {
  ORGANIZATION_LOADING: startLoading,
  ORGANIZATION_SUCCESS: finishLoading,
  ORGANIZATION_FAILURE: failLoading,
})

export const organizationLoading = () => ({type: 'ORGANIZATION_LOADING'})
export const organizationSuccess = (organization: OrganizationDetails) => ({
  type: 'ORGANIZATION_SUCCESS',
  payload: organization,
})
export const organizationFailure = (error: unknown) => ({
  type: 'ORGANIZATION_FAILURE',
  payload: error,
})

export const selectOrganization = (state: RootState) => state.organization.data
/** The login knows it before the record is loaded, and when that fails. */
export const selectWorkspaceName = (state: RootState) =>
  selectOrganization(state).name ?? state.loginState.organization?.name
/** Without a list nothing is disabled. */
export const selectIsMarkChatResolvedEnabled = (state: RootState) =>
  !selectOrganization(state).disabledFeatures?.includes('MARK_CHAT_RESOLVED')
