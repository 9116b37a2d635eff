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
  const comeBack = await addFault({path: '^/organizations', person: bo.id, isLost: true})
  expect(await messageFor('111111')).toBe('GENERIC_ERROR_TRY_AGAIN')
  await comeBack()

  await join('111111')
  expect(await fetchInvitations(store.dispatch, bo.phoneNumber)).toEqual([])
})
