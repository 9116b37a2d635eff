import {ignoreError} from '@/core/async/do-nothing'
import {createQueue} from '@/core/async/queue'
import {createStorageEntry} from '@/core/device/storage-entry'
import type {OwnAnswer, OwnAnswers} from './merge-answers'

// What patients have written outlives the screen and the app.

const entry = createStorageEntry<Record<string, OwnAnswers>>('ownAnswers')
const inTurn = createQueue()

const read = async () => ((await entry.get()) ?? {}) as Record<string, OwnAnswers>

const isSent = ({sent}: OwnAnswer) => sent !== undefined
const isLeft = (answer: OwnAnswer) => isSent(answer) || answer.draft !== undefined

/** Keeps what has changed: another tab may have answered other questions. Without a working store it does nothing. */
export const keepAnswers = (form: string, changed: OwnAnswers) =>
  inTurn(async () => {
    const {[form]: kept, ...others} = await read()
    const left = Object.entries({...kept, ...changed}).filter(([, answer]) => isLeft(answer))
    await entry.set(left.length ? {...others, [form]: Object.fromEntries(left)} : others)
  }).catch(ignoreError)

export const readAnswers = async (form: string) => (await inTurn(read))[form]

/** The forms with answers that were sent and may not have arrived. */
export const findUnsentForms = async () =>
  Object.entries(await inTurn(read))
    .filter(([, answers]) => Object.values(answers).some(isSent))
    .map(([form]) => form)

export const removeAllAnswers = () => inTurn(entry.remove).catch(ignoreError)
