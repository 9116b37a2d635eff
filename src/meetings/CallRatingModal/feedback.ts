import type {TextKey, Translate} from '@/core/translate'

export const predefinedAnswers: Record<string, TextKey[]> = {
  audio: ['CALL_RATING_ANSWER_A', 'CALL_RATING_ANSWER_B', 'CALL_RATING_ANSWER_C'],
  video: ['CALL_RATING_ANSWER_D', 'CALL_RATING_ANSWER_E', 'CALL_RATING_ANSWER_F'],
}

/** In the order of the list, whatever was checked first. */
export const toggleAnswer = (answers: TextKey[], answer: TextKey, checked: boolean) => {
  const others = answers.filter(other => other !== answer)
  return checked ? [...others, answer].sort() : others
}

/** What the server reads: each complaint in quotes, with the person's own words as they were typed. */
export const composeFeedback = (answers: TextKey[], ownWords: string, english: Translate) =>
  [...answers.map(answer => english(answer)), ownWords]
    .filter(Boolean)
    .map(complaint => `"${complaint}"`)
    .join()
