import type {Backend} from './backend'
import {addMessage, takeCare} from './conversations'
import {type Addressed, originOf} from './origin'
import {sendMessage} from './outbox'
import {notifyRepresentatives} from './push'
import type {Membership, Organization, Person, World} from './records'
import {write} from './wording'
import {
  addMember,
  addPerson,
  findByAddress,
  findChatGroup,
  findMembership,
  organizationsOf,
} from './world'

const PATIENT = 'ORGANIZATION_INDIVIDUAL'

interface NewPatient {
  phoneNumber: string
  firstName?: string
  lastName?: string
  nin?: string
  tags?: string[]
  invited?: boolean
}

/** Adds a patient to a workspace, in the care of the professional who does it. Nobody is added twice. */
export const addPatient = (
  backend: Backend,
  organization: Organization,
  representative: Person,
  {tags = [], invited = false, ...details}: NewPatient,
) => {
  const {world, clock} = backend
  const now = clock.now()
  const {countryCode} = organization
  const {phoneNumber, ...notedAs} = details
  const known = findByAddress(world, phoneNumber)
  const patient = known ?? addPerson(world, {...details, countryCode, createdAt: now})
  if (findMembership(world, organization.id, patient.id, PATIENT)) return undefined
  const membership = addMember(world, organization, patient, PATIENT, now, {
    tags,
    invited,
    notedAs: known && notedAs,
  })
  organization.patientsAdded += 1
  takeCare(
    findChatGroup(world, organization.id, patient.individualId),
    representative.representativeId,
  )
  notifyRepresentatives(backend, organization.id, {eventType: 'INDIVIDUAL_ADDED'})
  return {patient, membership}
}

/** Sends the patient the invitation page that was made last for the phone number. */
export const invitePatient = (
  backend: Backend,
  request: Addressed,
  organization: Organization,
  representative: Person,
  {patient, membership}: {patient: Person; membership: Membership},
) => {
  const {phoneNumber = ''} = patient
  const page = backend.world.invitationPages.findLast(
    ({organizationId, phoneNumbers}) =>
      organizationId === organization.id && phoneNumbers.includes(phoneNumber),
  )
  const link = originOf(request) + (page ? `/invitation/${page.id}` : '')
  sendMessage(
    backend,
    'SMS',
    phoneNumber,
    write(organization.languageCode, 'invitation', {clinic: organization.name, link}),
  )
  membership.invited = true
  membership.lastInviteSentAt = backend.clock.now()
  organization.invitationsIssued += 1
  takeCare(
    findChatGroup(backend.world, organization.id, patient.individualId),
    representative.representativeId,
  )
}

/** Lets the lists of all professionals who see the patient show them as they are now. */
export const announcePatient = (backend: Backend, patient: Person) => {
  for (const {id} of organizationsOf(backend.world, patient, PATIENT)) {
    notifyRepresentatives(backend, id, {eventType: 'INDIVIDUAL_ADDED'})
  }
}

/** Whoever uses the app for another workspace is still a stranger to the one that has just added them. */
export const hasCome = (patient: Person, {notedAs}: Membership) => patient.signedIn && !notedAs

/** Whether somebody still waits for the patient to come: every workspace that has added them does. */
export const isAwaited = ({memberships}: World, patient: Person) =>
  !patient.signedIn || memberships.some(({personId, notedAs}) => personId === patient.id && notedAs)

/** Nobody comes to an empty conversation: the greeting of the clinic waits there, from the professional who invited. */
export const welcomePatient = (backend: Backend, patient: Person) => {
  patient.signedIn = true
  for (const membership of backend.world.memberships) {
    if (membership.personId === patient.id) membership.notedAs = undefined
  }
  for (const {id, welcomeMessage} of organizationsOf(backend.world, patient, PATIENT)) {
    const group = findChatGroup(backend.world, id, patient.individualId)
    const [authorId] = group.assignedReps
    if (authorId && welcomeMessage && !group.messages.length) {
      addMessage(backend, group, {authorId, text: welcomeMessage, type: 'TEXT'})
    }
  }
  announcePatient(backend, patient)
}
