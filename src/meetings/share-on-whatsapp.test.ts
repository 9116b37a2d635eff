/*
 * Runs through the combinations of guests and kind of call, and compares the decoded parameters of
 * the resulting URL.
 */
import {getTranslate} from '@/core/translate'
import '@/backend/test-backend'
import {whatsAppInvitation} from './share-on-whatsapp'

const link = 'https://meet.example/abcd-efgh-ijkl'
const elsa = {phoneNumber: '+46700000001', personalLink: 'elsa'}

test.each([
  ['a single guest gets their own link', [elsa], false, '+46700000001', `${link}/elsa`],
  [
    'one without an own link the common one',
    [{...elsa, personalLink: undefined}],
    false,
    '+46700000001',
    link,
  ],
  ['several guests are chosen in WhatsApp', [elsa, elsa], false, null, link],
  [
    'a call that runs is announced',
    [],
    true,
    null,
    `Click the link below to join the Meeting 👇 \n ${link}`,
  ],
])('%s', (_, guests, isInstantCall, phone, text) => {
  // Null means that the parameter is left out altogether. Finding the phone in the query relies on
  // the desktop form of the URL; the other form carries it in the path.
  const url = new URL(whatsAppInvitation({link, guests}, isInstantCall, getTranslate()))
  expect(url.searchParams.get('phone')).toBe(phone)
  expect(url.searchParams.get('text')).toBe(text)
})
