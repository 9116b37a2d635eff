/*
 * Turns one description of workspaces, people and what they share into records of the running
 * world. Workspaces are made first, then people, then the rest, because each step looks up what
 * the earlier ones made by its name or id. The answer has a list for each kind, in the order asked
 * for, with the ids that a test needs to go on. Most things are put straight into the world, while
 * messages and requesters also notify the professionals.
 */
import {randomInt, randomUUID} from 'node:crypto'
import type {Backend} from '../backend'
import {DAY} from '../clock'
import {addMessage} from '../conversations'
import {found, Refusal} from '../errors'
import {addFormTemplate} from '../forms'
import {notifyRepresentatives} from '../push'
import type {Organization, Person, World} from '../records'
import {
  dateTime,
  flag,
  listOf,
  object,
  oneOf,
  phoneNumber,
  type Shape,
  text,
  wholeNumber,
} from '../shape'
import {numberFields} from '../templates'
import {
  addMember,
  addOrganization,
  addPerson,
  findByAddress,
  findChatGroup,
  findPerson,
  fullName,
} from '../world'
import {createConversation} from './conversation'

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
          initialEditionPending: flag,
          themes: listOf({type: 'object'} as Shape<Record<string, string>>),
        },
      ),
    ),
    /** Tomorrow, unless they say when. People are named by the first names in "people", or by an id. */
    appointments: listOf(
      object(
        {workspace: text, title: text, owner: text, patient: text},
        {startDateTime: dateTime, expectedDurationMinutes: wholeNumber},
      ),
    ),
    /** That of the colleagues, when no patient is named. */
    conversations: listOf(object({workspace: text, messages: wholeNumber}, {patient: text})),
    /** What patients write just now: the professionals' open apps hear of it. */
    messages: listOf(object({workspace: text, patient: text, text})),
    /** People who ask to become patients. */
    requesters: listOf(object({workspace: text, firstName: text, lastName: text}, {phoneNumber})),
    /** Posts of the workspace, the newest first. */
    posts: listOf(object({workspace: text, title: text}, {body: text, isInternal: flag})),
    /** Questionnaires to share; the professional's sheet lists them by title. */
    forms: listOf(object({workspace: text, title: text}, {questions: listOf(text)})),
    /** Texts to fill in, with one field of each kind that people meet most. */
    messageTemplates: listOf(object({workspace: text, title: text})),
    carePlans: listOf(
      object(
        {workspace: text, title: text},
        {templateType: oneOf('CUSTOM_DATE', 'DAYS_INTO_PLAN')},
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
/**
 * Taken from the schema, so a field added there is known here and to the test helpers without a
 * second declaration.
 */
export type Scenario = NonNullable<(typeof scenario)['accepts']>

/**
 * Draws from 100,000 numbers, padded to five digits: 42 gives +46700000042. It draws again when
 * somebody already has the number.
 */
const freePhoneNumber = (world: World): string => {
  const phoneNumber = `+467000${String(randomInt(100_000)).padStart(5, '0')}`
  return findByAddress(world, phoneNumber) ? freePhoneNumber(world) : phoneNumber
}

/**
 * Handed to the helpers as a function, because the search needs the workspaces made in the same
 * call.
 */
type FindWorkspace = (nameOrId: string) => Organization
type NewPerson = NonNullable<Scenario['people']>[number]
type NewAppointment = NonNullable<Scenario['appointments']>[number]
type NewRequester = NonNullable<Scenario['requesters']>[number]

const createPerson = (
  {world, clock}: Backend,
  findWorkspace: FindWorkspace,
  {firstName, lastName, roles = [], passCodeOptional = false, createdAt, ...details}: NewPerson,
) => {
  // Defaults replace only what is left out, so an empty PIN stays empty and means none. Somebody
  // whose pass code is optional gets no PIN unless one is given.
  const {phoneNumber = freePhoneNumber(world), pin = passCodeOptional ? '' : '123456'} = details
  const {email = `${phoneNumber.slice(1)}@mail.example`} = details
  // Sign-in finds people by these addresses, so two people must not share one. The check comes
  // before anything of this person is stored.
  if (findByAddress(world, phoneNumber) || findByAddress(world, email)) {
    throw new Refusal(409, 'INVALID_INPUT', {message: `${phoneNumber} or ${email} is taken`})
  }
  // All workspaces are looked up before the person is added, so an unknown one refuses them while
  // they are not yet in the world. The first also decides the country; without roles it is SE.
  const joined = roles.map(({workspace, role}) => ({role, organization: findWorkspace(workspace)}))
  // Empty texts become undefined here, the world's way of saying that there is none. Somebody with
  // neither a PIN nor an optional pass code counts as not having signed in yet.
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
  // Read after the roles were added, so that the ids belonging to them are there.
  const {id, individualId, representativeId} = person
  // Hands back the texts as they were given or filled in, so a missing PIN is an empty text here
  // and not undefined.
  return {id, individualId, representativeId, firstName, lastName, phoneNumber, email, pin}
}

const createAppointment = (
  {world, clock}: Backend,
  findWorkspace: FindWorkspace,
  findMember: (firstName: string) => Person,
  {workspace, owner, patient, startDateTime, ...details}: NewAppointment,
) => {
  const guest = findMember(patient)
  // The 30 minutes stand before the details and give way to a given duration. Ids and times stand
  // after them and cannot be overwritten.
  const meeting = {
    expectedDurationMinutes: 30,
    ...details,
    id: randomUUID(),
    organizationId: findWorkspace(workspace).id,
    ownerId: findMember(owner).id,
    startDateTime: startDateTime ? new Date(startDateTime) : clock.after(DAY),
    guests: [
      {
        id: randomUUID(),
        personId: guest.id,
        name: fullName(guest),
        phoneNumber: guest.phoneNumber,
        personalLink: randomUUID(),
      },
    ],
    participants: [],
  }
  world.meetings.push(meeting)
  return {id: meeting.id}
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
  // Comes after the requester is stored, so that an app which asks for the list on hearing this
  // finds them in it.
  notifyRepresentatives(backend, organizationId, {eventType: 'DD_REQUESTER_CONTACT'})
  return {id, phoneNumber}
}

/** Adds workspaces and people to the running backend. An empty text stands for "has none". */
export const addScenario = (
  backend: Backend,
  {
    workspaces = [],
    people = [],
    appointments = [],
    conversations = [],
    messages = [],
    requesters = [],
    posts = [],
    forms = [],
    messageTemplates = [],
    carePlans = [],
  }: Scenario,
) => {
  const {world, clock} = backend
  // Country and language are filled in here when left out; the other details pass through as they
  // are.
  const created = workspaces.map(({countryCode = 'SE', languageCode = 'en', ...details}) =>
    addOrganization(world, {...details, countryCode, languageCode, createdAt: clock.now()}),
  )
  // Tests that run side by side use the same names, so the workspaces of this call come first.
  const findWorkspace: FindWorkspace = wanted => {
    const candidates = [...created, ...world.organizations]
    // An id works as well as a name, which lets a scenario add to a workspace that exists already.
    const organization = candidates.find(({id, name}) => id === wanted || name === wanted)
    if (organization) return organization
    throw new Refusal(400, 'INVALID_INPUT', {message: `There is no workspace "${wanted}"`})
  }
  // Has to come before everything below, which finds its people in this list.
  const createdPeople = people.map(person => createPerson(backend, findWorkspace, person))
  // A first name from this call goes before an id. When two people share a first name, the earlier
  // one is meant.
  const findMember = (wanted: string) =>
    found(
      findPerson(world, createdPeople.find(({firstName}) => firstName === wanted)?.id ?? wanted),
    )
  // The members are worked out from top to bottom, and that order matters: filling a conversation
  // replaces all its messages, so the single messages have to come after it. A scenario with 50
  // messages and one new one for the same patient would otherwise lose the new one.
  return {
    workspaces: created.map(({id, publicId, name}) => ({id, publicId, name})),
    people: createdPeople,
    appointments: appointments.map(appointment =>
      createAppointment(backend, findWorkspace, findMember, appointment),
    ),
    conversations: conversations.map(({workspace, patient, messages}) =>
      createConversation(
        backend,
        findWorkspace(workspace).id,
        patient && findMember(patient).individualId,
        messages,
      ),
    ),
    messages: messages.map(({workspace, patient, text}) => {
      // Chats know a patient by individualId, not by the id of the person.
      const authorId = findMember(patient).individualId
      const group = findChatGroup(world, findWorkspace(workspace).id, authorId)
      // Sent the way the app's own messages are, unlike the filled conversations, so that others
      // hear of it.
      addMessage(backend, group, {authorId, text})
      return {groupId: group.id}
    }),
    requesters: requesters.map(requester => createRequester(backend, findWorkspace, requester)),
    posts: posts.map(({workspace, title, body = 'A post.', isInternal = false}) => {
      const id = randomUUID()
      // The author, picture and empty lists are the same for every post; a test chooses only the
      // workspace, title, body and whether it is internal.
      world.articles.push({
        ...{id, title, body, isInternal},
        organizationId: findWorkspace(workspace).id,
        author: 'Elsa Nyström',
        mainImage: '/files/photo-walk.jpg',
        tags: [],
        attachments: [],
        createdAt: clock.now(),
        updatedAt: clock.now(),
      })
      return {id}
    }),
    carePlans: carePlans.map(({workspace, title, templateType = 'DAYS_INTO_PLAN'}) => {
      const id = randomUUID()
      // The two types differ in offsetAllowed: it is true for DAYS_INTO_PLAN, also the default,
      // and false for CUSTOM_DATE. Both get the same single step on day 1.
      world.schedulingTemplates.push({
        ...{id, title, templateType},
        organizationId: findWorkspace(workspace).id,
        prologue: 'Four weeks of exercises.',
        offsetAllowed: templateType === 'DAYS_INTO_PLAN',
        maxOffset: 28,
        maxNegativeOffset: 0,
        customDateLabel: 'Start',
        steps: [{day: 1, text: 'Welcome to the plan.'}],
      })
      return {id}
    }),
    messageTemplates: messageTemplates.map(({workspace, title}) => {
      const id = randomUUID()
      // Of the four fields only the last may be left empty, and the location offers two rooms to
      // choose from, so a test can try required, optional and chosen values in one template.
      world.messageTemplates.push({
        messageTemplateId: id,
        organizationId: findWorkspace(workspace).id,
        title,
        type: 'appointment',
        body: 'Please come ten minutes early.',
        fields: numberFields([
          {name: 'Date and time', dataType: 'dateTime'},
          {name: 'Location', dataType: 'location', options: ['Room 1', 'Room 2']},
          {name: 'Reason', dataType: 'text'},
          {name: 'Bring along', dataType: 'text', optional: true},
        ]),
      })
      return {id}
    }),
    forms: forms.map(({workspace, title, questions = ['How are you?', 'Since when?']}) => {
      // Added through the function for form templates instead of a push into the world, with each
      // question wrapped in an object. Without questions the form gets two.
      const {formTemplateId} = addFormTemplate(world, {
        formTemplateId: randomUUID(),
        organizationId: findWorkspace(workspace).id,
        formTitle: title,
        introduction: 'A few questions before we meet.',
        epilogue: 'Thank you! We read your answers before we meet.',
        questions: questions.map(question => ({question})),
      })
      return {id: formTemplateId}
    }),
  }
}
