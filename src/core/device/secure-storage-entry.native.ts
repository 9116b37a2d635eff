import {deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store'

import {entriesIn} from './storage-entry'

// iPhones have refused values of more than 2,048 bytes, and two tokens can be longer than that.
const wholeParts = /.{1,2000}/g

const partKey = (key: string, index: number) => (index ? `${key}_${index}` : key)

const readParts = async (key: string) => {
  const parts: string[] = []
  for (;;) {
    const part = await getItemAsync(partKey(key, parts.length))
    if (part === null) return parts
    parts.push(part)
  }
}

/** From the last one on, so that an interrupted removal leaves none that nobody finds. */
const removePartsFrom = async (key: string, first: number) => {
  const {length} = await readParts(key)
  for (let index = length - 1; index >= first; index--) await deleteItemAsync(partKey(key, index))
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
      for (const [index, part] of parts.entries()) await setItemAsync(partKey(key, index), part)
      await removePartsFrom(key, parts.length)
    },
    removeItem: key => removePartsFrom(key, 0),
  },
  'secure storage item',
)
