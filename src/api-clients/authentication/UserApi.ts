/*
 * Describes the passcode calls and the session they give. Setting, verifying and refreshing each
 * answer with a whole Session, which holds one passcode token per role entry and one token for
 * refreshing; starting a reset gives no result.
 */
import {listOf, model, optional, plain, text, type ValueOf} from '../codec'
import {createApi, inBody, operationWith} from '../operation'
import {Token} from './Token'

export type Role =
  | 'ORGANIZATION_REPRESENTATIVE'
  | 'ORGANIZATION_REPRESENTATIVE_BOOKING'
  | 'ORGANIZATION_ADMINISTRATOR'
  | 'ORGANIZATION_INDIVIDUAL'
  | 'SYSTEM_ADMINISTRATOR'
  | 'ANONYMOUS_INVITED'

export const OrganizationMinimalDto = model({
  name: optional(text),
  uuid: optional(text),
  languageCode: optional(text),
})
export type OrganizationMinimalDto = ValueOf<typeof OrganizationMinimalDto>

/**
 * Without organizations the member stays absent, because optional comes before listOf. The role is
 * not checked against the listed ones.
 */
export const TokenByRole = model({
  passCodeToken: Token,
  role: plain<Role>(),
  userUuidForRole: optional(text),
  organizations: optional(listOf(OrganizationMinimalDto)),
})
export type TokenByRole = ValueOf<typeof TokenByRole>

export const Session = model({
  userUuid: text,
  passCodeTokensByRole: listOf(TokenByRole),
  passCodeRefreshToken: Token,
})
export type Session = ValueOf<typeof Session>
/**
 * Turns the expiration texts into dates and drops undeclared members; null and undefined come back
 * unchanged.
 */
export const SessionFromJSON = Session.read

const SixDigitPassCode = model({passCode: text})
const TokenString = model({token: text})

/**
 * These calls carry the one-time password's token, not the passcode token.
 */
const operation = operationWith('otpToken')

export class UserApi extends createApi({
  refreshPassCodeToken: operation(
    'POST /users/me/passcode/tokens/refreshed',
    {tokenString: inBody(TokenString)},
    Session,
  ),
  setPassCode: operation(
    'POST /users/me/passcode',
    {sixDigitPassCode: inBody(SixDigitPassCode)},
    Session,
  ),
  startPassCodeReset: operation('POST /users/me/passcode/reset', {}),
  verifyPassCode: operation(
    'POST /users/me/passcode/tokens',
    {sixDigitPassCode: inBody(SixDigitPassCode)},
    Session,
  ),
}) {}
