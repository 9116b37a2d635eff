/*
 * Manages the patients of an organization: listing, adding, tagging, removing and importing them.
 * Each route checks that the caller represents the organization in the path. Single additions and
 * imports share one helper, which adds the patient and sends the invitation if asked. An import
 * runs on a timer after its request has been answered, and the app follows it through a record in
 * world.contactImports.
 */
import {randomUUID} from 'node:crypto'
import {representativeOf} from '../access'
import type {Backend} from '../backend'
import {found, Refusal} from '../errors'
import type {Addressed} from '../origin'
import {addPatient, invitePatient} from '../patients'
import {notifyRepresentatives} from '../push'
import type {ContactImport, Membership, Organization, Person} from '../records'
import {type Accepted, type App, flag, ids, listOf, name, object, phoneNumber, text} from '../shape'
import {
  findMembership,
  findOrganization,
  findPatient,
  patientsWithNotes,
  removeMembership,
} from '../world'

const path = '/organizations/:organizationId/individuals'
/**
 * Milliseconds between two steps of an import. Ten contacts take eleven steps, about 2.2 seconds,
 * because the step that finds nothing left marks the end.
 */
const IMPORT_PACE = 200

const newPatient = object(
  {phoneNumber},
  {
    firstName: name,
    lastName: name,
    nin: text,
    tags: listOf(text),
    invited: flag,
    sendWelcomeSms: flag,
  },
)

/**
 * If the membership has notedAs, name and nin come from there alone, without falling back to the
 * person's own, and the patient appears without e-mail and as not signed in. The phone number is
 * the person's in both cases.
 */
const toPatient = (person: Person, membership: Membership) => {
  const {tags, invited, lastInviteSentAt, notedAs} = membership
  const {firstName, lastName, nin, email, signedIn} = notedAs
    ? {...notedAs, email: undefined, signedIn: false}
    : person
  return {
    id: person.individualId,
    firstName,
    lastName,
    nin,
    phoneNumber: person.phoneNumber,
    email,
    signedIn,
    zuvoTeam: person.supportTeam ?? false,
    tags,
    invited,
    lastInviteSentAt,
  }
}

export const patients = (app: App, backend: Backend) => {
  const {world} = backend

  const membershipOf = (organizationId: string, {id}: Person) =>
    found(findMembership(world, organizationId, id, 'ORGANIZATION_INDIVIDUAL'))

  // Gives back nothing if addPatient added nobody, and then sends no invitation either.
  // sendWelcomeSms is split off because it steers this step and is no detail of the patient.
  const add = (
    request: Addressed,
    organization: Organization,
    representative: Person,
    {sendWelcomeSms, ...details}: Accepted<typeof newPatient>,
  ) => {
    const added = addPatient(backend, organization, representative, details)
    if (added && sendWelcomeSms) {
      invitePatient(backend, request, organization, representative, added)
    }
    return added
  }

  app.get(path, {schema: {params: ids('organizationId')}}, async request => {
    const {organizationId} = request.params
    representativeOf(backend, request, organizationId)
    return patientsWithNotes(world, organizationId).map(({person, membership}) =>
      toPatient(person, membership),
    )
  })

  app.post(path, {schema: {params: ids('organizationId'), body: newPatient}}, async request => {
    const representative = representativeOf(backend, request, request.params.organizationId)
    const organization = found(findOrganization(world, request.params.organizationId))
    const added = add(request, organization, representative, request.body)
    // A single addition reports this as a conflict, whereas an import passes over it and goes on.
    if (!added) throw new Refusal(409, 'ALREADY_THERE')
    return toPatient(added.patient, added.membership)
  })

  app.patch(
    `${path}/:individualId`,
    {schema: {params: ids('organizationId', 'individualId'), body: object({tags: listOf(text)})}},
    async request => {
      const {organizationId, individualId} = request.params
      representativeOf(backend, request, organizationId)
      const patient = findPatient(world, organizationId, individualId)
      const membership = membershipOf(organizationId, patient)
      // The new list replaces the old one, so the app has to send the tags that stay as well. An
      // empty list removes them all.
      membership.tags = request.body.tags
      // Makes the colleagues' apps load the patients again.
      notifyRepresentatives(backend, organizationId, {eventType: 'INDIVIDUAL_ADDED'})
      return toPatient(patient, membership)
    },
  )

  app.delete(
    `${path}/:individualId/_deactivate`,
    {schema: {params: ids('organizationId', 'individualId')}},
    async request => {
      const {organizationId, individualId} = request.params
      representativeOf(backend, request, organizationId)
      const patient = findPatient(world, organizationId, individualId)
      // The membership goes before the colleagues are notified, so that apps which reload upon the
      // event no longer find the patient.
      removeMembership(world, membershipOf(organizationId, patient))
      notifyRepresentatives(backend, organizationId, {eventType: 'INDIVIDUAL_DELETED'})
      return {}
    },
  )

  app.post(
    `${path}/import`,
    {schema: {params: ids('organizationId'), body: listOf(newPatient)}},
    async request => {
      const organization = found(findOrganization(world, request.params.organizationId))
      const representative = representativeOf(backend, request, organization.id)
      const contactImport: ContactImport = {
        id: randomUUID(),
        organizationId: organization.id,
        importedNum: 0,
        done: false,
      }
      // This must happen before the timer's first step, which takes an import missing from the
      // list for one of a discarded world and ends it.
      world.contactImports.push(contactImport)

      // A copy, because shift empties the list step by step.
      const waiting = [...request.body]
      const timer = setInterval(() => {
        const next = waiting.shift()
        // A reset has emptied the list: the import belongs to a world that is gone.
        if (!next || !world.contactImports.includes(contactImport)) {
          contactImport.done = true
          clearInterval(timer)
          return
        }
        // Only patients really added count. With five contacts of whom two add nobody, the import
        // ends as done with importedNum 3.
        if (add(request, organization, representative, next)) contactImport.importedNum += 1
      }, IMPORT_PACE)
      // A running import doesn't keep the Node process alive.
      timer.unref()
      // No contact has been handled yet. The app asks for the progress with this id.
      return {id: contactImport.id, status: 'IN_PROGRESS'}
    },
  )

  app.get(
    `${path}/import/:importId`,
    {schema: {params: ids('organizationId', 'importId')}},
    async request => {
      const {organizationId, importId} = request.params
      representativeOf(backend, request, organizationId)
      // The id alone is not enough: the import must belong to the organization that the caller was
      // checked for.
      const {done, importedNum} = found(
        world.contactImports.find(
          ({id, organizationId: owner}) => id === importId && owner === organizationId,
        ),
      )
      return {status: done ? 'DONE' : 'IN_PROGRESS', importedNum}
    },
  )
}
