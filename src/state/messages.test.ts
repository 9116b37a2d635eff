/*
 * Runs series of actions through both message reducers, that of the single conversation and that
 * by patient, and compares the ids left in the list, newest first. The actions come from the real
 * creators, so what these do to a message on its way to the store is tested too.
 */
import {
  messagesReducer,
  messagesSuccess,
  moreMessagesSuccess,
  resendMessageSuccess,
  sendMessageFailure,
  sendMessageSuccess,
  unloadMessagesSuccess,
  unreadMessagesSuccess,
} from './messages'
import {
  orgMessagesReducer,
  orgMessagesSuccess,
  sendMessageSuccess as sendToPatientSuccess,
} from './org-messages'
import type {Message} from './records/message'

const message = (id: string, more?: Partial<Message>): Message => ({
  id,
  createdAt: '2030-05-01T10:30:00.000Z',
  createdBy: {id: 'anna', type: 'individual', firstName: 'Anna', lastName: 'Berg'},
  text: 'Hello',
  ...more,
})
/**
 * The default covers a state or a patient without a list.
 */
const ids = (messages: Message[] = []) => messages.map(({id}) => id)

const [a, b, c, d] = [message('a'), message('b'), message('c'), message('d')]
const loaded = messagesSuccess([c, b, a])
/**
 * The text is nothing but a link to an image, the case in which the stored message differs from
 * the one that was sent.
 */
const picture = message('picture', {text: 'https://pictures.example/knee.png'})

// Expected lists are ids joined by spaces. The message sent again is passed as a copy of b, so it
// has to be found by its id, not by reference. With the server's news, the list is mine, c, b, a
// before; mine is filtered out and d and new are put in front.
test.each([
  ['a sent message comes first', [loaded, sendMessageSuccess(message('new'))], 'new c b a'],
  ['older messages go to the end', [loaded, moreMessagesSuccess([message('old')])], 'c b a old'],
  ['unread ones to the front', [loaded, unreadMessagesSuccess([message('new')])], 'new c b a'],
  [
    'a failed message moves to the front',
    [loaded, sendMessageFailure(b, message('failed'))],
    'failed c a',
  ],
  [
    'a failed link is found, though it is shown as a picture',
    [loaded, sendMessageSuccess(picture), sendMessageFailure(picture, message('failed'))],
    'failed c b a',
  ],
  [
    'a message sent again replaces the failed one',
    [loaded, resendMessageSuccess({...b}, message('again'))],
    'again c a',
  ],
  [
    'the failure of a message that is gone changes nothing',
    [loaded, sendMessageFailure(message('gone'), message('failed'))],
    'c b a',
  ],
  [
    'what the server shows takes the place of the copies made here',
    [
      loaded,
      sendMessageSuccess(message('mine')),
      unreadMessagesSuccess([d, message('new')], ['mine']),
    ],
    'd new c b a',
  ],
  ['what is older than the kept message goes', [loaded, unloadMessagesSuccess('b')], 'c b'],
  ['all stay when the kept one is unknown', [loaded, unloadMessagesSuccess('gone')], 'c b a'],
])('%s', (_, actions, expected) => {
  const state = actions.reduce(messagesReducer, undefined)
  expect(ids(state?.data).join(' ')).toBe(expected)
})

// Unloading cuts off older messages that can be fetched again, so the end reached before no longer
// holds.
test('an empty page ends the conversation until a part of it is unloaded', () => {
  const ended = [loaded, moreMessagesSuccess([])].reduce(messagesReducer, undefined)
  expect(ended?.noMoreHistoricalMessages).toBe(true)
  expect(messagesReducer(ended, unloadMessagesSuccess('b')).noMoreHistoricalMessages).toBe(false)
})

test("a message to one patient starts that conversation and leaves the others' alone", () => {
  const before = orgMessagesReducer(undefined, orgMessagesSuccess('anna', [b, a]))
  const after = orgMessagesReducer(before, sendToPatientSuccess('bo', c))
  expect(ids(after.data.bo)).toEqual(['c'])
  // Compares by reference: the other patient's array must be the very same one, not an equal copy.
  expect(after.data.anna).toBe(before.data.anna)
})
