import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {replaceOrganization} from '@/backend/session/session'
import {
  addFault,
  forgetEverybody,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {callPatient, createMeeting, findOverlap} from './create-meeting'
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

test('an appointment that is tried again is not in its own way', async () => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  const people = {participants: [], guests: []}
  const control = {title: 'Control', startTime: '2099-01-01 10:00', duration: 30, ...people}
  const wish = {}
  await createMeeting(control, wish)
  expect(await findOverlap({...control, duration: 45}, wish)).toBeUndefined()
  expect(await findOverlap(control, {})).toEqual(new Date('2099-01-01T10:00'))
})

test('a call from one clinic is not taken for one that the other is still making', async () => {
  await forgetEverybody()
  const {ann, per, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}, per: {patientOf: ['harbour', 'forest']}},
  )
  await signIn(ann, harbour)
  const answer = await holdAnswers({path: '^/meetings$', method: 'POST', person: ann.id, times: 1})
  const first = callPatient(per.individualId, 'Call', {})
  await replaceOrganization(forest)
  const second = callPatient(per.individualId, 'Call', {})
  await answer()
  await Promise.all([first, second])
  const meetings = await getMyMeetings({
    tokenSubject: ann.representativeId,
    organizationUuid: forest.uuid,
  })
  expect(meetings).toHaveLength(1)
})
