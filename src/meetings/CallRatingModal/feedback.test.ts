/*
 * Checks which answers are left after a row of presses, and the exact text that composeFeedback
 * makes of them.
 */
import type {TextKey} from '@/core/translate'
import {composeFeedback, toggleAnswer} from './feedback'

/**
 * Replays the presses from an empty list. D is checked and unchecked again in the first case,
 * which leaves A, B and C, sorted although C came before B.
 */
const check = (...presses: [string, boolean][]) =>
  presses.reduce(
    (answers, [answer, checked]) => toggleAnswer(answers, answer as TextKey, checked),
    [] as TextKey[],
  )

test.each([
  [
    'the answers in their own order',
    check(['D', true], ['A', true], ['D', false], ['C', true], ['B', true]),
    '',
    '"A in English","B in English","C in English"',
  ],
  [
    'own words last, as typed',
    check(['F', true]),
    ' She "froze" ',
    '"F in English"," She "froze" "',
  ],
  ['nothing', [], '', ''],
])('feedback holds %s', (_, answers, ownWords, feedback) => {
  expect(composeFeedback(answers, ownWords, key => `${key} in English`)).toBe(feedback)
})
