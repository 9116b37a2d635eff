/*
 * Checks which message key each outcome of an answer leads to, and which failure is thrown
 * instead. Both tests build a fresh request through requestToJoin and talk to the test backend,
 * which is emptied before each run.
 */
import {handleOrganizationRequestingPatient} from '@/backend/contacts/requesters'
import {addFault, addScenario, forgetEverybody, makeScenario, signIn} from '@/backend/test-backend'
import {assertNonNull} from '@/core/assert'
import {handleContactRequester} from './handle-contact-requester'

/**
 * The returned names match the fields of a decision, so a test gets a whole one by taking ann out
 * and adding accept.
 */
const requestToJoin = async () => {
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  const {requesters} = await addScenario({
    requesters: [{workspace: harbour.uuid, firstName: 'Dina', lastName: 'Kask'}],
  })
  await signIn(ann, harbour)
  const {id: requesterId} = assertNonNull(requesters[0])
  return {ann, requesterId, organizationId: harbour.uuid}
}

beforeEach(forgetEverybody)

test.each([
  ['nobody before', true, undefined, 'contact-requester-confirmed'],
  ['nobody before', false, undefined, 'contact-requester-rejected'],
  ['a colleague’s yes', true, true, 'contact-requester-conflict-error'],
  ['a colleague’s no', true, false, 'contact-requester-handle-error'],
] as const)('after %s, the answer %s ends well or is explained', async (...row) => {
  const [_, accept, before, message] = row
  const {ann: _ann, ...request} = await requestToJoin()
  // Compared with undefined because false is an earlier answer too, and has to be sent.
  if (before !== undefined) await handleOrganizationRequestingPatient({...request, accept: before})
  expect(await handleContactRequester({...request, accept})).toBe(message)
})

test.each([true, false])('the answer %s can be given again unless it has arrived', async accept => {
  const {ann, ...request} = await requestToJoin()
  // Each fault counts for one request. The 500 is used up by the first answer, which must throw.
  // The second meets the lost one and must still end with the ordinary key for yes or no.
  const fault = {path: 'requesters$', method: 'POST', person: ann.id, times: 1}
  const answer = () => handleContactRequester({...request, accept})
  await addFault({...fault, status: 500})
  await expect(answer()).rejects.toThrow()
  await addFault({...fault, isLost: true})
  expect(await answer()).toBe(`contact-requester-${accept ? 'confirmed' : 'rejected'}`)
})
