/*
 * Checks which questions the skip rules keep, and which one is current, on small forms built by
 * two helpers.
 */
import type {FormQuestion} from '@/api-clients/forms'
import {toProgress} from './progress'

/** Numbered from one. A text is an answer. */
const ask = (...questions: (string | Partial<FormQuestion>)[]) =>
  questions.map((details, index) => ({
    questionNumber: index + 1,
    question: '?',
    ...(typeof details === 'string' ? {answer: details} : details),
  }))

/**
 * A rule fits when the answer contains its text in any case, so the default 'no' also fits 'Not
 * sure'.
 */
const skipsTo = (skipToQuestion: number, answer?: string, text = 'no') => ({
  answer,
  skipOnAnswer: [text],
  skipToQuestion,
})

// Each case lists the form, the numbers kept and the current number. In the one that is led back,
// question 1 skips to 6, but question 2 is answered, so it stays and its rule lowers the target to
// 4: only 3 drops out.
test.each<[string, FormQuestion[], number[], number]>([
  ['begins with the first question', ask({}, {}), [1, 2], 1],
  ['goes on where a rule leads', ask(skipsTo(4, 'Not sure'), {}, {}, {}), [1, 4], 4],
  ['ignores a rule that does not fit', ask(skipsTo(3, 'Yes'), {}, {}), [1, 2, 3], 2],
  ['keeps what was answered before', ask(skipsTo(4, 'no'), {}, 'Yes', {}), [1, 3, 4], 4],
  [
    'may be led back by a later rule',
    ask(skipsTo(6, 'no'), skipsTo(4, 'no'), {}, {}, {}, {}),
    [1, 2, 4, 5, 6],
    4,
  ],
  [
    'takes the first of several rules that fits',
    ask(
      {
        ...skipsTo(2, 'Both'),
        secondarySkip: [
          {answer: ['left', 'BOTH'], skipToQuestion: 3},
          {answer: ['both'], skipToQuestion: 4},
        ],
      },
      {},
      {},
      {},
    ),
    [1, 3, 4],
    3,
  ],
  ['has no rule without a target', ask(skipsTo(0, 'no'), {}), [1, 2], 2],
  ['ends with the last answer', ask('Yes', skipsTo(4, 'no'), {}), [1, 2], -1],
  ['is done at once without questions', [], [], -1],
])('a form %s', (_, form, kept, current) => {
  const {questions, currentQuestionNumber, isCompleted} = toProgress({form})
  expect(questions.map(({questionNumber}) => questionNumber)).toEqual(kept)
  expect(currentQuestionNumber).toBe(current)
  // No current question, given as -1, has to mean completed, and the other way round.
  expect(isCompleted).toBe(current === -1)
})
