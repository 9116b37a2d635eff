import {
  type FormFile,
  type Organization,
  OrganizationApi,
  type OrganizationPatch,
} from '@/api-clients/organizations'
import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {withOpenOrganization} from '@/backend/guards/with-open-organization'
import {baseUrl, getRequest, joinPath, options} from '@/backend/http'
import {createClient} from '@/backend/http/create-client'
import {logger} from '@/core/logger'
import {ErrorCode, updateError} from '@/state/error'
import {
  type OrganizationDetails,
  organizationFailure,
  organizationLoading,
  organizationSuccess,
} from '@/state/organization'
import {
  organizationsFailure,
  organizationsLoading,
  organizationsSuccess,
} from '@/state/organizations'
import type {Dispatch} from '@/state/store/store-access'
import {updateAppThemeByOrganization} from './update-theme'

const organizationApi = createClient(OrganizationApi, '/organizations')

export const getOrganization = (organizationId: string) =>
  organizationApi.getOrganization({organizationId})

export const getOrganizationsForRepresentative = (representativeUuid: string) =>
  organizationApi.getOrganizations({representativeUuid})

export const getOrganizationsByFilter = async (representativeUuid: string, name: string) => {
  const organizations = await organizationApi.getOrganizations({representativeUuid, name})
  return organizations.map(toOrganizationDetails)
}

export const getLightWeightOrganizationsForRepresentative = (representativeUuid: string) =>
  organizationApi.getOrganizationReducedListing({representativeUuid})

export const getLightWeightOrganizationsForIndividual = (individualId: string) =>
  organizationApi.getOrganizationReducedListing({individualId})

export const getOrganizationsByIndividualId = (individualId: string) =>
  getRequest<Organization[]>(
    joinPath(baseUrl, 'organizations', `?individualId=${individualId}`),
    undefined,
    options,
  )

export const finishOrganizationOnboarding = (organizationId: string) =>
  organizationApi.onOnboardingComplete({organizationId})

export const updateDigitalClinic = (organizationId: string, dvUuid: string, services: string[]) =>
  organizationApi.patchDigitalClinicInfo({
    organizationId,
    dvUuid,
    organizationDigitalClinicPatch: {services},
  })

export const updateProfileImage = (organizationId: string, dvUuid: string, file: FormFile) =>
  organizationApi.setOrganizationProfileImage({organizationId, dvUuid, file})

export const updateBannerImage = (organizationId: string, file: FormFile) =>
  organizationApi.setOrganizationBannerImage({organizationId, file})

export const toOrganizationDetails = ({
  uuid,
  themes,
  customer,
  customPatientSignupForm,
  deactivated,
  signupUserAgent,
  internalTest,
  ...organization
}: Organization): OrganizationDetails => ({
  publicId: '',
  name: '',
  department: '',
  logo: '',
  bannerImageUrl: '',
  services: [],
  welcomeMessage: '',
  greetingMessage: '',
  initialEditionPending: false,
  digitalClinicEditable: false,
  digitalClinicUrl: '',
  digitalClinicInviteMessage: '',
  disabledFeatures: [],
  ...organization,
  customerId: customer?.uuid ?? '',
  customerName: customer?.name ?? '',
})

/** Loads the workspace's record and shows the app in its colours. */
export const fetchAndUpdateOrganization = async (dispatch: Dispatch, organizationId: string) => {
  try {
    const answer = await withOpenOrganization(organizationId, () => {
      dispatch(organizationLoading())
      return getOrganization(organizationId)
    })
    const organization = toOrganizationDetails(answer)
    dispatch(organizationSuccess(organization))
    updateAppThemeByOrganization(answer)
    return organization
  } catch (error) {
    if (!isViolatedInvariantError(error)) {
      logger.info(`Failed to fetch organization, error: ${error}`)
      dispatch(updateError(ErrorCode.FailedToFetchWorkspace))
      dispatch(organizationFailure(error))
    }
    throw error
  }
}

const fetchOrganizations = async (
  dispatch: Dispatch,
  listing: ReturnType<typeof getLightWeightOrganizationsForRepresentative>,
) => {
  dispatch(organizationsLoading())
  try {
    const items = await withOrganizationInvariant(listing)
    const organizations = items.map(item => ({...item, id: item.uuid}))
    // Nobody is signed in without a workspace, so an empty list must not wipe the menu.
    if (organizations.length) dispatch(organizationsSuccess(organizations))
    return organizations
  } catch (error) {
    if (!isViolatedInvariantError(error)) {
      logger.info(`Failed to fetch organizations, error: ${error}`)
      dispatch(updateError(ErrorCode.FailedToFetchWorkspaces))
      dispatch(organizationsFailure(error))
    }
    throw error
  }
}

export const fetchOrganizationsRepresentative = (dispatch: Dispatch, representativeUuid: string) =>
  fetchOrganizations(dispatch, getLightWeightOrganizationsForRepresentative(representativeUuid))

export const fetchOrganizationsIndividual = (dispatch: Dispatch, individualId: string) =>
  fetchOrganizations(dispatch, getLightWeightOrganizationsForIndividual(individualId))

export const patchOrganization = async (
  dispatch: Dispatch,
  organizationId: string,
  organizationPatch: OrganizationPatch,
) => {
  const answer = await withOrganizationInvariant(
    organizationApi.patchOrganization({organizationId, dvUuid: '', organizationPatch}),
  )
  dispatch(organizationSuccess(toOrganizationDetails(answer)))
}

export const updateWorkspaceName = (dispatch: Dispatch, organizationId: string, name: string) =>
  patchOrganization(dispatch, organizationId, {name})

export const updateWelcomeMessage = (
  dispatch: Dispatch,
  organizationId: string,
  welcomeMessage: string,
) => patchOrganization(dispatch, organizationId, {welcomeMessage})

export const updateGreetingMessage = (
  dispatch: Dispatch,
  organizationId: string,
  greetingMessage: string,
) => patchOrganization(dispatch, organizationId, {greetingMessage})
