/*
 * Gives signed-in people their own record, changes fields of it, and closes their account. Reading
 * and changing compare the uuid in the path with the person found from the request, while deletion
 * takes that person directly. Changes are checked in full before they are written. Closing an
 * account cancels the meetings the person owns, clears phone number and email, ends memberships
 * and removes tokens, but leaves the person's record in place.
 */
import {requireOwnId, signedInPerson} from '../access'
import type {Backend} from '../backend'
import {apiError, Refusal} from '../errors'
import {cancelMeeting} from '../meeting-texts'
import {announcePatient} from '../patients'
import {notifyRepresentatives} from '../push'
import type {Person} from '../records'
import {type App, ids, listOf, object, oneOf, text} from '../shape'
import {findByAddress, fullName, organizationsOf, removeMembership} from '../world'

const params = ids('uuid')
const patches = object({
  patches: listOf(
    object({
      op: oneOf('replace'),
      path: oneOf('firstName', 'lastName', 'email', 'timeZone', 'onboardingState'),
      value: text,
    }),
  ),
})

// One caller reads the error code, another the status.
const refusal = (status: number, errorCode: string) =>
  new Refusal(status, errorCode, apiError(status, errorCode))

export const users = (app: App, backend: Backend) => {
  const {world} = backend

  // The two role uuids appear only while the person has an organization in that role, so they
  // vanish from the answer once the last such membership is gone.
  const toUser = (person: Person) => {
    const holds = (role: 'ORGANIZATION_INDIVIDUAL' | 'ORGANIZATION_REPRESENTATIVE') =>
      organizationsOf(world, person, role).length > 0
    const {id, firstName, lastName, email, phoneNumber, nin, countryCode, timeZone} = person
    return {
      uuid: id,
      firstName,
      lastName,
      firstNameAndLastName: fullName(person) || undefined,
      email,
      phoneNumber,
      nin,
      countryCode,
      timeZone,
      createdAt: person.createdAt,
      onboardingState: person.onboardingState,
      signedIn: person.signedIn,
      ...(holds('ORGANIZATION_INDIVIDUAL') && {individualUuid: person.individualId}),
      ...(holds('ORGANIZATION_REPRESENTATIVE') && {
        organizationRepresentativeUuid: person.representativeId,
      }),
    }
  }

  // Throws for a value that can't be stored, and returns nothing otherwise. The limit of 100
  // characters covers each field but the email, which has checks of its own further down.
  const check = (person: Person, path: string, value: string) => {
    if (path !== 'email' && value.length > 100) throw refusal(400, 'INVALID_INPUT')
    if (path === 'firstName' && !value.trim()) throw refusal(400, 'FIRST_NAME_SHOULD_NOT_BE_BLANK')
    if (path === 'lastName' && !value.trim()) throw refusal(400, 'LAST_NAME_SHOULD_NOT_BE_BLANK')
    if (path !== 'email') return
    if (!/^[^\s@]+@[^\s@]+\.[^\s@.]{2,}$/.test(value)) throw refusal(400, 'INVALID_EMAIL_ADDRESS')
    const owner = findByAddress(world, value)
    // Finding the person's own record is no conflict, so sending an unchanged address again is
    // accepted.
    if (owner && owner !== person) throw refusal(409, 'EMAIL_IN_USE_WITH_DIFFERENT_PHONE')
  }

  app.get('/organizations/users/:uuid', {schema: {params}}, async request => {
    const {person} = signedInPerson(backend, request)
    requireOwnId(person, request.params.uuid)
    return toUser(person)
  })

  app.patch('/organizations/users/:uuid', {schema: {params, body: patches}}, async request => {
    const {person} = signedInPerson(backend, request)
    requireOwnId(person, request.params.uuid)
    const {patches} = request.body
    // Two loops, so that one bad value refuses the whole request. With a good firstName followed
    // by a bad email, a single loop would have changed the name before throwing.
    for (const {path, value} of patches) check(person, path, value)
    for (const {path, value} of patches) person[path] = value
    // Matches firstName, lastName and email, but not timeZone or onboardingState. The i flag is
    // needed for the capital N in the names.
    if (patches.some(({path}) => /name|email/i.test(path))) announcePatient(backend, person)
    return toUser(person)
  })

  app.delete('/organizations/users/_self', async request => {
    const {person} = signedInPerson(backend, request)
    // Nobody else would come to hold them.
    for (const meeting of world.meetings.filter(({ownerId}) => ownerId === person.id)) {
      cancelMeeting(backend, meeting)
    }
    // The record stays for what others wrote about it, but nobody can sign in with it or find it.
    person.phoneNumber = undefined
    person.email = undefined
    // The filter makes a separate array, so the loop keeps its place even as memberships are
    // removed.
    for (const membership of world.memberships.filter(({personId}) => personId === person.id)) {
      removeMembership(world, membership)
      if (membership.role === 'ORGANIZATION_INDIVIDUAL') {
        notifyRepresentatives(backend, membership.organizationId, {eventType: 'INDIVIDUAL_DELETED'})
      }
    }
    for (const tokens of [
      world.passCodeTokens,
      world.oneTimePasswordTokens,
      world.passCodeRefreshTokens,
    ]) {
      // A Map can lose the current entry during iteration without the loop skipping others.
      for (const [token, {personId}] of tokens) if (personId === person.id) tokens.delete(token)
    }
    return {}
  })
}
