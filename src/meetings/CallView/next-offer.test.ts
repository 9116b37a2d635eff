/*
 * Checks `nextOffer` as a table: the offer before, the newest list of requests and what should
 * follow.
 */
import type {
  MeetingJoiningRequester,
  MeetingJoiningStatus,
} from '@/api-clients/meetings/JoiningRequestApi'
import {nextOffer, type Offer} from './next-offer'

const request = (
  participantId: string,
  status: MeetingJoiningStatus = 'PENDING',
): MeetingJoiningRequester => ({participantId, status})

const none: Offer = {status: 'none'}
const annika: Offer = {status: 'request', request: request('annika')}
/**
 * The same request as `annika`, so the cases differ only in whether the host has answered yet.
 */
const answered: Offer = {...annika, status: 'pendingResponse'}

// In the fifth case Annika is no longer pending and Karim is, yet the result is `none`: he is
// offered only when the next list is read. `isFull` is there only when an offer has just ended.
test.each<[string, Offer, MeetingJoiningRequester[], ReturnType<typeof nextOffer>]>([
  [
    'the first who waits is offered',
    none,
    [request('elsa', 'ACCEPTED'), request('annika'), request('karim')],
    {offer: annika},
  ],
  ['somebody held back is not', none, [request('held-back')], {offer: none}],
  [
    'an offer stays while the person waits',
    annika,
    [request('karim'), request('annika')],
    {offer: annika},
  ],
  [
    'an answer on its way keeps the next one closed',
    answered,
    [request('annika')],
    {offer: answered},
  ],
  [
    'the read that ends an offer makes no new one',
    answered,
    [request('annika', 'ACCEPTED'), request('karim')],
    {offer: none, isFull: false},
  ],
  [
    'a full meeting is told',
    annika,
    [request('annika', 'REJECTED_BY_FULL_MEETING')],
    {offer: none, isFull: true},
  ],
])('%s', (_, offer, requests, next) => {
  expect(nextOffer(offer, requests, id => id === 'held-back')).toEqual(next)
})
