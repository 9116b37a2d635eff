import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {Provider} from 'react-redux'

import {getChatMessages, sendChatMessage} from '@/backend/messaging/chat-messages'
import {messagesResponseConverter} from '@/backend/messaging/convert-message'
import {addFault, forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {individualSuccess} from '@/state/individual'
import type {Contact} from '@/state/records/contact'
import {ReadReceipt} from './ReadReceipt'

beforeEach(forgetEverybody)

test('a confirmation that fails can be given again, and then reaches the clinic', async () => {
  const {Clinic, Ida, Per} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}},
  )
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
  const {unmount} = show()

  const once = {method: 'PUT', path: '/chat/groups/messages', person: Per.id, times: 1}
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
