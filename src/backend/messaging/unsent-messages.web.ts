import {getOwnLoginId} from '@/backend/session/stored-logins'
import {ignoreError, noOps} from '@/core/async/do-nothing'
import {newUuid} from '@/core/device/new-uuid'
import {logger} from '@/core/logger'
import {inDatabase, result} from './unsent-database'
import type {UnsentMessage} from './unsent-message'

// What is being sent when a page is closed or loaded anew. The browser's database takes files, but also its time. A text
// is kept in the instant in which its draft ends, so that whoever closes the page right after "Send" loses nothing.

type Stored = UnsentMessage & {tab: string; login?: string | null}

/** As long as a tab is open, it takes care of its own messages: the others see that by its lock. */
const tab = `zuvo-tab-${newUuid()}`
let isLocked = false
const lock = () => {
  if (!isLocked) navigator.locks?.request(tab, () => new Promise(noOps))
  isLocked = true
}

const prefix = 'unsentMessage:'

/** Kept where the browser answers at once. */
const texts = {
  keep: (message: Stored) => localStorage.setItem(prefix + message.id, JSON.stringify(message)),
  remove: (id: string) => localStorage.removeItem(prefix + id),
  getAll: () =>
    Object.entries(localStorage).flatMap(([key, text]): Stored[] =>
      key.startsWith(prefix) ? [JSON.parse(text)] : [],
    ),
}

const keep = (message: Stored) => {
  try {
    if (!message.file) return texts.keep(message)
  } catch (error) {
    logger.warn(`There is no room for an unsent text: ${error}`)
  }
  return inDatabase(store => result(store.put(message)))
}

export const keepUnsent = async (message: UnsentMessage) => {
  lock()
  await keep({...message, tab, login: getOwnLoginId()})
}

export const removeUnsent = async (id: string) => {
  texts.remove(id)
  await inDatabase(store => result(store.delete(id)))
}

/** All, or those of one login: another person may be writing in the next tab. What names none is from an older version. */
export const removeAllUnsent = async (login?: string | null) => {
  const isMeant = (message: Stored) =>
    login === undefined || !message.login || message.login === login
  for (const message of texts.getAll()) if (isMeant(message)) texts.remove(message.id)
  await inDatabase(async store => {
    const stored: Stored[] = await result(store.getAll())
    for (const message of stored) if (isMeant(message)) store.delete(message.id)
  })
}

/** Firefox can't read a stored file any more once it is stored anew, so this page's is a copy. */
const withOwnFile = async (message: Stored): Promise<Stored> => {
  const {file} = message
  if (!(file instanceof File)) return message
  const content = await file.arrayBuffer().catch(ignoreError)
  return content ? {...message, file: new File([content], file.name, {type: file.type})} : message
}

/** Those of a conversation that a closed page has left, oldest first. They are this page's now. */
export const takeUnsent = async (chat: string): Promise<UnsentMessage[]> => {
  lock()
  const {held = []} = (await navigator.locks?.query()) ?? {}
  const openTabs = held.map(({name}) => name)
  const files = ((await inDatabase(store => result(store.getAll()))) ?? []) as Stored[]
  const left = [...texts.getAll(), ...files]
    .filter(message => message.chat === chat && !openTabs.includes(message.tab))
    .sort((a, b) => (a.id < b.id ? -1 : 1))
  const taken = await Promise.all(left.map(withOwnFile))
  for (const message of taken) keepUnsent(message)
  return taken
}
