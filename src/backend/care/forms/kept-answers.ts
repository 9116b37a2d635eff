import {ignoreError} from '@/core/async/do-nothing'
import {createQueue} from '@/core/async/queue'
import {createStorageEntry} from '@/core/device/storage-entry'

/** By the numbers of the questions. */
export type Answers = Record<number, string>

/** What a patient has written in a form and the server may not have yet. It outlives the screen and the app. */
export interface KeptAnswers {
  /** Typed, but not sent. */
  drafts: Answers
  sent: Answers
  /**
   * All that these questions have been answered with as far as this device knows. Any other answer on the server was
   * given elsewhere, and later.
   */
  known: Record<number, string[]>
}

const entry = createStorageEntry<Record<string, KeptAnswers>>('unsentAnswers')
const inTurn = createQueue()

const read = async () => ((await entry.get()) ?? {}) as Record<string, KeptAnswers>

const isEmpty = (answers: Answers) => Object.keys(answers).length === 0

/** Keeps what a form has left. Without a working store it lives as long as the app runs. */
export const keepAnswers = (form: string, {drafts, sent, known}: KeptAnswers) =>
  inTurn(async () => {
    const {[form]: _, ...others} = await read()
    const isDone = isEmpty(drafts) && isEmpty(sent)
    await entry.set(isDone ? others : {...others, [form]: {drafts, sent, known}})
  }).catch(ignoreError)

export const readAnswers = async (form: string) => (await inTurn(read))[form]

/** The forms with answers that were sent and may not have arrived. */
export const findUnsentForms = async () =>
  Object.entries(await inTurn(read))
    .filter(([, {sent}]) => !isEmpty(sent))
    .map(([form]) => form)

export const removeAllAnswers = () => inTurn(entry.remove).catch(ignoreError)
