/*
 * Talks to the server about workspaces and puts the answers into the store. Loads go through the
 * guard load, which gets the actions for beginning, success and failure along with the request;
 * saving goes through storeSaved. A full record passes through toOrganizationDetails on both ways,
 * so the store holds one shape whether it was loaded or patched. The list of a person's workspaces
 * is kept apart from the record of the open one.
 */
import type {Organization} from '@/api-clients/organizations/Organization'
import {OrganizationApi, type OrganizationPatch} from '@/api-clients/organizations/OrganizationApi'
import {load, storeSaved} from '@/backend/guards/load'
import {createClient} from '@/backend/http/create-client'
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

export const {
  setOrganizationBannerImage: updateBannerImage,
  setOrganizationProfileImage: updateProfileImage,
} = organizationApi

export const getOrganization = (organizationId: string) =>
  organizationApi.getOrganization({organizationId})

export const finishOrganizationOnboarding = (organizationId: string) =>
  organizationApi.onOnboardingComplete({organizationId})

/**
 * The two ids say which clinic is meant; only the services go into the patch.
 */
export const updateDigitalClinic = ({
  services,
  ...ids
}: {
  organizationId: string
  dvUuid: string
  services: string[]
}) => organizationApi.patchDigitalClinicInfo({...ids, organizationDigitalClinicPatch: {services}})

/**
 * Order matters here: the defaults come first, the record's own fields replace them, and the
 * customer is flattened last. A record with a name but no logo keeps its name and gets logo ''. A
 * field that is present but undefined still replaces its default. The fields named in the
 * parameter before the rest are left out of the result, apart from the customer's id and name.
 */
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

/** Loads the workspace's record into the store, and shows the app in its colours. */
export const fetchAndUpdateOrganization = (dispatch: Dispatch, organizationId: string) =>
  load(dispatch, {
    what: 'organization',
    organizationId,
    begin: organizationLoading,
    ask: () => getOrganization(organizationId),
    store(organization) {
      updateAppThemeByOrganization(organization)
      return organizationSuccess(toOrganizationDetails(organization))
    },
    fail: organizationFailure,
  })

/**
 * Takes one kind of id, depending on whether a representative or a patient asks. Each item also
 * gets its uuid as id, the key by which the rest of the app finds it.
 */
const fetchOrganizations = (
  dispatch: Dispatch,
  person: {representativeUuid: string} | {individualId: string},
) =>
  load(dispatch, {
    what: 'organizations',
    begin: organizationsLoading,
    ask: () => organizationApi.getOrganizationReducedListing(person),
    // Nobody is signed in without a workspace, so an empty list must not wipe the menu.
    store: items =>
      items.length
        ? organizationsSuccess(items.map(item => ({...item, id: item.uuid})))
        : undefined,
    fail: organizationsFailure,
  })

export const fetchOrganizationsRepresentative = (dispatch: Dispatch, representativeUuid: string) =>
  fetchOrganizations(dispatch, {representativeUuid})

export const fetchOrganizationsIndividual = (dispatch: Dispatch, individualId: string) =>
  fetchOrganizations(dispatch, {individualId})

/** Saves the name, the welcome message or whatever else is given. */
export const patchOrganization = async (
  dispatch: Dispatch,
  {organizationId, ...organizationPatch}: {organizationId: string} & OrganizationPatch,
) => {
  // A refusal is thrown to the caller from here, before the store is touched.
  const saved = await organizationApi.patchOrganization({
    organizationId,
    dvUuid: '',
    organizationPatch,
  })
  // Stores the server's answer and not the values that were sent, so the store shows what was
  // really saved. The theme is not updated on this way, unlike in fetchAndUpdateOrganization.
  const action = organizationSuccess(toOrganizationDetails(saved))
  storeSaved(dispatch, {what: 'organization', organizationId, action})
}
