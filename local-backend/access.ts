import type {IncomingHttpHeaders} from 'node:http'
import type {Backend} from './backend'
import {Refusal} from './errors'
import type {Person} from './records'
import {findMembership, findPerson} from './world'

export interface Asking {
  headers: IncomingHttpHeaders
}

const bearerToken = ({headers}: Asking) => headers.authorization?.replace(/^Bearer /, '') ?? ''

/** What the token of a request says, as long as it is valid. */
const readToken = <T extends {personId: string; expiration: Date}>(
  {clock}: Backend,
  tokens: Map<string, T>,
  request: Asking,
) => {
  const token = tokens.get(bearerToken(request))
  return token && token.expiration > clock.now() ? token : undefined
}

/** Whoever proved a phone number or an e-mail address by a one-time password. */
export const verifiedPerson = (backend: Backend, request: Asking) => {
  const token = readToken(backend, backend.world.oneTimePasswordTokens, request)
  const person = token && findPerson(backend.world, token.personId)
  if (!person) throw new Refusal(401, 'INVALID_OTP_TOKEN')
  return {person, token}
}

/** The signed-in person and the role in which the request is made. */
export const signedInPerson = (backend: Backend, request: Asking) => {
  const token = readToken(backend, backend.world.passCodeTokens, request)
  const person = token && findPerson(backend.world, token.personId)
  // The app renews its token when it is told 403; 401 means nothing to it.
  if (!person) throw new Refusal(403, 'INVALID_PASSCODE_TOKEN')
  return {person, role: token.role}
}

const refuse = () => new Refusal(403, 'ACCESS_DENIED')

/** A patient or a professional of the workspace. */
export const memberOf = (backend: Backend, request: Asking, organizationId: string) => {
  const {person, role} = signedInPerson(backend, request)
  if (
    role === 'ANONYMOUS_INVITED' ||
    !findMembership(backend.world, organizationId, person.id, role)
  ) {
    throw refuse()
  }
  return {person, role}
}

/** A professional of the workspace. */
export const representativeOf = (backend: Backend, request: Asking, organizationId: string) => {
  const {person, role} = memberOf(backend, request, organizationId)
  if (role === 'ORGANIZATION_INDIVIDUAL') throw refuse()
  return person
}

/** Whoever may read what a workspace keeps about a patient: its professionals, and the patient. */
export const readerOfRecord = (
  backend: Backend,
  request: Asking,
  {organizationId, individualId}: {organizationId: string; individualId?: string},
) => {
  const {person, role} = memberOf(backend, request, organizationId)
  const isPatient = role === 'ORGANIZATION_INDIVIDUAL'
  if (isPatient && person.individualId !== individualId) throw refuse()
  return {person, isPatient}
}

/** Refuses an id, of whatever role, that is not the person's own. */
export const requireOwnId = (person: Person, id: string | undefined) => {
  if (!id || ![person.id, person.individualId, person.representativeId].includes(id)) {
    throw refuse()
  }
}

/** The professional that the path names, who must be the one asking. */
export const representativeInPath = (
  backend: Backend,
  request: Asking & {params: {organizationId: string; representativeId: string}},
) => {
  const person = representativeOf(backend, request, request.params.organizationId)
  requireOwnId(person, request.params.representativeId)
  return person
}

/** Whose token a request carries, valid or not: for the log and for faults. */
export const tokenOwner = ({world}: Backend, request: Asking) => {
  const token = bearerToken(request)
  return (world.passCodeTokens.get(token) ?? world.oneTimePasswordTokens.get(token))?.personId
}
