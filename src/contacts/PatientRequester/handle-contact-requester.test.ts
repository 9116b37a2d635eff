import {handleOrganizationRequestingPatient} from '@/backend/contacts/requesters'
import {addFault, addScenario, forgetEverybody, makeScenario, signIn} from '@/backend/test-backend'
import {assertNonNull} from '@/core/assert'
import {handleContactRequester} from './handle-contact-requester'

const requestToJoin = async () => {
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  const {requesters} = await addScenario({
    requesters: [{workspace: harbour.uuid, firstName: 'Dina', lastName: 'Kask'}],
  })
  await signIn(ann, harbour)
  const {id: requesterId, phoneNumber} = assertNonNull(requesters[0])
  return {ann, requesterId, phoneNumber, organizationId: harbour.uuid}
}

beforeEach(forgetEverybody)

test.each([
  ['nobody before', true, undefined, 'contact-requester-confirmed', true],
  ['nobody before', false, undefined, 'contact-requester-rejected', true],
  ['a colleague’s yes', true, true, 'contact-requester-conflict-error', true],
  ['a colleague’s no', true, false, 'contact-requester-handle-error', true],
  ['a failure of the server', true, 'failure', 'contact-requester-handle-error', false],
] as const)(
  'after %s, the answer %s ends well or is explained',
  async (_, accept, before, message, isOver) => {
    const {ann, ...request} = await requestToJoin()
    if (before === 'failure') {
      await addFault({path: 'requesters$', method: 'POST', person: ann.id, status: 500})
    } else if (before !== undefined) {
      await handleOrganizationRequestingPatient({...request, accept: before})
    }
    const outcome = await handleContactRequester({...request, accept})
    expect(outcome).toEqual({message, isOver})
  },
)

test.each([
  [true, 'contact-requester-confirmed'],
  [false, 'contact-requester-rejected'],
])('the answer %s that got lost is known to the next try', async (accept, message) => {
  const {ann, ...request} = await requestToJoin()
  await addFault({path: 'requesters$', method: 'POST', person: ann.id, isLost: true, times: 1})
  const answer = () => handleContactRequester({...request, accept})
  expect(await answer()).toEqual({message: 'contact-requester-handle-error', isOver: false})
  expect(await answer()).toEqual({message, isOver: true})
})
