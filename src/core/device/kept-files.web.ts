// The address of a picked file ends with its page. What somebody is still writing may need the file after a reload.

const name = 'zuvo-draft-files'
/** Missing where the page has no secure address. */
const open = async () => globalThis.caches?.open(name)
/** As if it were a page of this site. */
const toKey = (address: string) => `/${encodeURIComponent(address)}`

export const keepFile = async (address: string, file: Blob, login?: string | null) =>
  (await open())?.put(toKey(address), new Response(file, {headers: {login: login ?? ''}}))

export const readFile = async (address: string) =>
  (await (await open())?.match(toKey(address)))?.blob()

export const removeFile = async (address: string) => (await open())?.delete(toKey(address))

/** All, or those of one login: another person may be writing in the next tab. What names none is from an older version. */
export const removeAllFiles = async (login?: string | null) => {
  if (login === undefined) return globalThis.caches?.delete(name)
  const cache = await open()
  for (const key of (await cache?.keys()) ?? []) {
    const owner = (await cache?.match(key))?.headers.get('login')
    if (!owner || owner === login) await cache?.delete(key)
  }
}
