/*
 * Lists the representatives of a workspace, shows a single one, and sets which of them take care
 * of a patient. Reading and assigning are both open only to representatives of that workspace. The
 * assignment is kept in the patient's chat group, and the colleagues are notified after a change.
 */
import {representativeOf} from '../access'
import type {Backend} from '../backend'
import {found, Refusal} from '../errors'
import {notifyRepresentatives} from '../push'
import type {Person} from '../records'
import {type App, ids, listOf, object, text} from '../shape'
import {findChatGroup, organizationsOf, representativesOf} from '../world'

const path = '/organizations/:organizationId/representatives'

/** The professionals of a workspace, and whom of its patients they take care of. */
export const representatives = (app: App, backend: Backend) => {
  const {world} = backend

  // The id given out is the representativeId, the same kind that assignedReps holds, and not the
  // id of the person.
  const toRepresentative = (person: Person) => ({
    id: person.representativeId,
    firstName: person.firstName,
    lastName: person.lastName,
    phoneNumber: person.phoneNumber,
    username: person.email,
    invitations: [],
    organizations: organizationsOf(world, person, 'ORGANIZATION_REPRESENTATIVE').map(
      ({id, name}) => ({id, name}),
    ),
  })

  app.get(path, {schema: {params: ids('organizationId')}}, async request => {
    representativeOf(backend, request, request.params.organizationId)
    return representativesOf(world, request.params.organizationId).map(toRepresentative)
  })

  app.get(
    `${path}/:representativeId`,
    {schema: {params: ids('organizationId', 'representativeId')}},
    async request => {
      const {organizationId, representativeId} = request.params
      representativeOf(backend, request, organizationId)
      const colleagues = representativesOf(world, organizationId)
      // Searches only this workspace, so the id of a representative from elsewhere is not found.
      return toRepresentative(
        found(colleagues.find(colleague => colleague.representativeId === representativeId)),
      )
    },
  )

  app.post(
    '/organizations/individuals/:individualId/representatives',
    {
      schema: {
        params: ids('individualId'),
        body: object({organizationId: text, assignedReps: listOf(text)}),
      },
    },
    async request => {
      const {organizationId, assignedReps} = request.body
      // The path names only the patient; the workspace to check comes from the body.
      representativeOf(backend, request, organizationId)
      const colleagues = representativesOf(world, organizationId).map(
        ({representativeId}) => representativeId,
      )
      // With A and B in the workspace and A and C on the patient, C having left, the list B, C is
      // accepted and B, D is refused. An empty list passes as well, and leaves nobody assigned.
      const group = findChatGroup(world, organizationId, request.params.individualId)
      // Whoever has left the workspace since stays with the patient until somebody else takes over.
      if (!assignedReps.every(id => [...colleagues, ...group.assignedReps].includes(id))) {
        throw new Refusal(400, 'INVALID_INPUT')
      }
      // The whole list is replaced, and only after every id has passed, so a refused request
      // changes nothing.
      group.assignedReps = assignedReps
      notifyRepresentatives(backend, organizationId, {eventType: 'INDIVIDUAL_ADDED'})
      return {}
    },
  )
}
