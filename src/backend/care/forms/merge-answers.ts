import type {IndividualForm} from '@/api-clients/forms'

/** What a patient has written for one question, and the server may not have yet. */
export interface OwnAnswer {
  /** In the field. */
  draft?: string
  sent?: string
  /**
   * A sent answer is "tried" as soon as a save takes it along, and "saved" once the server has it while an older save
   * may still undo that.
   */
  status?: 'new' | 'tried' | 'saved'
  /** All that the question has been answered with, as far as this device knows. */
  known?: string[]
}
/** By the numbers of the questions. */
export type OwnAnswers = Record<number, OwnAnswer>

export const answerOf = ({form}: IndividualForm, number: number) =>
  form.find(({questionNumber}) => questionNumber === number)?.answer ?? ''

/** Which answer counts: the server's, what it was when this device saw it last, or the patient's own. */
export const mergeAnswer = (server: string, saved: string, own: OwnAnswer = {}) => {
  const {sent, status, known = []} = own
  // Answers can be changed, but not emptied: where one is missing, an older save has undone a newer one.
  if (sent === undefined) return server || saved
  // What this device doesn't know was answered on another one, after this one had tried to save.
  const isNewerElsewhere = server !== '' && status !== 'new' && !known.includes(server)
  return isNewerElsewhere ? server : sent
}

/** The server's form with all answers that count; the same object where they are on the server already. */
export const mergeForm = (server: IndividualForm, saved: IndividualForm, own: OwnAnswers = {}) => {
  const form = server.form.map(question => {
    const {questionNumber: number, answer = ''} = question
    const merged = mergeAnswer(answer, answerOf(saved, number), own[number])
    return merged === answer ? question : {...question, answer: merged}
  })
  const isSame = form.every((question, index) => question === server.form[index])
  return isSame ? server : {...server, form}
}

/** What a save leaves of the answers that it took along. Others have come meanwhile, and wait for the next one. */
export const settleAnswers = (own: OwnAnswers, saved: IndividualForm, isCertain: boolean) => {
  const settled: OwnAnswers = {}
  for (const [key, {draft, sent, status, known}] of Object.entries(own)) {
    const number = Number(key)
    if (status === 'new') continue
    const isSaved = sent === answerOf(saved, number)
    settled[number] = isCertain
      ? {draft}
      : {draft, sent: isSaved ? sent : undefined, status: 'saved', known}
  }
  return settled
}
