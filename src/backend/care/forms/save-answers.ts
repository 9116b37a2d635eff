import type {IndividualForm} from '@/api-clients/forms'
import {askInOrder, outdateAnswers} from '@/backend/guards/answer-order'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {announceCompletion} from './announce-completion'
import {getIndividualForm, updateIndividualForm} from './individual-forms'
import {toProgress} from './progress'
import {
  answerOf,
  fieldOf,
  moveToSent,
  type Questionnaire,
  questionnaireOf,
  update,
  withAnswers,
} from './questionnaire'

// The server takes a form only as a whole. So that no save undoes another, this device's go one after another, and each
// puts its answers into the server's newest form: there may be some from another device.

/** Saves all that has been sent by now. An earlier save may have taken it along. */
const save = async (questionnaire: Questionnaire) => {
  const {sent, saved} = questionnaire
  if (Object.keys(sent).length === 0) return
  const form = withAnswers(await getIndividualForm(saved.id), sent)
  await updateIndividualForm(saved.id, form).catch(async error => {
    // Perhaps only the answer was lost.
    const stored = await getIndividualForm(saved.id).catch(() => saved)
    const hasArrived = Object.entries(sent).every(
      ([number, answer]) => answerOf(stored, Number(number)) === answer,
    )
    if (!hasArrived) throw error
  })
  // What was loaded before this moment is older than what has just been saved.
  outdateAnswers(`form ${saved.id}`)
  const newer = Object.entries(questionnaire.sent).filter(
    ([number, answer]) => sent[Number(number)] !== answer,
  )
  update(questionnaire, {saved: form, sent: Object.fromEntries(newer)})
  if (toProgress(form).isCompleted) announceCompletion(form)
}

/** What could not be saved waits as text in its field. That holds one change of an earlier answer: others stay sent. */
const takeBack = (questionnaire: Questionnaire) => {
  const {saved, sent, written} = questionnaire
  const others: typeof sent = {}
  const back: typeof sent = {}
  let {editing} = questionnaire
  for (const [key, answer] of Object.entries(sent)) {
    const number = Number(key)
    const isChange = answerOf(saved, number) !== ''
    if (isChange) editing ??= number
    const group = isChange && number !== editing ? others : back
    group[number] = answer
  }
  update(questionnaire, {sent: others, written: {...back, ...written}, editing})
}

/** Answers the question that the field is meant for. The answer shows at once; fails when it can't be saved. */
export const sendAnswer = async (questionnaire: Questionnaire, text: string) => {
  moveToSent(questionnaire, text)
  questionnaire.sendings += 1
  await questionnaire.inTurn(async () => {
    try {
      await save(questionnaire)
    } catch (error) {
      // One that was sent after it takes it along.
      if (questionnaire.sendings > 1) return
      update(questionnaire, {hasFailed: true})
      // Not under the fingers of somebody who is writing the next answer, which will take this one along.
      if (!fieldOf(questionnaire).text) takeBack(questionnaire)
      throw error
    } finally {
      questionnaire.sendings -= 1
    }
  })
}

/** Loads a form to answer. What has not been saved is in its field, unless the question has an answer by now. */
export const openQuestionnaire = async (load: () => Promise<IndividualForm>) => {
  const isNewest = askInOrder()
  const saved = await withOrganizationInvariant(load())
  const questionnaire = questionnaireOf(saved)
  if (questionnaire.sendings || !isNewest(`form ${saved.id}`)) return questionnaire
  if (Object.keys(questionnaire.sent).length) takeBack(questionnaire)
  const {editing} = questionnaire
  const written = Object.entries(questionnaire.written).filter(
    ([number]) => Number(number) === editing || !answerOf(saved, Number(number)),
  )
  update(questionnaire, {saved, editing, written: Object.fromEntries(written)})
  return questionnaire
}
