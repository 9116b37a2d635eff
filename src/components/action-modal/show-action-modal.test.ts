/*
 * Checks that actionModalReducer drops a leftover response when the action from showActionModal
 * reaches it.
 */
import {actionModalReducer, respondActionModal} from '@/state/action-modal'
import {showActionModal} from './show-action-modal'

test('an answer that nobody collected does not answer the next modal', () => {
  const answered = actionModalReducer({}, respondActionModal())
  expect(actionModalReducer(answered, showActionModal('About')).response).toBeUndefined()
})
