import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {addFault, forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {createMeeting} from './create-meeting'
import {getMyMeetings} from './meetings'

test.each([
  ['an appointment at the same time', '2099-01-01 10:00'],
  ['a call', undefined],
])('%s with somebody else is not taken for the one that failed', async (_, startTime) => {
  await forgetEverybody()
  const {ann, per, eva, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, per: {patientOf: ['harbour']}, eva: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  await refreshContactsAndChatGroups(store.dispatch)
  const meet = ({individualId}: typeof per, wish = {}) =>
    createMeeting(
      {title: 'Control', startTime, duration: 30, participants: [individualId], guests: []},
      wish,
    )

  const wish = {}
  await addFault({path: '^/meetings$', method: 'POST', person: ann.id, status: 500, times: 1})
  await expect(meet(eva, wish)).rejects.toThrow()
  await meet(per)
  await meet(eva, wish)
  const meetings = await getMyMeetings({
    tokenSubject: ann.representativeId,
    organizationUuid: harbour.uuid,
  })
  expect(meetings.map(({guests}) => guests?.[0]?.phoneNumber)).toEqual([
    per.phoneNumber,
    eva.phoneNumber,
  ])
})
