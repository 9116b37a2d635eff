/*
 * Adds a person with sign-in details and memberships, filling in whatever the test leaves out.
 * Everything that can be refused is checked before the person is stored, and the memberships
 * follow once the record exists. The drawing of free phone numbers is shared with the requesters.
 */
import {randomInt} from 'node:crypto'
import {DAY} from '../../clock'
import {Refusal} from '../../errors'
import type {World} from '../../records'
import {type Accepted, dateTime, flag, listOf, object, oneOf, phoneNumber, text} from '../../shape'
import {addMember, addPerson, findByAddress} from '../../world'
import type {Scene} from './scene'

/** An empty text stands for "has none". */
export const person = object(
  {firstName: text, lastName: text},
  {
    phoneNumber,
    email: text,
    pin: text,
    passCodeOptional: flag,
    createdAt: dateTime,
    roles: listOf(
      object({
        workspace: text,
        role: oneOf(
          'ORGANIZATION_REPRESENTATIVE',
          'ORGANIZATION_REPRESENTATIVE_BOOKING',
          'ORGANIZATION_ADMINISTRATOR',
          'ORGANIZATION_INDIVIDUAL',
        ),
      }),
    ),
  },
)

/**
 * Draws five digits, padded with zeros so that 42 becomes 00042, and draws again for as long as
 * somebody has the number.
 */
export const freePhoneNumber = (world: World): string => {
  const phoneNumber = `+467000${String(randomInt(100_000)).padStart(5, '0')}`
  return findByAddress(world, phoneNumber) ? freePhoneNumber(world) : phoneNumber
}

export const createPerson = (
  {world, clock, findWorkspace}: Omit<Scene, 'findPerson'>,
  {
    firstName,
    lastName,
    roles = [],
    passCodeOptional = false,
    createdAt,
    ...details
  }: Accepted<typeof person>,
) => {
  // Defaults replace only what is undefined, so an empty text given on purpose survives until it
  // is stored as "none". The e-mail address is worked out in a second step because its default is
  // made from the digits of the final phone number.
  const {phoneNumber = freePhoneNumber(world), pin = passCodeOptional ? '' : '123456'} = details
  const {email = `${phoneNumber.slice(1)}@mail.example`} = details
  if (findByAddress(world, phoneNumber) || findByAddress(world, email)) {
    throw new Refusal(409, 'INVALID_INPUT', {message: `${phoneNumber} or ${email} is taken`})
  }
  // Looks up the workspaces before the person is added: an unknown one throws here and leaves no
  // person without memberships behind.
  const joined = roles.map(({workspace, role}) => ({role, organization: findWorkspace(workspace)}))
  const person = addPerson(world, {
    firstName: firstName || undefined,
    lastName: lastName || undefined,
    phoneNumber,
    email: email || undefined,
    pin: pin || undefined,
    passCodeOptional,
    signedIn: Boolean(pin) || passCodeOptional,
    countryCode: joined[0]?.organization.countryCode ?? 'SE',
    timeZone: 'Europe/Stockholm',
    // Long ago, so that nobody is taken through the steps for new people.
    createdAt: createdAt ? new Date(createdAt) : clock.after(-3 * 365 * DAY),
  })
  for (const {role, organization} of joined) {
    addMember(world, organization, person, role, clock.now(), {invited: true})
  }
  // Gives back the values in use, including the ones filled in here, so that the caller can sign
  // in with them.
  const {id, individualId, representativeId} = person
  return {id, individualId, representativeId, firstName, lastName, phoneNumber, email, pin}
}
