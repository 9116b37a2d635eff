/*
 * Declares the calls that read, patch, deactivate and search users, and the check of a phone
 * number against an email. Role is imported as a type only, and must stay so:
 * UserOrganizationRolesApi needs UserDto from here while it loads, and an import of values in both
 * directions would make a cycle.
 */
import {flag, listOf, model, number, optional, plain, text, untouched, type ValueOf} from '../codec'
import {createApi, inBody, inHeader, inQuery, operation} from '../operation'
import {Organization} from './Organization'
import type {Role} from './UserOrganizationRolesApi'

/**
 * Only uuid and signedIn are sure to be there among the typed fields. The ids as representative
 * and as individual are separate from uuid, and either may be missing.
 */
export const UserDto = model({
  email: optional(text),
  firstName: optional(text),
  firstNameAndLastName: optional(text),
  lastName: optional(text),
  nin: optional(text),
  phoneNumber: optional(text),
  uuid: text,
  organizationRepresentativeUuid: optional(text),
  individualUuid: optional(text),
  signedIn: flag,
  countryCode: optional(text),
  timeZone: optional(text),
  createdAt: optional(text),
  onboardingState: optional(text),
  ...untouched('chatDisplayName'),
})
export type UserDto = ValueOf<typeof UserDto>

export type UserPatchPathEnum = 'firstName' | 'lastName' | 'email' | 'timeZone' | 'onboardingState'

/**
 * One change to one field, such as {op: 'replace', path: 'timeZone', value: 'Europe/Stockholm'}.
 * The path is the bare field name without a slash, and value is a required text, so a patch can't
 * express removing a field.
 */
export const UserPatch = model({
  op: plain<'replace'>(),
  path: plain<UserPatchPathEnum>(),
  value: text,
})
export type UserPatch = ValueOf<typeof UserPatch>

/**
 * Several changes travel in one request, as a list under patches and not as a bare array.
 */
const UserPatches = model({patches: optional(listOf(UserPatch))})

/**
 * Holds the full Organization, whereas the role search in UserOrganizationRolesApi answers with a
 * smaller one.
 */
const UserOrganizationSearchResultRoleDto = model({
  organization: optional(Organization),
  role: optional(plain<Role>()),
  ...untouched('title', 'deactivated'),
})
const UserSearchResultDto = model({
  uuid: text,
  firstName: optional(text),
  firstNameAndLastName: optional(text),
  lastName: optional(text),
  phoneNumber: optional(text),
  email: optional(text),
  nin: optional(text),
  countryCode: optional(text),
  signedIn: flag,
  organizationRepresentativeUuid: optional(text),
  individualUuid: optional(text),
  userOrganizationRoles: optional(listOf(UserOrganizationSearchResultRoleDto)),
})
const UserSearchResponse = model({
  items: listOf(UserSearchResultDto),
  ...untouched('totalElements', 'totalPages'),
})

type PhoneAndEmailPairValidation =
  | 'PHONE_IN_USE_WITH_DIFFERENT_EMAIL'
  | 'EMAIL_IN_USE_WITH_DIFFERENT_PHONE'
  | 'UNUSED_PHONE_AND_EMAIL_PAIR'
  | 'MATCHING_PHONE_AND_EMAIL_PAIR_IN_USE'

const PhoneAndEmailPair = model({phoneNumber: text, email: text})
/**
 * The verdict may be missing, so a caller needs a branch for that besides the four named outcomes.
 */
const PhoneAndEmailPairValidationResponse = model({
  validation: optional(plain<PhoneAndEmailPairValidation>()),
})

/**
 * deactivateUser takes no uuid: its path ends in _self, so it can't be aimed at another user by an
 * argument.
 */
export class UserApi extends createApi({
  deactivateUser: operation('DELETE /users/_self', {dvUuid: inHeader}),
  getUser: operation('GET /users/{uuid}', {}, UserDto),
  patchUser: operation('PATCH /users/{uuid}', {userPatches: inBody(UserPatches)}, UserDto),
  searchUser: operation(
    'GET /admin/users',
    {
      searchText: optional(inQuery(text)),
      organizationUuid: optional(inQuery(text)),
      page: optional(inQuery(number)),
      pageSize: optional(inQuery(number)),
    },
    UserSearchResponse,
  ),
  validatePhoneAndEmailPair: operation(
    'POST /admin/users/phone-email-pair-validation',
    {phoneAndEmailPair: inBody(PhoneAndEmailPair)},
    PhoneAndEmailPairValidationResponse,
  ),
}) {}
