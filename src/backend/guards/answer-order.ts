/** What answers tell about. Two names for one thing would let an old answer bring back what is gone. */
export type Subject =
  | 'appointments'
  | 'articles'
  | 'calendar settings'
  | 'cards about workspaces'
  | 'cards of the workspace'
  | 'care plans'
  | 'chat groups'
  | 'contacts'
  | 'invitations'
  | 'meetings configuration'
  | 'organization'
  | 'organizations'
  | 'patient request'
  | 'quick links'
  | 'representative'
  | 'representatives'
  | 'requesters'
  | 'scheduled messages'
  | 'tasks'
  | 'the home tab'
  | 'the patient’s meetings'
  | `${'article' | 'chat group' | 'form' | 'joining requests of' | 'meeting' | 'notes'} ${string}`

let questions = 0
const answered = new Map<Subject, number>()

/**
 * Answers may overtake each other, and a slow old one must not undo what a newer one has told. Called before asking the
 * server; the answer then learns whether it is still the newest about a thing.
 */
export const askInOrder = () => {
  questions += 1
  const question = questions
  return (subject: Subject, {hasFailed = false} = {}) => {
    if (question < (answered.get(subject) ?? 0)) return false
    // A failure tells nothing that an older answer could undo.
    if (!hasFailed) answered.set(subject, question)
    return true
  }
}

/** What the person has just changed is newer than every answer that is still on its way. */
export const outdateAnswers = (subject: Subject) => {
  askInOrder()(subject)
}
