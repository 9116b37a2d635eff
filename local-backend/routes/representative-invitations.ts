/*
 * Lets a representative invite a colleague by phone number, and lets that colleague list and
 * accept the invitations. Pending ones are in world.representativeInvitations. Inviting sends two
 * SMS, one to each side. Accepting needs the code, and turns the invitation into a membership.
 */
import {randomUUID} from 'node:crypto'
import {representativeOf, requireOwnId, signedInPerson} from '../access'
import type {Backend} from '../backend'
import {DAY} from '../clock'
import {found, Refusal} from '../errors'
import {sendMessage} from '../outbox'
import {CODE} from '../sessions'
import {type App, ids, object, phoneNumber, text} from '../shape'
import {write} from '../wording'
import {
  addMember,
  findByAddress,
  findMembership,
  findOrAddPerson,
  findOrganization,
  fullName,
} from '../world'

const REPRESENTATIVE = 'ORGANIZATION_REPRESENTATIVE'
const LIFE = 15 * DAY

/** Invitations to join a workspace as a colleague. */
export const representativeInvitations = (app: App, backend: Backend) => {
  const {world, clock} = backend

  app.post(
    '/organizations/:organizationId/orgRepInvitations',
    {schema: {params: ids('organizationId'), body: object({phoneNumber, inviterId: text})}},
    async request => {
      const {organizationId} = request.params
      const {phoneNumber, inviterId} = request.body
      const inviter = representativeOf(backend, request, organizationId)
      // The inviterId is stored with the invitation and shown to the invited person, so nobody may
      // put in a colleague's.
      requireOwnId(inviter, inviterId)
      const {
        name: clinic,
        countryCode,
        languageCode,
      } = found(findOrganization(world, organizationId))
      const now = clock.now()
      // The person may be new and is added right away, but without a membership. That follows only
      // when the invitation is accepted.
      const invited = findOrAddPerson(world, {phoneNumber, countryCode, createdAt: now})
      if (findMembership(world, organizationId, invited.id, REPRESENTATIVE)) {
        throw new Refusal(409, 'ALREADY_THERE')
      }

      // Inviting a number again replaces the earlier invitation to this workspace, whose id then
      // no longer works. Invitations of the same number to other workspaces stay.
      world.representativeInvitations = [
        ...world.representativeInvitations.filter(
          earlier =>
            earlier.organizationId !== organizationId || earlier.phoneNumber !== phoneNumber,
        ),
        {
          id: randomUUID(),
          organizationId,
          inviterId,
          phoneNumber,
          activationCode: CODE,
          expiresAt: clock.after(LIFE),
        },
      ]
      // The text for the invited person is written without the code, which goes to the inviter
      // below. The two have to be in touch before the invitation can be accepted.
      sendMessage(
        backend,
        'SMS',
        phoneNumber,
        write(languageCode, 'colleagueInvitation', {inviter: fullName(inviter), clinic}),
      )
      sendMessage(
        backend,
        'SMS',
        inviter.phoneNumber,
        write(languageCode, 'activationCode', {phoneNumber, clinic, code: CODE}),
      )
      return {}
    },
  )

  app.post(
    '/organizations/orgRepInvitations',
    {schema: {body: object({phoneNumber: text})}},
    async request => {
      const {person} = signedInPerson(backend, request)
      // The number must lead to the signed-in person, so nobody can list the invitations of
      // somebody else.
      if (findByAddress(world, request.body.phoneNumber) !== person) {
        throw new Refusal(403, 'ACCESS_DENIED')
      }
      // Accepted invitations are removed from the list, so whatever is found here is pending. The
      // expiry is checked on accepting, not here.
      const invitations = world.representativeInvitations
        .filter(({phoneNumber}) => phoneNumber === person.phoneNumber)
        .map(({id, organizationId, inviterId, phoneNumber}) => ({
          invitationId: id,
          firstName: person.firstName,
          lastName: person.lastName,
          phoneNumber,
          organizationId,
          organizationName: findOrganization(world, organizationId)?.name,
          inviterId,
          status: 'PENDING',
        }))
      return {invitations}
    },
  )

  app.post(
    '/organizations/:organizationId/orgRepInvitations/:invitationId',
    {
      schema: {
        params: ids('organizationId', 'invitationId'),
        body: object({activationCode: text}),
      },
    },
    async request => {
      const {person} = signedInPerson(backend, request)
      const {organizationId, invitationId} = request.params
      // Id, workspace and phone number must all match. An invitation for another number is treated
      // as if it did not exist.
      const invitation = found(
        world.representativeInvitations.find(
          invitation =>
            invitation.id === invitationId &&
            invitation.organizationId === organizationId &&
            invitation.phoneNumber === person.phoneNumber,
        ),
      )
      // Expiry is checked before the code, so a late answer gets 410 even with the right code.
      // Neither refusal removes the invitation, so a mistyped code can be corrected.
      if (invitation.expiresAt < clock.now()) throw new Refusal(410, 'ORG_REP_INVITATION_EXPIRED')
      if (invitation.activationCode !== request.body.activationCode) {
        throw new Refusal(400, 'ORG_REP_INVITATION_ACTIVATION_CODE_MISMATCH')
      }
      // An invitation can be used once: a second attempt no longer finds it.
      world.representativeInvitations = world.representativeInvitations.filter(
        other => other !== invitation,
      )
      const organization = found(findOrganization(world, organizationId))
      addMember(world, organization, person, REPRESENTATIVE, clock.now())
      return {}
    },
  )
}
