let questions = 0
const answered = new Map<string, number>()

/**
 * Answers may overtake each other, and a slow old one must not undo what a newer one has told. Called before asking the
 * server; the answer then learns whether it is still the newest about a thing.
 */
export const askInOrder = () => {
  questions += 1
  const question = questions
  return (thing: string, {hasFailed = false} = {}) => {
    if (question < (answered.get(thing) ?? 0)) return false
    // A failure tells nothing that an older answer could undo.
    if (!hasFailed) answered.set(thing, question)
    return true
  }
}

/** What the person has just changed is newer than every answer that is still on its way. */
export const outdateAnswers = (thing: string) => {
  askInOrder()(thing)
}
