import {randomInt} from 'node:crypto'
import type {Backend} from '../backend'
import {DAY} from '../clock'
import {Refusal} from '../errors'
import type {World} from '../records'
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

/** Adds workspaces and people to the running backend. An empty text stands for "has none". */
export const addScenario = ({world, clock}: Backend, {workspaces = [], people = []}: Scenario) => {
  const created = workspaces.map(({countryCode = 'SE', languageCode = 'en', ...details}) =>
    addOrganization(world, {...details, countryCode, languageCode, createdAt: clock.now()}),
  )
  // Tests that run side by side may use the same names, so a test's own workspaces come first.
  const organizationNamed = (wanted: string) => {
    const organization = [...created, ...world.organizations].find(({name}) => name === wanted)
    if (!organization)
      throw new Refusal(400, 'INVALID_INPUT', {message: `No workspace "${wanted}"`})
    return organization
  }

  const added = people.map(({roles = [], passCodeOptional = false, createdAt, ...details}) => {
    const {firstName, lastName, phoneNumber = freePhoneNumber(world)} = details
    const {email = `${phoneNumber.slice(1)}@patients.example`} = details
    const {pin = passCodeOptional ? '' : '123456'} = details
    if (findByAddress(world, phoneNumber) || findByAddress(world, email)) {
      throw new Refusal(409, 'INVALID_INPUT', {message: `${phoneNumber} or ${email} is taken`})
    }
    const joined = roles.map(({workspace, role}) => ({
      role,
      organization: organizationNamed(workspace),
    }))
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
    return person
  })

  return {
    workspaces: created.map(({id, publicId, name}) => ({id, publicId, name})),
    people: added.map(
      ({id, individualId, representativeId, firstName, lastName, phoneNumber, email, pin}) => ({
        id,
        individualId,
        representativeId,
        firstName,
        lastName,
        phoneNumber,
        email,
        pin,
      }),
    ),
  }
}
