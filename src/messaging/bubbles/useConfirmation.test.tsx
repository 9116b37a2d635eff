import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {Provider} from 'react-redux'

import {confirmMessage, getChatMessages, sendChatMessage} from '@/backend/messaging/chat-messages'
import {messagesResponseConverter} from '@/backend/messaging/convert-message'
import {leave} from '@/backend/session/logout'
import {replaceOrganization} from '@/backend/session/session'
import {
  addFault,
  forgetEverybody,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {openDraft} from '@/state/drafts'
import {individualSuccess} from '@/state/individual'
import {selectMessages} from '@/state/messages'
import type {Contact} from '@/state/records/contact'
import {ReadReceipt} from './ReadReceipt'

beforeEach(forgetEverybody)

/** Per, a patient of two clinics, is asked by one of them to confirm a message. */
const openRequest = async () => {
  const people = await makeScenario(
    {Clinic: {}, Forest: {}},
    {
      Ida: {worksIn: ['Clinic']},
      Per: {patientOf: ['Clinic', 'Forest']},
      Elsa: {patientOf: ['Clinic']},
    },
  )
  const {Clinic, Ida, Per} = people
  await signIn(Ida, Clinic)
  const meta = {readReceipt: 'requested'} as const
  const individual = {organizationId: Clinic.uuid, individualId: Per.individualId}
  await sendChatMessage(individual, {text: 'Rest', type: 'TEXT', meta})

  await forgetEverybody()
  await signIn(Per, Clinic, 'ORGANIZATION_INDIVIDUAL')
  const {individualId: id, firstName, lastName} = Per
  store.dispatch(individualSuccess({id, firstName, lastName} as Contact))
  const load = async () => messagesResponseConverter(await getChatMessages(individual))
  const [message] = await load()
  if (!message) throw new Error('The message is missing')
  const side = {isFirstPerson: false, isFirstPersonAndColleague: false, safeMode: false}
  const show = () =>
    render(
      <Provider store={store}>
        <ReadReceipt message={message} articleId="" {...side}>
          {null}
        </ReadReceipt>
      </Provider>,
    )
  const once = {method: 'PUT', path: '/chat/groups/messages', person: Per.id, times: 1}
  return {...people, message, load, show, once}
}

test('a confirmation that fails can be given again, and then reaches the clinic', async () => {
  const {message, load, show, once} = await openRequest()
  const {unmount} = show()

  await addFault({...once, status: 500})
  fireEvent.click(screen.getByText('Confirm'))
  screen.getByText('Confirmed')
  await screen.findByText('Error. Try again.')
  // The server acts, but its answer is lost.
  await addFault({...once, isLost: true})
  fireEvent.click(screen.getByText('Confirm'))
  await waitFor(async () =>
    expect(await load()).toMatchObject([
      {
        type: 'READ_RECEIPT_CONFIRMATION',
        text: 'Rest',
        meta: {
          readReceipt: 'confirmed',
          originalCreatedAt: message.createdAt,
          readReceiptConfirmedAt: expect.stringMatching(/GMT$/),
          readReceiptIndividualFirstName: 'Per',
          readReceiptRepresentativeFirstName: 'Ida',
        },
      },
      {id: message.id, type: 'TEXT', meta: {readReceipt: 'confirmed'}},
    ]),
  )

  // Scrolled away and back.
  unmount()
  show()
  screen.getByText('Confirmed')
})

test.each([
  ['has', 'Confirmed', ['READ_RECEIPT_CONFIRMATION', 'TEXT']],
  ['lacks', 'Confirm', ['TEXT']],
])('one whose page was closed is finished if the server %s it', async (server, button, types) => {
  const {Clinic, Per, message, load, show} = await openRequest()
  const draft = openDraft({what: 'confirmation', about: message.id})
  draft.hold()
  draft.keep(Date.now() - 15_000)
  draft.release()
  const individual = {organizationId: Clinic.uuid, individualId: Per.individualId}
  if (server === 'has') await confirmMessage(individual, message)
  show()
  screen.getByText('Confirmed')
  await screen.findByText(button)
  await waitFor(async () => expect((await load()).map(({type}) => type)).toEqual(types))
})

test.each(['another clinic', 'another patient'])('a late one shows nothing to %s', async next => {
  const {Clinic, Forest, Elsa, show, once} = await openRequest()
  const answer = await holdAnswers(once)
  const {unmount} = show()
  fireEvent.click(screen.getByText('Confirm'))
  unmount()
  if (next === 'another clinic') await replaceOrganization(Forest)
  else {
    await leave({dispatch: store.dispatch, navigation: {navigate: noOps}})
    await signIn(Elsa, Clinic, 'ORGANIZATION_INDIVIDUAL')
  }
  await answer()
  await timeout(100)
  expect(selectMessages(store.getState()).data).toEqual([])
})
