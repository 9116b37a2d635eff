/*
 * Keeps the backend's records in memory and holds the functions that look them up, add to them and
 * remove them. Each function gets the world as an argument, and those that change it do so in
 * place. Memberships tie people to organizations, by a person's id and one role each, whereas
 * conversations and plans point to a patient by individualId. Chat groups follow from the rest: a
 * new organization gets one for its team, and a new patient membership gets one for that patient.
 */
import {randomUUID} from 'node:crypto'
import {found} from './errors'
import type {Membership, Organization, Person, Role, World} from './records'

/**
 * Each call makes new arrays and maps, so two worlds share nothing.
 */
export const emptyWorld = (): World => ({
  organizations: [],
  people: [],
  memberships: [],
  chatGroups: [],
  meetings: [],
  calendarSettings: [],
  requesters: [],
  representativeInvitations: [],
  invitationPages: [],
  contactImports: [],
  tasks: [],
  schedulingTemplates: [],
  carePlans: [],
  scheduledMessages: [],
  caseNotes: [],
  articles: [],
  formTemplates: [],
  individualForms: [],
  messageTemplates: [],
  sharedTemplatedMessages: [],
  uploads: new Map(),
  attachments: new Map(),
  attachmentTokens: new Map(),
  outbox: [],
  pushTokens: new Map(),
  oneTimePasswordTokens: new Map(),
  passCodeTokens: new Map(),
  passCodeRefreshTokens: new Map(),
})

/**
 * Case and outer spaces don't matter, but spaces inside do: "+46 70" doesn't find "+4670".
 */
export const findByAddress = ({people}: World, phoneNumberOrEmail: string) => {
  const address = phoneNumberOrEmail.trim().toLowerCase()
  // Without this, a blank input would match a person whose stored number or email is an empty
  // string.
  if (!address) return undefined
  return people.find(
    ({phoneNumber, email}) => phoneNumber === address || email?.toLowerCase() === address,
  )
}

/** Finds a person by any of the three ids. */
export const findPerson = ({people}: World, anyId: string | undefined) =>
  people.find(
    ({id, individualId, representativeId}) =>
      id === anyId || individualId === anyId || representativeId === anyId,
  )

export const findOrganization = ({organizations}: World, id: string) =>
  organizations.find(organization => organization.id === id)

export const findMembership = (
  {memberships}: World,
  organizationId: string,
  personId: string,
  role: Role,
) =>
  memberships.find(
    membership =>
      membership.organizationId === organizationId &&
      membership.personId === personId &&
      membership.role === role,
  )

/**
 * Gives each person once, in the order of world.people and not in the order they joined.
 */
const membersWithRole = ({people, memberships}: World, organizationId: string, role: Role) => {
  const ids = new Set(
    memberships
      .filter(
        membership => membership.organizationId === organizationId && membership.role === role,
      )
      .map(membership => membership.personId),
  )
  return people.filter(person => ids.has(person.id))
}

export const representativesOf = (world: World, organizationId: string) =>
  membersWithRole(world, organizationId, 'ORGANIZATION_REPRESENTATIVE')

const patientsOf = (world: World, organizationId: string) =>
  membersWithRole(world, organizationId, 'ORGANIZATION_INDIVIDUAL')

/** The patients of a workspace, each with what it notes about them. */
export const patientsWithNotes = ({people, memberships}: World, organizationId: string) => {
  // Looking people up in a map saves a search through all of them for each membership. The result
  // follows the order of the memberships, and one whose person is gone is left out.
  const byId = new Map(people.map(person => [person.id, person]))
  return memberships.flatMap(membership => {
    const person = byId.get(membership.personId)
    return person &&
      membership.organizationId === organizationId &&
      membership.role === 'ORGANIZATION_INDIVIDUAL'
      ? {person, membership}
      : []
  })
}

export const findPatient = (world: World, organizationId: string, individualId: string) =>
  found(
    patientsOf(world, organizationId).find(person => person.individualId === individualId),
    'USER_NOT_FOUND',
  )

export const findChatGroupById = ({chatGroups}: World, groupId: string) =>
  found(chatGroups.find(({id}) => id === groupId))

/** A patient's conversation with a workspace or, without a patient, the colleagues' own. */
export const findChatGroup = (
  {chatGroups}: World,
  organizationId: string,
  individualId: string | undefined,
) =>
  found(
    chatGroups.find(
      group => group.organizationId === organizationId && group.individualId === individualId,
    ),
  )

/**
 * The role matters: somebody who works in one clinic and is a patient in another gets a different
 * list for each role.
 */
export const organizationsOf = (
  {organizations, memberships}: World,
  person: Person,
  role: Role,
) => {
  const ids = new Set(
    memberships
      .filter(membership => membership.personId === person.id && membership.role === role)
      .map(membership => membership.organizationId),
  )
  return organizations.filter(organization => ids.has(organization.id))
}

