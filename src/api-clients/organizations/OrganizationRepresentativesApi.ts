import {model, optional, plain, text, untouched, type ValueOf} from '../codec'
import {createApi, inBody, operation} from '../operation'
import type {OnboardingFeature} from './Organization'

export const OrganizationRepresentativePatch = model({
  profession: optional(text),
  onboardingFeature: optional(plain<OnboardingFeature>()),
  ...untouched('title'),
})
export type OrganizationRepresentativePatch = ValueOf<typeof OrganizationRepresentativePatch>

export class OrganizationRepresentativesApi extends createApi({
  patchOrgRepInOrganization: operation(
    'PATCH /{organizationId}/representatives/{representativeUuid}',
    {
      organizationRepresentativePatch: inBody(OrganizationRepresentativePatch),
    },
  ),
}) {}
