import AsyncStorage from '@react-native-async-storage/async-storage'
import {deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store'

import {newUuid} from './new-uuid'
import {isIOS} from './platform'
import {createStorageEntry, entriesIn} from './storage-entry'

// An iPhone keeps secrets when the app is deleted, and can't list them. So whoever installs the app anew gets another place
// for them, and finds none of the old. All installations from before that have some setting in the ordinary store: they
// keep the common place.
const place = createStorageEntry<{keychainService?: string}>('secretsPlace')
const findPlace = async () => {
  const isNew = isIOS && (await AsyncStorage.getAllKeys()).length === 0
  if (isNew) await place.set({keychainService: newUuid()})
  return (await place.get()) ?? {}
}
/** Looked for at the start of the app, before a new installation has stored anything. */
const options = findPlace()

// iPhones have refused values of more than 2,048 bytes, and two tokens can be longer than that.
const wholeParts = /.{1,2000}/g

const partKey = (key: string, index: number) => (index ? `${key}_${index}` : key)

const readParts = async (key: string) => {
  const parts: string[] = []
  for (;;) {
    const part = await getItemAsync(partKey(key, parts.length), await options)
    if (part === null) return parts
    parts.push(part)
  }
}

/** From the last one on, so that an interrupted removal leaves none that nobody finds. */
const removePartsFrom = async (key: string, first: number) => {
  const {length} = await readParts(key)
  for (let index = length - 1; index >= first; index--) {
    await deleteItemAsync(partKey(key, index), await options)
  }
}

/** One letter, one byte. */
const toAscii = (json: string) =>
  json.replace(/[^ -~]/g, char => `\\u${char.charCodeAt(0).toString(16).padStart(4, '0')}`)

/** One JSON value of the device's store for secrets. */
export const createSecureStorageEntry = entriesIn(
  {
    getItem: async key => (await readParts(key)).join('') || null,
    async setItem(key, json) {
      const parts = toAscii(json).match(wholeParts) ?? []
      for (const [index, part] of parts.entries()) {
        await setItemAsync(partKey(key, index), part, await options)
      }
      await removePartsFrom(key, parts.length)
    },
    removeItem: key => removePartsFrom(key, 0),
  },
  'secure storage item',
)
