import {randomInt, randomUUID} from 'node:crypto'
import type {Backend} from '../backend'
import {DAY} from '../clock'
import {Refusal} from '../errors'
import {notifyRepresentatives} from '../push'
import type {Organization, World} from '../records'
import {dateTime, flag, listOf, object, oneOf, phoneNumber, type Shape, text} from '../shape'
import {addMember, addOrganization, addPerson, findByAddress} from '../world'

/** Workspaces and people that a test makes for itself. */
export const scenario = object(
  {},
  {
    workspaces: listOf(
      object(
        {name: text},
        {
          countryCode: text,
          languageCode: text,
          disabledFeatures: listOf(text),
          themes: listOf({type: 'object'} as Shape<Record<string, string>>),
        },
      ),
    ),
    /** People who ask to become patients. */
    requesters: listOf(object({workspace: text, firstName: text, lastName: text}, {phoneNumber})),
    people: listOf(
      object(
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
      ),
    ),
  },
)
type Scenario = NonNullable<(typeof scenario)['accepts']>

const freePhoneNumber = (world: World): string => {
  const phoneNumber = `+467000${String(randomInt(100_000)).padStart(5, '0')}`
  return findByAddress(world, phoneNumber) ? freePhoneNumber(world) : phoneNumber
}

type FindWorkspace = (nameOrId: string) => Organization
type NewPerson = NonNullable<Scenario['people']>[number]
type NewRequester = NonNullable<Scenario['requesters']>[number]

const createPerson = (
  {world, clock}: Backend,
  findWorkspace: FindWorkspace,
  {firstName, lastName, roles = [], passCodeOptional = false, createdAt, ...details}: NewPerson,
) => {
  const {phoneNumber = freePhoneNumber(world), pin = passCodeOptional ? '' : '123456'} = details
  const {email = `${phoneNumber.slice(1)}@mail.example`} = details
  if (findByAddress(world, phoneNumber) || findByAddress(world, email)) {
    throw new Refusal(409, 'INVALID_INPUT', {message: `${phoneNumber} or ${email} is taken`})
  }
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
  const {id, individualId, representativeId} = person
  return {id, individualId, representativeId, firstName, lastName, phoneNumber, email, pin}
}

const createRequester = (
  backend: Backend,
  findWorkspace: FindWorkspace,
  {workspace, firstName, lastName, phoneNumber = freePhoneNumber(backend.world)}: NewRequester,
) => {
  const id = randomUUID()
  const organizationId = findWorkspace(workspace).id
  backend.world.requesters.push({
    id,
    organizationId,
    firstName,
    lastName,
    phoneNumber,
    createdAt: backend.clock.now(),
    introduction: 'Hello!',
    epilogue: 'Thank you!',
    answers: [{question: 'What would you like help with?', answer: 'My back'}],
  })
  notifyRepresentatives(backend, organizationId, {eventType: 'DD_REQUESTER_CONTACT'})
  return {id, phoneNumber}
}

/** Adds workspaces and people to the running backend. An empty text stands for "has none". */
export const addScenario = (
  backend: Backend,
  {workspaces = [], people = [], requesters = []}: Scenario,
) => {
  const {world, clock} = backend
  const created = workspaces.map(({countryCode = 'SE', languageCode = 'en', ...details}) =>
    addOrganization(world, {...details, countryCode, languageCode, createdAt: clock.now()}),
  )
  // Tests that run side by side use the same names, so the workspaces of this call come first.
  const findWorkspace: FindWorkspace = wanted => {
    const candidates = [...created, ...world.organizations]
    const organization = candidates.find(({id, name}) => id === wanted || name === wanted)
    if (organization) return organization
    throw new Refusal(400, 'INVALID_INPUT', {message: `There is no workspace "${wanted}"`})
  }
  return {
    workspaces: created.map(({id, publicId, name}) => ({id, publicId, name})),
    people: people.map(person => createPerson(backend, findWorkspace, person)),
    requesters: requesters.map(requester => createRequester(backend, findWorkspace, requester)),
  }
}
