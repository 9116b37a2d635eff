/*
 * Builds a whole scenario in the running backend from one description. Workspaces come first, then
 * people, whose roles refer to workspaces, then a scene that can look up both, and last everything
 * that needs the scene. The answer has the same lists as the request, with the ids that a test
 * needs to go on.
 */
import type {Backend} from '../../backend'
import {found, Refusal} from '../../errors'
import {type Accepted, listOf, object} from '../../shape'
import {findPerson} from '../../world'
import {appointment, createAppointment} from './appointments'
import {
  carePlan,
  createCarePlan,
  createForm,
  createMessageTemplate,
  createPost,
  form,
  messageTemplate,
  post,
} from './content'
import {conversation, createConversation, createMessage, message} from './conversations'
import {createPerson, person} from './people'
import {createRequester, requester} from './requesters'
import type {Scene} from './scene'
import {createWorkspace, workspace} from './workspaces'

/** Workspaces and people that a test makes for itself, and what they have together. */
export const scenario = object(
  {},
  {
    workspaces: listOf(workspace),
    people: listOf(person),
    appointments: listOf(appointment),
    conversations: listOf(conversation),
    messages: listOf(message),
    requesters: listOf(requester),
    posts: listOf(post),
    forms: listOf(form),
    messageTemplates: listOf(messageTemplate),
    carePlans: listOf(carePlan),
  },
)
export type Scenario = Accepted<typeof scenario>

/** Adds it all to the running backend, and tells the ids. */
export const addScenario = (backend: Backend, wanted: Scenario) => {
  const workspaces = (wanted.workspaces ?? []).map(details => createWorkspace(backend, details))
  // Tests that run side by side use the same names, so the workspaces of this call come first.
  const findWorkspace = (wanted: string) => {
    // A name that exists twice leads to the workspace of this call, because find stops at the
    // first match. Ids and names are both accepted, so older workspaces can be used too.
    const candidates = [...workspaces, ...backend.world.organizations]
    const organization = candidates.find(({id, name}) => id === wanted || name === wanted)
    if (organization) return organization
    throw new Refusal(400, 'INVALID_INPUT', {message: `There is no workspace "${wanted}"`})
  }
  // No scene exists yet, so createPerson gets the backend and the workspace lookup alone. Roles
  // can therefore name workspaces from this same call.
  const people = (wanted.people ?? []).map(details =>
    createPerson({...backend, findWorkspace}, details),
  )
  const scene: Scene = {
    ...backend,
    findWorkspace,
    findPerson: wanted => {
      // First names count only among the people of this call, and the first of two namesakes wins.
      // Anything else is taken for an id, and an unknown one is refused with 404.
      const id = people.find(({firstName}) => firstName === wanted)?.id
      return found(findPerson(backend.world, id ?? wanted))
    },
  }
  // A list left out gives an empty result; otherwise results stand in the order of the wanted
  // items.
  const createAll = <Details, Created>(
    create: (scene: Scene, details: Details) => Created,
    list: Details[] = [],
  ) => list.map(details => create(scene, details))

  // The members are evaluated from top to bottom, and that order matters: createConversation
  // replaces the messages of a group, so single messages must follow the conversations or they
  // would be lost.
  return {
    workspaces: workspaces.map(({id, publicId, name}) => ({id, publicId, name})),
    people,
    appointments: createAll(createAppointment, wanted.appointments),
    conversations: createAll(createConversation, wanted.conversations),
    messages: createAll(createMessage, wanted.messages),
    requesters: createAll(createRequester, wanted.requesters),
    posts: createAll(createPost, wanted.posts),
    forms: createAll(createForm, wanted.forms),
    messageTemplates: createAll(createMessageTemplate, wanted.messageTemplates),
    carePlans: createAll(createCarePlan, wanted.carePlans),
  }
}
export type CreatedScenario = ReturnType<typeof addScenario>
