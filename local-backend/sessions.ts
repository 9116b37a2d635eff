/*
 * Makes the tokens of signing in and keeps them in the world's maps, each with its expiration.
 * Proving an address gives a one-time password token; createSession then gives one passcode token
 * per role, plus a refresh token to get new ones. Somebody without any workspace gets a session
 * only if invited as a colleague.
 */
import {randomBytes} from 'node:crypto'
import type {Backend} from './backend'
import {DAY, MINUTE} from './clock'
import {Refusal} from './errors'
import {isAwaited, welcomePatient} from './patients'
import type {PassCodeToken, Person, Role} from './records'
import {organizationsOf} from './world'

/** Everybody's code, for one-time passwords and for joining a workspace alike. */
export const CODE = '111111'

const ONE_TIME_PASSWORD_TOKEN_LIFE = 90 * DAY
const PASS_CODE_TOKEN_LIFE = 15 * MINUTE
const REFRESH_TOKEN_LIFE = 30 * DAY

// A person who has several roles is a professional first.
const roles: Role[] = [
  'ORGANIZATION_REPRESENTATIVE',
  'ORGANIZATION_REPRESENTATIVE_BOOKING',
  'ORGANIZATION_ADMINISTRATOR',
  'ORGANIZATION_INDIVIDUAL',
]

/**
 * Stores the details under a new random token and returns only the token and its expiration, so
 * the details stay on the server. The life counts from the backend's clock, which tests can move.
 */
const createToken = <T extends object>(
  {clock}: Backend,
  tokens: Map<string, T & {expiration: Date}>,
  life: number,
  details: T,
) => {
  const token = randomBytes(24).toString('base64url')
  const expiration = clock.after(life)
  tokens.set(token, {...details, expiration})
  return {token, expiration}
}

export const createOtpAuthToken = (backend: Backend, person: Person, passCodeOptional: boolean) => {
  const newUser = !person.pin
  const {passCodeResetInProgress} = person
  // maySetPin is settled when the token is made. A token from before a PIN reset therefore does
  // not gain the right to set one; the person must prove the address again.
  const otpToken = createToken(
    backend,
    backend.world.oneTimePasswordTokens,
    ONE_TIME_PASSWORD_TOKEN_LIFE,
    {personId: person.id, passCodeOptional, maySetPin: newUser || passCodeResetInProgress},
  )
  return {otpToken, newUser, passCodeResetInProgress, passCodeOptional}
}

const createPassCodeToken = (backend: Backend, person: Person, role: PassCodeToken['role']) =>
  createToken(backend, backend.world.passCodeTokens, PASS_CODE_TOKEN_LIFE, {
    personId: person.id,
    role,
  })

/**
 * Follows the order of roles, so a professional who is also a patient finds the professional entry
 * first. A role without organizations gives an empty list, which flatMap drops, and no token is
 * made for it.
 */
const tokensByRole = (backend: Backend, person: Person) =>
  roles.flatMap(role => {
    const organizations = organizationsOf(backend.world, person, role)
    if (!organizations.length) return []
    return {
      passCodeToken: createPassCodeToken(backend, person, role),
      role,
      userUuidForRole:
        role === 'ORGANIZATION_INDIVIDUAL' ? person.individualId : person.representativeId,
      organizations: organizations.map(({id, name, languageCode}) => ({
        uuid: id,
        name,
        languageCode,
      })),
    }
  })

/** All that somebody has who is invited as a colleague but has joined no workspace yet. */
const invitedToken = (backend: Backend, person: Person) => {
  const isInvited = backend.world.representativeInvitations.some(
    ({phoneNumber}) => phoneNumber === person.phoneNumber,
  )
  if (!isInvited) throw new Refusal(403, 'USER_NOT_PART_OF_ANY_ORGANIZATION')
  const role = 'ANONYMOUS_INVITED'
  return {passCodeToken: createPassCodeToken(backend, person, role), role}
}

/**
 * Throws for a person with neither a workspace nor an invitation. That happens before the refresh
 * token is made and before the welcome, so a refused sign-in leaves neither behind.
 */
export const createSession = (backend: Backend, person: Person) => {
  const tokens = tokensByRole(backend, person)
  const session = {
    userUuid: person.id,
    passCodeTokensByRole: tokens.length ? tokens : [invitedToken(backend, person)],
    // Earlier ones stay valid: resuming, refreshing and further tabs overlap.
    passCodeRefreshToken: createToken(
      backend,
      backend.world.passCodeRefreshTokens,
      REFRESH_TOKEN_LIFE,
      {personId: person.id},
    ),
  }
  if (isAwaited(backend.world, person)) welcomePatient(backend, person)
  return session
}
