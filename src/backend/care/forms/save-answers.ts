import type {IndividualForm} from '@/api-clients/forms'
import {trackFormCompleted} from '@/backend/analytics/trackers'
import {askInOrder, outdateAnswers} from '@/backend/guards/answer-order'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {individualChat} from '@/backend/messaging/chats'
import {sendMessage} from '@/backend/messaging/send-message'
import {assertNonNull} from '@/core/assert'
import {ignoreError, noOps} from '@/core/async/do-nothing'
import {getTranslate} from '@/core/translate'
import {selectIndividual} from '@/state/individual'
import type {MessageAuthor} from '@/state/records/message'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch, getDispatch} from '@/state/store/store-access'
import {getIndividualForm, updateIndividualForm} from './individual-forms'
import {findUnsentForms, readAnswers} from './kept-answers'
import {toProgress} from './progress'
import {
  answerOf,
  fieldOf,
  isDifferent,
  keyOf,
  numbersOf,
  type Questionnaire,
  questionnaireOf,
  update,
  withAnswers,
  withLostAnswers,
  without,
} from './questionnaire'

// The server takes a form only as a whole. So that no save undoes another, this device's go one after another, and
// each puts its answers into the server's newest form: there may be some from another device.

/** For how long a save that seemed to fail may still arrive, and undo what came after it. */
const LATEST_ARRIVAL = 60_000

const toRequest = ({
  epilogue,
  form,
  formTemplateId,
  formTitle,
  id,
  individualId,
  introduction,
  messageId,
  numberOfQuestions,
  organizationId,
}: IndividualForm): IndividualForm => ({
  epilogue,
  form,
  formTemplateId,
  formTitle,
  id,
  individualId,
  introduction,
  messageId,
  numberOfQuestions,
  organizationId,
})

const saveOnce = async (questionnaire: Questionnaire) => {
  const {id} = questionnaire.saved
  const server = await withOrganizationInvariant(getIndividualForm(id))

  const {saved, known, tried} = questionnaire
  const answeredElsewhere = [...tried].filter(
    number => !known[number]?.includes(answerOf(server, number)),
  )
  const answers = without(questionnaire.sent, answeredElsewhere)
  const numbers = numbersOf(answers)
  const form = withAnswers(withLostAnswers(server, saved), answers)
  questionnaire.tried = new Set(numbers)

  if (isDifferent(form, server)) {
    try {
      await withOrganizationInvariant(updateIndividualForm(id, toRequest(form)))
    } catch (error) {
      questionnaire.uncertainUntil = Date.now() + LATEST_ARRIVAL
      throw error
    }
  }
  // What was loaded before this moment is older than what has just been saved.
  outdateAnswers(id)

  const isCertain = Date.now() >= questionnaire.uncertainUntil
  const settled = [
    ...answeredElsewhere,
    ...numbers.filter(number => isCertain && questionnaire.sent[number] === answers[number]),
  ]
  update(questionnaire, {
    saved: form,
    sent: without(questionnaire.sent, settled),
    known: without(questionnaire.known, settled),
  })
}

/** Tells the clinic, by a message in the conversation. */
const announceCompletion = async ({id, formTitle, organizationId}: IndividualForm) => {
  const author = selectIndividual(currentState()) as MessageAuthor
  if (!author.id) return
  // What was left unsent in one workspace may arrive while another one's conversation is on screen.
  const isOpen = organizationId === sessionHolder.getOrganizationId()
  const dispatch = isOpen ? assertNonNull(getDispatch()) : (noOps as unknown as Dispatch)
  const text = getTranslate()('FORM_FORM_COMPLETED_TEXT', {formTitle, formId: id})
  const chat = individualChat({organizationId, individualId: author.id})
  await sendMessage(dispatch, chat, author, text, {meta: null})
  trackFormCompleted(author.id)
}

/** Saves until nothing new has come meanwhile. */
const saveAll = async (questionnaire: Questionnaire) => {
  try {
    for (let count = -1; count !== questionnaire.count; ) {
      count = questionnaire.count
      await saveOnce(questionnaire).catch(error => {
        if (count === questionnaire.count) throw error
      })
    }
  } finally {
    questionnaire.saving = undefined
  }

  const {saved, hasNews, uncertainUntil} = questionnaire
  questionnaire.hasNews = false
  const uncertainFor = uncertainUntil - Date.now()
  if (uncertainFor > 0) setTimeout(() => save(questionnaire).catch(ignoreError), uncertainFor)
  if (hasNews && toProgress(saved).isCompleted) announceCompletion(saved)
}

const save = (questionnaire: Questionnaire): Promise<void> => {
  questionnaire.saving ??= saveAll(questionnaire)
  return questionnaire.saving
}

/** Gives the last answer back to the field, unless that holds something newer. There it waits to be sent once more. */
const takeBack = (questionnaire: Questionnaire) => {
  const {lastSent = -1, sent, drafts, listeners} = questionnaire
  const text = sent[lastSent]
  // With nobody there to send it, it goes out when the app is used next.
  if (text === undefined || listeners.size === 0 || fieldOf(questionnaire).text) return
  const left = without(sent, [lastSent])
  update(questionnaire, {
    sent: left,
    drafts: {...drafts, [lastSent]: text},
    hasNews: numbersOf(left).length > 0,
  })
}

/** Answers the question that the field is meant for. The answer shows at once; fails when it can't be saved. */
export const sendAnswer = async (questionnaire: Questionnaire, text: string) => {
  const {number} = fieldOf(questionnaire)
  const {saved, sent, drafts, known, tried} = questionnaire
  const before = known[number] ?? [answerOf(saved, number)]
  tried.delete(number)
  questionnaire.count += 1
  update(questionnaire, {
    editing: undefined,
    drafts: without(drafts, [number]),
    sent: {...sent, [number]: text},
    known: {...known, [number]: [...before, text]},
    lastSent: number,
    hasNews: true,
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
    update(questionnaire, {saved: withLostAnswers(loaded, questionnaire.saved)})
    if (isDifferent(questionnaire.form, loaded)) save(questionnaire).catch(ignoreError)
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
