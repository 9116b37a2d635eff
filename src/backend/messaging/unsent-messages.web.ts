import {noOps} from '@/core/async/do-nothing'
import {createQueue} from '@/core/async/queue'
import {newUuid} from '@/core/device/new-uuid'
import {logger} from '@/core/logger'
import type {UnsentMessage} from './unsent-message'

// What is being sent when a page is closed or loaded anew. The browser's database takes files, too.

type Stored = UnsentMessage & {tab: string}

/** As long as a tab is open, it takes care of its own messages: the others see that by its lock. */
const tab = `zuvo-tab-${newUuid()}`
let isLocked = false
const lock = () => {
  if (!isLocked) navigator.locks?.request(tab, () => new Promise(noOps))
  isLocked = true
}

const result = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

const completed = (transaction: IDBTransaction) =>
  new Promise((resolve, reject) => {
    transaction.oncomplete = resolve
    transaction.onabort = () => reject(transaction.error)
  })

const openDatabase = () => {
  const opening = indexedDB.open('zuvo-unsent-messages')
  opening.onupgradeneeded = () => opening.result.createObjectStore('messages', {keyPath: 'id'})
  return result(opening)
}

const inTurn = createQueue()

/** Without a database, a message lives as long as its page. */
const useStore = <T>(task: (store: IDBObjectStore) => Promise<T>) =>
  inTurn(async () => {
    if (!globalThis.indexedDB) return undefined
    try {
      const database = await openDatabase()
      const transaction = database.transaction('messages', 'readwrite')
      const done = await task(transaction.objectStore('messages'))
      await completed(transaction)
      database.close()
      return done
    } catch (error) {
      logger.warn(`Could not use the store of unsent messages: ${error}`)
      return undefined
    }
  })

export const keepUnsent = (message: UnsentMessage) => {
  lock()
  return useStore(store => result(store.put({...message, tab})))
}

export const removeUnsent = (id: string) => useStore(store => result(store.delete(id)))

export const removeAllUnsent = () => useStore(store => result(store.clear()))

/** Those of a conversation that a closed page has left. They are this page's now. */
export const takeUnsent = async (chat: string): Promise<UnsentMessage[]> => {
  lock()
  const {held = []} = (await navigator.locks?.query()) ?? {}
  const openTabs = held.map(({name}) => name)
  const taken = await useStore(async store => {
    const all = (await result(store.getAll())) as Stored[]
    const left = all.filter(message => message.chat === chat && !openTabs.includes(message.tab))
    for (const message of left) store.put({...message, tab})
    return left
  })
  return taken ?? []
}
