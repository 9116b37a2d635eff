/*
 * Declares two lookups of who holds which role: the admins of one organization, and a search
 * across organizations, users and roles. The search answers with links between an organization and
 * a user, each in a reduced form, while the admins come as full UserDto records.
 */
import {flag, listOf, model, optional, plain, text, untouched} from '../codec'
import {createApi, inQuery, operation} from '../operation'
import {OrganizationFeatureEnum} from './Organization'
import {UserDto} from './UserApi'

export type Role = 'ORG_REP' | 'ORG_REP_BOOKING' | 'ORG_ADMIN' | 'ORG_INDIVIDUAL'

const OrganizationMinimalDto = model({
  organizationId: text,
  name: text,
  disabledFeatures: optional(listOf(OrganizationFeatureEnum)),
  ...untouched('languageCode', 'deactivated'),
})
/**
 * Has no email, phone number or nin, so code that needs those can't take them from a role search.
 */
const UserMinimalDto = model({
  firstName: optional(text),
  firstNameAndLastName: optional(text),
  lastName: optional(text),
  uuid: text,
  organizationRepresentativeUuid: optional(text),
  individualUuid: optional(text),
  ...untouched('chatDisplayName'),
})
const Tag = model({uuid: text, name: text})

/**
 * Organization, user and role are each optional, so check the one you need before reading from it.
 */
const UserOrganizationRoleDto = model({
  organization: optional(OrganizationMinimalDto),
  user: optional(UserMinimalDto),
  role: optional(plain<Role>()),
  tags: optional(listOf(Tag)),
  ...untouched('title', 'deactivated'),
})

/**
 * getOrgAdmins requires an organization, while every filter of the search may be left out. roles
 * takes a list, so one search can ask for 'ORG_REP' and 'ORG_ADMIN' together.
 */
export class UserOrganizationRolesApi extends createApi({
  getOrgAdmins: operation('GET /orgAdmins', {organizationUuid: inQuery(text)}, listOf(UserDto)),
  searchUserOrganizationRoles: operation(
    'GET /user-organization-roles',
    {
      organizationUuid: optional(inQuery(text)),
      roles: optional(inQuery(listOf(plain<Role>()))),
      userUuid: optional(inQuery(text)),
      signedIn: optional(inQuery(flag)),
    },
    listOf(UserOrganizationRoleDto),
  ),
}) {}
