import type {IndividualForm} from '@/api-clients/forms'
import {eventsService} from '@/core/async/events'
import {sessionHolder} from '@/state/store/session-holder'
import {keepAnswers} from './kept-answers'
import {answerOf, mergeForm, type OwnAnswers} from './merge-answers'
import {toProgress} from './progress'

/** A form that a patient answers. It goes on saving when its screen is closed. */
export interface Questionnaire {
  key: string
  /** As the server has it, as far as this device knows. */
  saved: IndividualForm
  own: OwnAnswers
  /** The two together, as the patient sees them. */
  form: IndividualForm
  /** The question whose answer the patient has chosen to change. */
  editing?: number
  lastSent?: number
  saving?: Promise<void>
  /** A save that seemed to fail may still arrive until then. */
  uncertainUntil: number
  listeners: Set<() => void>
}

const opened = new Map<string, Questionnaire>()
eventsService.on('SESSION_CLOSED', () => opened.clear())

/** Everybody who signs in has an own one. */
export const keyOf = (formId: string) => `${sessionHolder.getUserId()}:${formId}`

/** One that this run of the app has opened before. */
export const findOpened = (formId = '') => opened.get(keyOf(formId))

const isDifferent = (one: IndividualForm, other: IndividualForm) =>
  one.form.some(({questionNumber, answer = ''}) => answer !== answerOf(other, questionNumber))

/** Of the patient's own answers, `own` holds those that change. */
export const update = (
  questionnaire: Questionnaire,
  {own = {}, ...changes}: Partial<Questionnaire>,
) => {
  Object.assign(questionnaire, changes, {own: {...questionnaire.own, ...own}})
  const {key, saved, listeners} = questionnaire
  const form = mergeForm(saved, saved, questionnaire.own)
  // Typing alone leaves the list as it is.
  if (isDifferent(form, questionnaire.form)) questionnaire.form = form
  // After a logout nothing more is written to the device.
  if (key === keyOf(saved.id)) keepAnswers(key, own)
  for (const listener of listeners) listener()
}

/** The one of this form, which may still be saving, or a new one with what an earlier run of the app has left. */
export const questionnaireOf = (saved: IndividualForm, own: OwnAnswers = {}) => {
  const key = keyOf(saved.id)
  const questionnaire = opened.get(key) ?? {
    key,
    saved,
    own,
    form: mergeForm(saved, saved, own),
    uncertainUntil: 0,
    listeners: new Set(),
  }
  opened.set(key, questionnaire)
  return questionnaire
}

/**
 * What the answer field holds, and for which question: one that is being changed, or the first without an answer. A
 * text stays with its question, also when that has been answered on another device meanwhile.
 */
export const fieldOf = ({form, editing, own}: Questionnaire) => {
  const begun = form.form.find(
    ({questionNumber, answer}) => answer && own[questionNumber]?.draft !== undefined,
  )
  const changed = editing ?? begun?.questionNumber
  const number = changed ?? toProgress(form).currentQuestionNumber
  const text = own[number]?.draft ?? (changed === undefined ? '' : answerOf(form, number))
  return {number, text, isEditing: changed !== undefined}
}

export const writeAnswer = (questionnaire: Questionnaire, text: string) => {
  const {number, isEditing} = fieldOf(questionnaire)
  const draft = text || isEditing ? text : undefined
  update(questionnaire, {own: {[number]: {...questionnaire.own[number], draft}}})
}

export const editAnswer = (questionnaire: Questionnaire, number: number) =>
  update(questionnaire, {editing: number})

/** Leaves the answer as it was. */
export const cancelEdit = (questionnaire: Questionnaire) => {
  const {number, isEditing} = fieldOf(questionnaire)
  if (!isEditing) return
  const own = {[number]: {...questionnaire.own[number], draft: undefined}}
  update(questionnaire, {editing: undefined, own})
}
