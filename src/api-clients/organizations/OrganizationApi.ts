/*
 * Declares the HTTP calls on organizations, together with the shapes of the bodies they send and
 * receive. Each entry given to createApi ties a method and path to its parameters and, where an
 * answer is read, to the model of that answer. The exported models also yield their TypeScript
 * types through ValueOf, so a field is added or dropped in one place. Nothing here holds state,
 * but the models are built as the module loads, so a nested one has to stand above the one that
 * uses it.
 */
import {flag, listOf, model, optional, plain, text, untouched, type ValueOf} from '../codec'
import {
  asFile,
  createApi,
  inBody,
  inHeader,
  inQuery,
  operation,
  publicOperation,
} from '../operation'
import {
  type Device,
  type OnboardingFeature,
  Organization,
  OrganizationFeatureEnum,
  OrganizationTheme,
} from './Organization'
import type {Role} from './UserOrganizationRolesApi'

export const OrganizationListingItem = model({
  uuid: text,
  logo: optional(text),
  name: text,
  createdAt: text,
  disabledFeatures: optional(listOf(OrganizationFeatureEnum)),
})
/**
 * The type may share the model's name because TypeScript keeps types and values apart. A single
 * import then brings both.
 */
export type OrganizationListingItem = ValueOf<typeof OrganizationListingItem>

/**
 * Every field is optional, so a caller names just what is to change: {name: 'North'} is a complete
 * patch.
 */
export const OrganizationPatch = model({
  name: optional(text),
  department: optional(text),
  welcomeMessage: optional(text),
  timeZone: optional(text),
  greetingMessage: optional(text),
})
export type OrganizationPatch = ValueOf<typeof OrganizationPatch>

export const OrganizationDigitalClinicPatch = model({
  services: optional(listOf(text)),
  ...untouched('customPatientSignupForm'),
})
export type OrganizationDigitalClinicPatch = ValueOf<typeof OrganizationDigitalClinicPatch>

/**
 * Answers both the read and the patch of a digital clinic, so a change here reaches both. publicId
 * may be absent; organizationUuid is the identifier to rely on.
 */
export const OrganizationDigitalClinicInfo = model({
  publicId: optional(text),
  organizationUuid: text,
  countryCode: text,
  name: text,
  bannerImageUrl: optional(text),
  logo: optional(text),
  services: optional(listOf(text)),
  createdAt: optional(text),
  disabledFeatures: optional(listOf(OrganizationFeatureEnum)),
  ...untouched('customPatientSignupForm', 'deactivated'),
})
export type OrganizationDigitalClinicInfo = ValueOf<typeof OrganizationDigitalClinicInfo>

/**
 * Mind the sense: a patch says which features are enabled, while the models that are read list the
 * disabled ones.
 */
const OrganizationFeaturePatch = model({feature: OrganizationFeatureEnum, enabled: flag})

const OrganizationMarketingSignupInfo = model({
  ...untouched('fbc', 'fbp', 'cid'),
})

/**
 * Only roles and phoneNumber must be given among the typed fields; a representative may come
 * without a name or an email.
 */
const OrganizationRepresentativeRequestDto = model({
  roles: listOf(plain<Role>()),
  username: optional(text),
  email: optional(text),
  phoneNumber: text,
  firstName: optional(text),
  lastName: optional(text),
  ...untouched('password', 'title'),
})

/**
 * The representatives travel inside the request for the new organization. orgReps can't be left
 * out, though the type accepts an empty list.
 */
const OrganizationRequestDto = model({
  name: text,
  department: optional(text),
  welcomeMessage: optional(text),
  countryCode: optional(text),
  orgReps: listOf(OrganizationRepresentativeRequestDto),
  digitalClinicUrl: optional(text),
  timeZone: optional(text),
  signupDevice: optional(plain<Device>()),
  selectedFeature: optional(plain<OnboardingFeature>()),
  signupProfession: optional(text),
  themes: optional(listOf(OrganizationTheme)),
  ...untouched(
    'fbc',
    'fbp',
    'cid',
    'ipAddr',
    'userAgent',
    'fbEventCurrency',
    'fbEventValue',
    'fbEventId',
    'forceNewWorkspaceForExistingOrgAdminEnabled',
    'internalTest',
  ),
})

/**
 * A filter added here reaches the admin, the reduced and the plain listing at once.
 */
const filters = {
  individualId: optional(inQuery(text)),
  representativeUuid: optional(inQuery(text)),
  name: optional(inQuery(text)),
}

/**
 * Deactivating and deleting take the same parameters and both use DELETE, so only the end of the
 * path tells them apart and the compiler won't notice a mix-up. An operation without a third
 * argument declares no answer: after patchOrganizationFeatures, for instance, the new state has to
 * be read with another call.
 */
export class OrganizationApi extends createApi({
  createOrganization: operation(
    'POST /',
    {organizationRequestDto: inBody(OrganizationRequestDto)},
    Organization,
  ),
  deactivateOrganization: operation('DELETE /{organizationId}/_deactivate', {
    notifyAdmins: optional(inQuery(flag)),
  }),
  deleteOrganization: operation('DELETE /{organizationId}/_delete', {
    notifyAdmins: optional(inQuery(flag)),
  }),
  getAdminOrganizations: operation('GET /admin', filters, listOf(Organization)),
  getDigitalClinicInfo: publicOperation(
    'GET /{organizationId}/digital-clinic',
    {},
    OrganizationDigitalClinicInfo,
  ),
  getOrganization: operation('GET /{organizationId}', {}, Organization),
  getOrganizationMarketingSignupInfo: operation(
    'GET /{organizationId}/marketing-signup-info',
    {},
    OrganizationMarketingSignupInfo,
  ),
  getOrganizationReducedListing: operation(
    'GET /reduced-listing',
    filters,
    listOf(OrganizationListingItem),
  ),
  getOrganizationWithAnyState: operation('GET /anyState/{organizationId}', {}, Organization),
  getOrganizations: operation('GET /', filters, listOf(Organization)),
  onOnboardingComplete: operation('POST /{organizationId}/completed-onboarding', {}),
  patchDigitalClinicInfo: operation(
    'PATCH /{organizationId}/digital-clinic',
    {
      dvUuid: inHeader,
      organizationDigitalClinicPatch: inBody(OrganizationDigitalClinicPatch),
    },
    OrganizationDigitalClinicInfo,
  ),
  patchOrganization: operation(
    'PATCH /{organizationId}',
    {dvUuid: inHeader, organizationPatch: inBody(OrganizationPatch)},
    Organization,
  ),
  patchOrganizationFeatures: operation('PATCH /{organizationId}/features', {
    organizationFeaturePatch: inBody(listOf(OrganizationFeaturePatch)),
  }),
  setOrganizationBannerImage: operation('POST /{organizationId}/banner-image', {
    file: asFile,
  }),
  setOrganizationProfileImage: operation('POST /{organizationId}/profile-image', {
    dvUuid: inHeader,
    file: asFile,
  }),
}) {}
