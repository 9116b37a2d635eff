import type {IndividualForm} from '@/api-clients/forms'
import {eventsService} from '@/core/async/events'
import {sessionHolder} from '@/state/store/session-holder'
import {type Answers, type KeptAnswers, keepAnswers} from './kept-answers'
import {toProgress} from './progress'

/** A form that a patient answers. It goes on saving when its screen is closed. */
export interface Questionnaire extends KeptAnswers {
  key: string
  /** As the server has it, as far as this device knows. */
  saved: IndividualForm
  /** The same with all that the patient has sent. */
  form: IndividualForm
  /** The question whose answer the patient has chosen to change. */
  editing?: number
  listeners: Set<() => void>

  saving?: Promise<void>
  /** Grows with every answer that is sent. */
  count: number
  lastSent?: number
  /** Sent answers that a save has already tried to bring to the server. */
  tried: Set<number>
  /** A save that seemed to fail may still arrive until then. */
  uncertainUntil: number
  /** Something was answered since the clinic heard last that the form is complete. */
  hasNews: boolean
}

const opened = new Map<string, Questionnaire>()
eventsService.on('SESSION_CLOSED', () => opened.clear())

/** Everybody who signs in has an own one. */
export const keyOf = (formId: string) => `${sessionHolder.getUserId()}:${formId}`

export const answerOf = ({form}: IndividualForm, number: number) =>
  form.find(({questionNumber}) => questionNumber === number)?.answer ?? ''

export const withAnswers = (form: IndividualForm, answers: Answers) => ({
  ...form,
  form: form.form.map(question => {
    const answer = answers[question.questionNumber]
    return answer === undefined ? question : {...question, answer}
  }),
})

/** Whether any answer is another. */
export const isDifferent = (one: IndividualForm, other: IndividualForm) =>
  one.form.some(({questionNumber, answer = ''}) => answer !== answerOf(other, questionNumber))

/** Answers can be changed, but not emptied: where one is missing, a save has undone another. */
export const withLostAnswers = (form: IndividualForm, known: IndividualForm) => {
  const lost = known.form.filter(
    ({questionNumber, answer}) => answer && !answerOf(form, questionNumber),
  )
  return withAnswers(
    form,
    Object.fromEntries(lost.map(({questionNumber, answer = ''}) => [questionNumber, answer])),
  )
}

export const numbersOf = (answers: Answers) => Object.keys(answers).map(Number)

export const without = <Value>(answers: Record<number, Value>, numbers: number[]) =>
  Object.fromEntries(
    Object.entries(answers).filter(([number]) => !numbers.includes(Number(number))),
  ) as Record<number, Value>

export const update = (questionnaire: Questionnaire, changes: Partial<Questionnaire>) => {
  Object.assign(questionnaire, changes)
  const {key, saved, sent, listeners} = questionnaire
  if (changes.saved || changes.sent) questionnaire.form = withAnswers(saved, sent)
  // After a logout nothing more is written to the device.
  if (key === keyOf(saved.id)) keepAnswers(key, questionnaire)
  for (const listener of listeners) listener()
}

/** The one of this form, which may still be saving, or a new one with what an earlier run of the app has left. */
export const questionnaireOf = (
  saved: IndividualForm,
  {drafts = {}, sent = {}, known = {}}: Partial<KeptAnswers> = {},
) => {
  const key = keyOf(saved.id)
  const questionnaire = opened.get(key) ?? {
    key,
    saved,
    form: withAnswers(saved, sent),
    drafts,
    sent,
    known,
    listeners: new Set(),
    count: 0,
    tried: new Set(numbersOf(sent)),
    uncertainUntil: 0,
    hasNews: numbersOf(sent).length > 0,
  }
  opened.set(key, questionnaire)
  return questionnaire
}

/**
 * What the answer field holds, and for which question: one that is being changed, or the first without an answer. A
 * text stays with its question, also when that has been answered on another device meanwhile.
 */
export const fieldOf = ({form, editing, drafts}: Questionnaire) => {
  const begun = numbersOf(drafts).find(number => answerOf(form, number))
  const changed = editing ?? begun
  const number = changed ?? toProgress(form).currentQuestionNumber
  const text = drafts[number] ?? (changed === undefined ? '' : answerOf(form, number))
  return {number, text, isEditing: changed !== undefined}
}

export const writeAnswer = (questionnaire: Questionnaire, text: string) => {
  const {number, isEditing} = fieldOf(questionnaire)
  const {drafts} = questionnaire
  update(questionnaire, {
    drafts: text || isEditing ? {...drafts, [number]: text} : without(drafts, [number]),
  })
}

export const editAnswer = (questionnaire: Questionnaire, number: number) =>
  update(questionnaire, {editing: number})

/** Leaves the answer as it was. */
export const cancelEdit = (questionnaire: Questionnaire) => {
  const {number, isEditing} = fieldOf(questionnaire)
  if (!isEditing) return
  const drafts = without(questionnaire.drafts, [number])
  update(questionnaire, {editing: undefined, drafts})
}
