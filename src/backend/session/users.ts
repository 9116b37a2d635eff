/*
 * Reads and changes user records through one API client. The setters meet in `patchUser`, which
 * sends just the fields it is given. `fetchUserInfo` and `updateTimeZone` also pass the answer on
 * to `saveUserInfo`, while the other functions only return theirs.
 */
import {UserApi, type UserPatchPathEnum} from '@/api-clients/organizations/UserApi'
import {withLoggedInStateInvariant} from '@/backend/guards/invariants'
import {createClient} from '@/backend/http/create-client'
import {saveUserInfo} from './session'

const userApi = createClient(UserApi, '/organizations')

/**
 * The values are numbers by position, from `BAD_REQUEST` as 0 to `COULD_NOT_VALIDATE_EMAIL` as 3,
 * so a check for truth would miss the first.
 */
export enum ErrorCodeEnum {
  BAD_REQUEST,
  EMAIL_ALREADY_IN_USE,
  EMAIL_INVALID,
  COULD_NOT_VALIDATE_EMAIL,
}

export class ErrorResponse extends Error {
  constructor(
    readonly description: string,
    readonly errorCode: ErrorCodeEnum,
  ) {
    super(description)
  }
}

export const getUser = (uuid: string) => userApi.getUser({uuid})

/** What is to change of the user with the id. */
const patchUser = ({uuid, ...values}: {uuid: string} & {[Path in UserPatchPathEnum]?: string}) => {
  // `{uuid, firstName: 'Ann', lastName: 'Berg'}` becomes two replacements, of `firstName` and
  // `lastName`; the uuid only says whose record it is.
  const patches = Object.entries(values).map(([path, value]) => ({
    op: 'replace' as const,
    path: path as UserPatchPathEnum,
    value,
  }))
  return userApi.patchUser({uuid, userPatches: {patches}})
}

export const setName = (user: {uuid: string; firstName: string; lastName: string}) =>
  patchUser(user)

const word = '[^<>()[\\].,;:\\s@"]'
const emailAddress = new RegExp(`^(${word}+(\\.${word}+)*|".+")@(${word}+\\.)+${word}{2,}$`)

export const setEmail = async ({uuid, email}: {uuid: string; email: string}) => {
  if (!emailAddress.test(email)) throw new ErrorResponse('Error', ErrorCodeEnum.EMAIL_INVALID)
  return patchUser({uuid, email: email.toLowerCase()})
}

export const setNameAndEmail = (user: {
  uuid: string
  firstName: string
  lastName: string
  email: string
}) => patchUser(user)

export const setOnboardingState = (user: {uuid: string; onboardingState: string}) => patchUser(user)

export const deactivateLoggedInUser = () => userApi.deactivateUser({dvUuid: ''})

/** Loads the signed-in user's record into the store and the stored login. */
export const fetchUserInfo = async (uuid: string) =>
  saveUserInfo(await withLoggedInStateInvariant(getUser(uuid)))

/**
 * Saves the answer to the patch itself, so no `getUser` has to follow.
 */
export const updateTimeZone = async (user: {uuid: string; timeZone: string}) =>
  saveUserInfo(await withLoggedInStateInvariant(patchUser(user)))
