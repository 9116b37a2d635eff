/*
 * Runs the bar against a test backend and its store, once with a request that succeeds and once
 * with one that fails, and checks that the bar follows the state of the conversation and not the
 * press. A separate table checks how the name of the person who resolved it is shortened.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {Provider} from 'react-redux'

import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {addFault, forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {assertNonNull} from '@/core/assert'
import {SYSTEM_MESSAGE_PATIENT_CHAT_RESOLVE_ERROR} from '@/core/settings/system-message-keys'
import {changeCurrentContact, selectContacts} from '@/state/contacts'
import {selectSystemMessage} from '@/state/system-message'
import {formatResolver} from './format-resolution'
import {ResolveBar} from './ResolveBar'

beforeEach(forgetEverybody)

test('the bar turns when the conversation has, and stays with a notice when it has not', async () => {
  // One workplace with one representative and one patient, so the first contact loaded below is
  // the patient.
  const {ann, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  // The order matters: signing in comes before loading the contacts, and a contact must be loaded
  // before it can be made the current one.
  await refreshContactsAndChatGroups(store.dispatch)
  const contact = assertNonNull(selectContacts(store.getState())[0])
  store.dispatch(changeCurrentContact(contact))
  render(
    <Provider store={store}>
      <ResolveBar />
    </Provider>,
  )

  fireEvent.click(screen.getByText('Mark resolved'))
  // Waits, because the bar turns after the backend has answered. The name and time are there by
  // then and need no waiting.
  await screen.findByText('Resolved conversation')
  screen.getByText(/^By ann T\. Today \d/)

  // Added after the first press has gone through, so that just the second one meets the error.
  await addFault({path: '/group$', person: ann.id, status: 500})
  fireEvent.click(screen.getByText('Mark unresolved'))
  const isNoticeShown = () =>
    selectSystemMessage(store.getState()).data[SYSTEM_MESSAGE_PATIENT_CHAT_RESOLVE_ERROR]
  // Waiting for the notice makes sure the request has failed before the bar is looked at again;
  // straight after the press the old label would prove nothing.
  await waitFor(() => expect(isNoticeShown()).toBe(true))
  screen.getByText('Resolved conversation')
})

// The last part of a name shrinks to its initial and those before it stay whole. A single name is
// itself the last part, so "Anna" becomes "A.".
test.each([
  ['Anna Maria Berg', 'Anna Maria B.'],
  ['Anna', 'A.'],
])('%s is called %s', (name, short) => {
  expect(formatResolver(name)).toBe(short)
})
