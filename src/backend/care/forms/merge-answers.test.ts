/*
 * Checks case by case which answer mergeAnswer picks from the server's, the one last seen there
 * and the patient's own.
 */
import {mergeAnswer, type OwnAnswer} from './merge-answers'

/**
 * The last known text is the sent one: sent('new', 'April', 'May') has sent 'May' and knows both.
 */
const sent = (status: OwnAnswer['status'], ...known: string[]): OwnAnswer => ({
  sent: known.at(-1),
  status,
  known,
})

// After its name, each case gives server, saved, own and the expected answer. 'June' is unknown
// here, so it wins over 'May' once that is "tried", but not while it is "new".
test.each<[string, string, string, OwnAnswer | undefined, string]>([
  ["the server's without an own one", 'May', 'April', undefined, 'May'],
  ['what it was before an older save has emptied it', '', 'May', undefined, 'May'],
  ['the own one, once it is sent', 'April', 'April', sent('new', 'April', 'May'), 'May'],
  ['the own one, where another device was faster', 'June', '', sent('new', '', 'May'), 'May'],
  ["the other device's, given after an own try", 'June', '', sent('tried', '', 'May'), 'June'],
  [
    'the own one again, after a late save of an older one',
    'April',
    'May',
    sent('saved', '', 'April', 'May'),
    'May',
  ],
  [
    'the own one again, after a late save without any',
    '',
    'May',
    sent('saved', 'April', 'May'),
    'May',
  ],
  [
    'the one before, while the own one is back in its field',
    'April',
    'April',
    {draft: 'May', known: ['April', 'May']},
    'April',
  ],
])('what counts is %s', (_, server, saved, own, answer) => {
  expect(mergeAnswer(server, saved, own)).toBe(answer)
})
