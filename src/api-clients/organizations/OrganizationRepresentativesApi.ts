/*
 * Declares the calls that list, read and patch the representatives of an organization. Reading
 * yields plain records, while the patch has a model of its own with far fewer fields.
 */
import {listOf, model, optional, plain, text, untouched, type ValueOf} from '../codec'
import {createApi, inBody, operation} from '../operation'
import type {OnboardingFeature} from './Organization'

export const OrganizationRepresentativePatch = model({
  profession: optional(text),
  onboardingFeature: optional(plain<OnboardingFeature>()),
  ...untouched('title'),
})
export type OrganizationRepresentativePatch = ValueOf<typeof OrganizationRepresentativePatch>

/** Somebody who works in the workspace. */
export interface RepresentativeRecord {
  /**
   * Optional like the rest of the record, so check it before building a path from it.
   */
  id?: string
  firstName?: string
  lastName?: string
  phoneNumber?: string
  username?: string
  /**
   * The elements are unknown, so code has to narrow them before it can use their fields.
   */
  invitations?: unknown[]
  organizations?: unknown[]
}
const RepresentativeRecord = plain<RepresentativeRecord>()

/**
 * The same place in the path is called representativeId for reading and representativeUuid for
 * patching. The patch declares no answer.
 */
export class OrganizationRepresentativesApi extends createApi({
  getRepresentatives: operation(
    'GET /{organizationId}/representatives',
    {},
    listOf(RepresentativeRecord),
  ),
  getRepresentative: operation(
    'GET /{organizationId}/representatives/{representativeId}',
    {},
    RepresentativeRecord,
  ),
  patchOrgRepInOrganization: operation(
    'PATCH /{organizationId}/representatives/{representativeUuid}',
    {
      organizationRepresentativePatch: inBody(OrganizationRepresentativePatch),
    },
  ),
}) {}