/**
 * A missing or empty part leaves no stray space: with just the last name Alm the result is "Alm",
 * and with neither it is ''.
 */
export const fullName = ({firstName, lastName}: Pick<Person, 'firstName' | 'lastName'>) =>
  [firstName, lastName].filter(Boolean).join(' ')

export const addPerson = (
  world: World,
  details: Partial<Person> & Pick<Person, 'countryCode' | 'createdAt'>,
) => {
  // The details come last, so a caller can set fixed ids. A key given as undefined would also
  // replace its default, so it must be left out instead. Nothing here looks for duplicates;
  // findOrAddPerson does that by phone number.
  const person: Person = {
    id: randomUUID(),
    individualId: randomUUID(),
    representativeId: randomUUID(),
    signedIn: false,
    passCodeOptional: false,
    passCodeResetInProgress: false,
    wrongPins: 0,
    wrongCodes: 0,
    oneTimePasswordsSentAt: [],
    ...details,
  }
  world.people.push(person)
  return person
}

/** The person with that phone number, new when nobody has it yet. */
export const findOrAddPerson = (
  world: World,
  details: Parameters<typeof addPerson>[1] & {phoneNumber: string},
) => findByAddress(world, details.phoneNumber) ?? addPerson(world, details)

export const addOrganization = (
  world: World,
  details: Partial<Organization> &
    Pick<Organization, 'name' | 'countryCode' | 'languageCode' | 'createdAt'>,
) => {
  // Settled before the record is built because the public id and the team chat need it too. An id
  // that starts with 1a2b3c4d- gives the public id 1a2b3c4d, unless the details bring their own.
  const id = details.id ?? randomUUID()
  const organization: Organization = {
    id,
    publicId: id.slice(0, 8),
    timeZone: 'Europe/Stockholm',
    services: [],
    welcomeMessage: '',
    digitalClinicEditable: true,
    initialEditionPending: false,
    disabledFeatures: [],
    themes: [],
    patientsAdded: 0,
    invitationsIssued: 0,
    ...details,
  }
  world.organizations.push(organization)
  // Without an individualId this is the colleagues' own chat, the one findChatGroup returns when
  // no patient is given.
  addChatGroup(world, id, organization.createdAt)
  return organization
}

/**
 * Adds without looking for an existing group. That there is one for each patient and workspace
 * rests on addMember, which returns early for a known membership.
 */
const addChatGroup = (
  world: World,
  organizationId: string,
  createdAt: Date,
  individualId?: string,
) =>
  world.chatGroups.push({
    id: randomUUID(),
    organizationId,
    individualId,
    createdAt,
    assignedReps: [],
    messages: [],
    readAt: new Map(),
  })

/** Gives a person a role in a workspace; a patient gets a conversation with it. */
export const addMember = (
  world: World,
  organization: Organization,
  person: Person,
  role: Role,
  joinedAt: Date,
  details: Partial<Membership> = {},
) => {
  // Adding somebody twice changes nothing: the first membership comes back as it was, the new
  // details are ignored, and no second conversation is made.
  const existing = findMembership(world, organization.id, person.id, role)
  if (existing) return existing
  const membership: Membership = {
    organizationId: organization.id,
    personId: person.id,
    role,
    tags: [],
    invited: false,
    ...details,
  }
  world.memberships.push(membership)
  if (role === 'ORGANIZATION_INDIVIDUAL') {
    addChatGroup(world, organization.id, joinedAt, person.individualId)
  }
  return membership
}

/** Ends a person's role in a workspace; a patient's conversation goes with it, and what was planned. */
export const removeMembership = (world: World, membership: Membership) => {
  const {organizationId, personId, role} = membership
  // Compares by identity, so the caller must pass the record from the world and not a copy. The
  // array is replaced, and a reference taken earlier still holds the old members.
  world.memberships = world.memberships.filter(other => other !== membership)
  if (role !== 'ORGANIZATION_INDIVIDUAL') return
  // The membership has the person's id, but the records below have the individualId. The person
  // must still be in the world: with undefined here, the filter would drop the team chat, which
  // has no individualId either.
  const individualId = findPerson(world, personId)?.individualId
  // A record stays if either id differs. When a patient of A and B leaves A, their records in B
  // stay, and so do those of A's other patients and its team chat.
  const isElsewhere = (record: {organizationId: string; individualId?: string}) =>
    record.organizationId !== organizationId || record.individualId !== individualId
  world.chatGroups = world.chatGroups.filter(isElsewhere)
  world.carePlans = world.carePlans.filter(isElsewhere)
  world.scheduledMessages = world.scheduledMessages.filter(isElsewhere)
}
