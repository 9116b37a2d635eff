import type {IndividualForm} from '@/api-clients/forms'
import {eventsService} from '@/core/async/events'
import {createQueue} from '@/core/async/queue'
import {openDraft} from '@/state/drafts'
import {sessionHolder} from '@/state/store/session-holder'
import {toProgress} from './progress'

/** By the numbers of the questions. */
type Answers = Record<number, string>

type Unsaved = Pick<Questionnaire, 'written' | 'editing'>

/** A form that a patient answers. It goes on saving when its screen is closed. */
export interface Questionnaire {
  /** As the server has it, as far as this device knows. */
  saved: IndividualForm
  /** Sent, but not saved yet. */
  sent: Answers
  /** The two together, as the patient sees them. */
  form: IndividualForm
  /** What the answer field holds for each question. */
  written: Answers
  /** The question whose answer the patient has chosen to change. */
  editing?: number
  /** How many sendings are under way or wait for their turn. */
  sendings: number
  /** What is `sent` hasn't arrived. The next sending takes it along. */
  hasFailed: boolean
  inTurn: ReturnType<typeof createQueue>
  /** Brings what is neither sent nor saved back after a reload. */
  draft: ReturnType<typeof openDraft<Unsaved>>
  listeners: Set<() => void>
}

const opened = new Map<string, Questionnaire>()
eventsService.on('SESSION_CLOSED', () => {
  for (const {draft} of opened.values()) draft.release()
  opened.clear()
})

/** Everybody who signs in has an own one. */
const keyOf = (formId: string) => `${sessionHolder.getUserId()}:${formId}`

/** One that this run of the app has opened before. */
export const findOpened = (formId = '') => opened.get(keyOf(formId))

export const answerOf = ({form}: IndividualForm, number: number) =>
  form.find(({questionNumber}) => questionNumber === number)?.answer ?? ''

export const withAnswers = (form: IndividualForm, answers: Answers): IndividualForm => ({
  ...form,
  form: form.form.map(question => ({
    ...question,
    answer: answers[question.questionNumber] ?? question.answer,
  })),
})

export const update = (questionnaire: Questionnaire, changes: Partial<Questionnaire>) => {
  Object.assign(questionnaire, changes)
  const {saved, sent, written, editing, draft, listeners} = questionnaire
  // Typing alone leaves the list as it is.
  if (changes.saved || changes.sent) questionnaire.form = withAnswers(saved, sent)
  draft.keep({written: {...sent, ...written}, editing})
  for (const listener of listeners) listener()
}

/** The one of this form, which may still be saving, or a new one with what a reload has interrupted. */
export const questionnaireOf = (saved: IndividualForm) => {
  const key = keyOf(saved.id)
  const known = opened.get(key)
  if (known) return known
  const draft = openDraft<Unsaved>({what: 'answers', about: saved.id})
  draft.hold()
  const questionnaire: Questionnaire = {
    ...{saved, draft, form: saved, sent: {}, written: {}, ...draft.words},
    ...{sendings: 0, hasFailed: false, inTurn: createQueue(), listeners: new Set()},
  }
  opened.set(key, questionnaire)
  return questionnaire
}

/** What the answer field holds, and for which question: one that is being changed, or the first without an answer. */
export const fieldOf = ({form, editing, written}: Questionnaire) => {
  const number = editing ?? toProgress(form).currentQuestionNumber
  return {number, text: written[number] ?? (editing ? answerOf(form, number) : '')}
}

const without = (answers: Answers, number: number) => {
  const {[number]: _, ...others} = answers
  return others
}

export const writeAnswer = (questionnaire: Questionnaire, text: string) =>
  update(questionnaire, {
    written: {...questionnaire.written, [fieldOf(questionnaire).number]: text},
  })

/** Leaves what has been written for the question before: it waits there. */
export const editAnswer = (questionnaire: Questionnaire, number: number) =>
  update(questionnaire, {editing: number})

/** Leaves the answer as it was. */
export const cancelEdit = (questionnaire: Questionnaire) => {
  const {editing, written} = questionnaire
  if (editing !== undefined)
    update(questionnaire, {editing: undefined, written: without(written, editing)})
}

/** Takes the answer out of its field. It shows at once, though it is still on its way. */
export const moveToSent = (questionnaire: Questionnaire, text: string) => {
  const {number} = fieldOf(questionnaire)
  update(questionnaire, {
    editing: undefined,
    hasFailed: false,
    sent: {...questionnaire.sent, [number]: text},
    written: without(questionnaire.written, number),
  })
}
