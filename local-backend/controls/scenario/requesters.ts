/*
 * Puts a request to become a patient into a workspace, with fixed questions and answers, and then
 * notifies the workspace's representatives. The phone number is returned with the id because it
 * may have been drawn here.
 */
import {randomUUID} from 'node:crypto'
import {notifyRepresentatives} from '../../push'
import {type Accepted, object, phoneNumber, text} from '../../shape'
import {freePhoneNumber} from './people'
import type {Scene} from './scene'

/** Somebody who asks to become a patient. */
export const requester = object({workspace: text, firstName: text, lastName: text}, {phoneNumber})

export const createRequester = (
  scene: Scene,
  {
    workspace,
    firstName,
    lastName,
    phoneNumber = freePhoneNumber(scene.world),
  }: Accepted<typeof requester>,
) => {
  const id = randomUUID()
  const organizationId = scene.findWorkspace(workspace).id
  scene.world.requesters.push({
    id,
    organizationId,
    firstName,
    lastName,
    phoneNumber,
    createdAt: scene.clock.now(),
    introduction: 'Hello!',
    epilogue: 'Thank you!',
    answers: [{question: 'What would you like help with?', answer: 'My back'}],
  })
  // Follows the push above, so that whoever reacts to the event finds the requester already
  // stored.
  notifyRepresentatives(scene, organizationId, {eventType: 'DD_REQUESTER_CONTACT'})
  return {id, phoneNumber}
}
