import {createQueue} from '@/core/async/queue'
import {logger} from '@/core/logger'

/** What a request of the browser's database gives. */
export const result = <T>(request: IDBRequest<T>) =>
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

/** Works on the stored messages, one task after another. Without a database, a message lives as long as its page. */
export const inDatabase = <T>(task: (store: IDBObjectStore) => Promise<T>) =>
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
