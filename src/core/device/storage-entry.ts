import AsyncStorage from '@react-native-async-storage/async-storage'

import {logger} from '@/core/logger'
import {newUuid} from './new-uuid'

/** A place on the device that keeps texts by key. */
interface TextStore {
  getItem: (key: string) => Promise<string | null>
  setItem: (key: string, text: string) => Promise<void>
  removeItem: (key: string) => Promise<void>
}

/** Gives a function that makes entries of the store, each for one JSON value. */
export const entriesIn =
  (store: TextStore, storeName: string) =>
  <T>(key: string = newUuid()) => {
    if (typeof key !== 'string' || !key) throw new Error('Expected a non-empty string key')
    return {
      getStorageKey: () => key,
      /** An absent item reads as an empty object, an unreadable one as null. */
      async get(): Promise<Partial<T> | null> {
        try {
          return JSON.parse((await store.getItem(key)) ?? '{}')
        } catch (error) {
          logger.info(`Failed to fetch ${storeName}  ${key}, error: ${error}`)
          return null
        }
      },
      set: (value: T) => store.setItem(key, JSON.stringify(value)),
      remove: () => store.removeItem(key),
    }
  }

export const createStorageEntry = entriesIn(AsyncStorage, 'storage')

/** The members of a stored object, one by one. */
export const createStorage = <T extends object>(key: string) => {
  const entry = createStorageEntry<T>(key)
  return {
    get: async <K extends keyof T>(name: K) => (await entry.get())?.[name],
    set: async <K extends keyof T>(name: K, value: T[K]) =>
      entry.set({...(await entry.get()), [name]: value} as T),
  }
}
