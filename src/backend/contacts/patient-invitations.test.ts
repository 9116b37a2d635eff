import {forgetEverybody, getRequests, makeScenario, signIn} from '@/backend/test-backend'
import {createMultiPatientInviteWebPage, getInvitationToChatWebPageUrl} from './patient-invitations'

test('people from the address book are invited by phone number, patients by id', async () => {
  await forgetEverybody()
  const {ann, elsa, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  const common = {organizationId: harbour.uuid, dvUuid: ann.id, inviteMessage: 'Welcome'}
  const patient = {individualUuid: elsa.individualId, phoneNumber: elsa.phoneNumber}
  const fromAddressBook = {firstName: 'Aino', phoneNumber: '+358401234567'}
  const appointment = {title: 'Knee', startDateTime: new Date('2030-05-01'), durationMinutes: 30}

  const toChat = {...common, phoneNumber: elsa.phoneNumber}
  await getInvitationToChatWebPageUrl({...toChat, individualId: elsa.individualId})
  await getInvitationToChatWebPageUrl({...toChat, individualId: ''})
  await createMultiPatientInviteWebPage({...common, ...appointment, guests: [patient]})
  await createMultiPatientInviteWebPage({
    ...common,
    ...appointment,
    guests: [patient, fromAddressBook],
  })

  const requests = await getRequests(ann, 'invitation-web-page')
  expect(requests.map(({path}) => path.split('/individuals/')[1])).toEqual([
    `${elsa.individualId}/invitation-web-page`,
    'invitation-web-page-by-phone',
    'invitation-web-page',
    'invitation-web-page-phones',
  ])
})
