import AsyncStorage from '@react-native-async-storage/async-storage'

import {logger} from './logger'
import {newUuid} from './new-uuid'

/** One JSON value of the device's key-value store. */
export const createStorageEntry = <T>(key: string = newUuid()) => {
  if (typeof key !== 'string' || !key) throw new Error('Expected a non-empty string key')
  return {
    getStorageKey: () => key,
    /** An absent item reads as an empty object, an unreadable one as null. */
    async get(): Promise<Partial<T> | null> {
      try {
        return JSON.parse((await AsyncStorage.getItem(key)) ?? '{}')
      } catch (error) {
        logger.info(`Failed to fetch storage  ${key}, error: ${error}`)
        return null
      }
    },
    set: (value: T) => AsyncStorage.setItem(key, JSON.stringify(value)),
    remove: () => AsyncStorage.removeItem(key),
  }
}

/** The members of a stored object, one by one. */
export const createStorage = <T extends object>(key: string) => {
  const entry = createStorageEntry<T>(key)
  return {
    get: async <K extends keyof T>(name: K) => (await entry.get())?.[name],
    set: async <K extends keyof T>(name: K, value: T[K]) =>
      entry.set({...(await entry.get()), [name]: value} as T),
  }
}
