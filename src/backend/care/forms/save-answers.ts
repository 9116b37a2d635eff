import type {IndividualForm} from '@/api-clients/forms'
import {askInOrder, outdateAnswers} from '@/backend/guards/answer-order'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {ignoreError} from '@/core/async/do-nothing'
import {announceCompletion} from './announce-completion'
import {getIndividualForm, updateIndividualForm} from './individual-forms'
import {findUnsentForms, readAnswers} from './kept-answers'
import {answerOf, mergeForm, type OwnAnswers, settleAnswers} from './merge-answers'
import {toProgress} from './progress'
import {
  fieldOf,
  findOpened,
  keyOf,
  type Questionnaire,
  questionnaireOf,
  update,
} from './questionnaire'

// The server takes a form only as a whole. So that no save undoes another, this device's go one after another, and
// each puts its answers into the server's newest form: there may be some from another device.

/** For how long a save that seemed to fail may still arrive, and undo what came after it. */
const LATEST_ARRIVAL = 60_000

const isNew = ({own}: Questionnaire) => Object.values(own).some(({status}) => status === 'new')

const asTried = (own: OwnAnswers): OwnAnswers =>
  Object.fromEntries(
    Object.entries(own)
      .filter(([, {status}]) => status === 'new')
      .map(([number, answer]) => [number, {...answer, status: 'tried'}]),
  )

const saveOnce = async (questionnaire: Questionnaire) => {
  const {own, saved} = questionnaire
  update(questionnaire, {own: asTried(own)})
  const server = await withOrganizationInvariant(getIndividualForm(saved.id))
  const form = mergeForm(server, saved, own)
  if (form !== server) {
    try {
      await withOrganizationInvariant(updateIndividualForm(saved.id, form))
    } catch (error) {
      questionnaire.uncertainUntil = Date.now() + LATEST_ARRIVAL
      throw error
    }
  }
  // What was loaded before this moment is older than what has just been saved.
  outdateAnswers(saved.id)

  const isCertain = Date.now() >= questionnaire.uncertainUntil
  update(questionnaire, {saved: form, own: settleAnswers(questionnaire.own, form, isCertain)})
  const hasNews = Object.entries(own).some(
    ([number, {sent, status}]) => status !== 'saved' && sent === answerOf(form, Number(number)),
  )
  if (hasNews && toProgress(form).isCompleted) announceCompletion(form)
}

/** Saves until nothing new has come meanwhile. */
const saveAll = async (questionnaire: Questionnaire) => {
  try {
    do {
      await saveOnce(questionnaire).catch(error => {
        if (!isNew(questionnaire)) throw error
      })
    } while (isNew(questionnaire))
  } finally {
    questionnaire.saving = undefined
  }
  const saveAgain = () => {
    // Nobody who has signed in since answers for this patient.
    if (findOpened(questionnaire.saved.id) === questionnaire) save(questionnaire).catch(ignoreError)
  }
  const uncertainFor = questionnaire.uncertainUntil - Date.now()
  if (uncertainFor > 0) setTimeout(saveAgain, uncertainFor)
}

const save = (questionnaire: Questionnaire): Promise<void> => {
  questionnaire.saving ??= saveAll(questionnaire)
  return questionnaire.saving
}

/** Gives the last answer back to the field, unless that holds something newer. There it waits to be sent once more. */
const takeBack = (questionnaire: Questionnaire) => {
  const {lastSent = -1, own, listeners} = questionnaire
  const {sent, ...answer} = own[lastSent] ?? {}
  // With nobody there to send it, it goes out when the app is used next.
  if (sent === undefined || listeners.size === 0 || fieldOf(questionnaire).text) return
  update(questionnaire, {own: {[lastSent]: {...answer, draft: sent}}})
}

/** Answers the question that the field is meant for. The answer shows at once; fails when it can't be saved. */
export const sendAnswer = async (questionnaire: Questionnaire, text: string) => {
  const {number} = fieldOf(questionnaire)
  const {known = [answerOf(questionnaire.saved, number)]} = questionnaire.own[number] ?? {}
  update(questionnaire, {
    editing: undefined,
    own: {[number]: {sent: text, status: 'new', known: [...known, text]}},
    lastSent: number,
  })
  try {
    await save(questionnaire)
  } catch (error) {
    takeBack(questionnaire)
    throw error
  }
}

/** Loads a form to answer, with what this device has left unsent; that goes out now. */
export const openQuestionnaire = async (load: () => Promise<IndividualForm>) => {
  const isNewest = askInOrder()
  const loaded = await withOrganizationInvariant(load())
  const questionnaire = questionnaireOf(loaded, await readAnswers(keyOf(loaded.id)))
  if (isNewest(loaded.id)) {
    const saved = mergeForm(loaded, questionnaire.saved)
    update(questionnaire, {saved})
    const isUnsent = Object.values(questionnaire.own).some(({sent}) => sent !== undefined)
    if (isUnsent || saved !== loaded) save(questionnaire).catch(ignoreError)
  }
  return questionnaire
}

/** Sends the answers that have not arrived, because the app was closed or the network was gone. */
export const sendKeptAnswers = async () => {
  const ownForms = keyOf('')
  for (const key of await findUnsentForms()) {
    if (!key.startsWith(ownForms)) continue
    await openQuestionnaire(() => getIndividualForm(key.slice(ownForms.length))).catch(ignoreError)
  }
}
