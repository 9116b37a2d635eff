/*
 * Plays invitations through from both sides: ann invites bo into harbour, then bo signs in
 * elsewhere and answers with codes. Of these, "111111" is accepted and "000000" is not. The tests
 * cover the three ways in which sendActivationCodeForInvitation treats a failure: it throws, tries
 * a newer invitation, or takes a lost answer for success.
 */
import {addFault, forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {selectInvitations} from '@/state/invitations'
import {
  fetchInvitations,
  inviteRepresentative,
  processInvitationsError,
  sendActivationCodeForInvitation,
} from './invitations'

test('an invited colleague joins with the right code, and hears what is wrong with another', async () => {
  await forgetEverybody()
  const {ann, bo, harbour, island} = await makeScenario(
    {harbour: {}, island: {}},
    {ann: {worksIn: ['harbour']}, bo: {worksIn: ['island']}},
  )
  await signIn(ann, harbour)
  await inviteRepresentative({
    organizationId: harbour.uuid,
    phoneNumber: bo.phoneNumber,
    inviterId: ann.representativeId,
  })

  // The invited person has to be the one signed in from here on, as the invitations are loaded and
  // answered in that name.
  await signIn(bo, island)
  await fetchInvitations(store.dispatch, bo.phoneNumber)
  const [invitation] = selectInvitations(store.getState())
  expect(invitation).toMatchObject({organizationName: 'harbour'})

  const {invitationId = ''} = invitation ?? {}
  const {phoneNumber} = bo
  const join = (activationCode: string) =>
    sendActivationCodeForInvitation({
      ...{organizationId: harbour.uuid, invitationId, phoneNumber},
      activationCode,
    })
  const messageFor = (code: string) => join(code).catch(processInvitationsError)
  expect(await messageFor('000000')).toBe('LOGIN_ACTIVATION_FORM_INCORRECT_ERROR')
  // Lasts until comeBack is called, so the look at the open invitations that follows the failed
  // code is lost too. The error then carries no known code and gets the generic text.
  const comeBack = await addFault({path: '^/organizations', person: bo.id, isLost: true})
  expect(await messageFor('111111')).toBe('GENERIC_ERROR_TRY_AGAIN')
  await comeBack()

  // Should the lost request have been accepted, a "not found" is no failure here: the id was noted
  // as unanswered, and no invitation of harbour is open any more.
  await join('111111')
  expect(await fetchInvitations(store.dispatch, bo.phoneNumber)).toEqual([])
})

test('a code counts for the newest invitation of the clinic, and for none that has ended', async () => {
  await forgetEverybody()
  const {ann, bo, harbour, island} = await makeScenario(
    {harbour: {}, island: {}},
    {ann: {worksIn: ['harbour']}, bo: {worksIn: ['island']}},
  )
  await signIn(ann, harbour)
  const {phoneNumber} = bo
  const organizationId = harbour.uuid
  // No invitation has this id. Joining can only work by looking up the one that harbour has open
  // and sending the code again for that.
  const earlier = {organizationId, invitationId: 'earlier', phoneNumber}
  const join = (activationCode: string) =>
    sendActivationCodeForInvitation({...earlier, activationCode})
  await inviteRepresentative({organizationId, phoneNumber, inviterId: ann.representativeId})

  await signIn(bo, island)
  // The mismatch comes from the second attempt, made with the id of the open invitation.
  expect(await join('000000').catch(processInvitationsError)).toBe(
    'LOGIN_ACTIVATION_FORM_INCORRECT_ERROR',
  )
  await join('111111')
  expect(await fetchInvitations(store.dispatch, phoneNumber)).toEqual([])
  // Nothing is open now, and "earlier" was never left unanswered, so the refusal reaches the
  // caller.
  await expect(join('111111')).rejects.toMatchObject({statusCode: 404})
})
