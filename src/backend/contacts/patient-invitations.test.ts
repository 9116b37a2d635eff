/*
 * Invites a patient and somebody from the address book, alone and together, and reads from the
 * recorded requests which endpoint was asked. The calls are awaited one by one, so the requests
 * stand in the order of the calls.
 */
import {forgetEverybody, getRequests, makeScenario, signIn, store} from '@/backend/test-backend'
import {createMultiPatientInviteWebPage, getInvitationToChatWebPageUrl} from './patient-invitations'
import {refreshContactsAndChatGroups} from './refresh-contacts-and-chat-groups'

test('people from the address book are invited by phone number, patients by id', async () => {
  await forgetEverybody()
  const {ann, elsa, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  // The phone numbers of patients who take part are looked up in the store, which has to be filled
  // first.
  await refreshContactsAndChatGroups(store.dispatch)
  const {individualId, phoneNumber} = elsa
  const aino = {id: 'LOCAL-1', firstName: 'Aino', lastName: '', phoneNumber: '+358401234567'}
  const invite = (...participants: string[]) =>
    createMultiPatientInviteWebPage(
      {title: 'Knee', startTime: '2030-05-01 10:00', duration: 30, participants, guests: [aino]},
      'Welcome',
    )

  await getInvitationToChatWebPageUrl({id: individualId, phoneNumber}, 'Welcome')
  await getInvitationToChatWebPageUrl({phoneNumber}, 'Welcome')
  // Aino is among the guests here too but doesn't take part, so the endpoint for patients is still
  // used.
  await invite(individualId)
  await invite(individualId, aino.id)

  const requests = await getRequests(ann, 'invitation-web-page')
  // One participant without a patient id is enough to send the whole appointment to the endpoint
  // for phone numbers.
  expect(requests.map(({path}) => path.split('/individuals/')[1])).toEqual([
    `${individualId}/invitation-web-page`,
    'invitation-web-page-by-phone',
    'invitation-web-page',
    'invitation-web-page-phones',
  ])
  expect(requests.at(-1)?.body?.guests).toEqual([
    {individualUuid: individualId, phoneNumber},
    {firstName: 'Aino', lastName: '', phoneNumber: aino.phoneNumber},
  ])
})
