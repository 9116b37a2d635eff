/*
 * Handles people who have asked to become patients of an organization. Representatives list the
 * open requests, read one with its answers, and accept or decline it. Accepting adds the requester
 * as a patient and invites them; declining deletes the request. Either way the colleagues are
 * notified.
 */
import {representativeOf} from '../access'
import type {Backend} from '../backend'
import {found, Refusal} from '../errors'
import {addPatient, invitePatient} from '../patients'
import {notifyRepresentatives} from '../push'
import type {Requester} from '../records'
import {type App, flag, ids, object, text} from '../shape'
import {findOrganization} from '../world'

const toRequester = ({id, firstName, lastName, phoneNumber, nin, createdAt}: Requester) => ({
  id,
  firstName,
  lastName,
  phoneNumber,
  nin,
  createdAt,
})

export const requesters = (app: App, backend: Backend) => {
  const {world} = backend

  // Accepted requests stay in the world but are hidden here, and so from both reading routes.
  const requestersOf = (organizationId: string) =>
    world.requesters.filter(
      requester => requester.organizationId === organizationId && !requester.accepted,
    )

  app.get(
    '/organizations/:organizationId/requesters',
    {schema: {params: ids('organizationId')}},
    async request => {
      representativeOf(backend, request, request.params.organizationId)
      return requestersOf(request.params.organizationId).map(toRequester)
    },
  )

  app.get(
    '/organizations/:organizationId/requesters/:requesterId',
    {schema: {params: ids('organizationId', 'requesterId')}},
    async request => {
      const {organizationId, requesterId} = request.params
      representativeOf(backend, request, organizationId)
      const requester = found(requestersOf(organizationId).find(({id}) => id === requesterId))
      const {introduction, epilogue, answers} = requester
      // Questions are numbered from 1, so the answer at index 0 becomes question 1.
      return {
        ...toRequester(requester),
        introduction,
        epilogue,
        numberOfQuestions: answers.length,
        form: answers.map((answer, index) => ({questionNumber: index + 1, ...answer})),
      }
    },
  )

  app.post(
    '/organizations/requesters',
    {schema: {body: object({requesterId: text, organizationId: text, accept: flag})}},
    async request => {
      const {requesterId, organizationId, accept} = request.body
      const representative = representativeOf(backend, request, organizationId)
      const organization = found(findOrganization(world, organizationId))
      // This searches all requests instead of using requestersOf. An accepted one is therefore
      // found and refused with 409 below, rather than reported as missing.
      const requester = found(
        world.requesters.find(
          other => other.id === requesterId && other.organizationId === organizationId,
        ),
      )
      if (requester.accepted) throw new Refusal(409, 'ALREADY_A_PATIENT')
      // Accepting only marks the request, while declining removes it, so a second answer to a
      // declined request finds nothing.
      if (accept) requester.accepted = true
      else world.requesters = world.requesters.filter(other => other !== requester)
      // The colleagues' lists lose the request, too.
      notifyRepresentatives(backend, organizationId, {eventType: 'DD_REQUESTER_CONTACT'})
      if (!accept) return {}

      // Only these details go over to the patient. The introduction and the answers stay with the
      // request.
      const {firstName, lastName, phoneNumber, nin} = requester
      const details = {firstName, lastName, phoneNumber, nin}
      const added = addPatient(backend, organization, representative, details)
      // The request is already marked as accepted here, so it stays out of the lists even if the
      // person turns out to be a patient.
      if (!added) throw new Refusal(409, 'ALREADY_A_PATIENT')
      // Accepting always leads to an invitation, unlike adding a patient by hand, where
      // sendWelcomeSms decides.
      invitePatient(backend, request, organization, representative, added)
      return {}
    },
  )
}
