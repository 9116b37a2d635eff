// The address of a picked file ends with its page. What somebody is still writing may need the file after a reload.

const name = 'zuvo-draft-files'
/** Missing where the page has no secure address. */
const open = async () => globalThis.caches?.open(name)
/** As if it were a page of this site. */
const toKey = (address: string) => `/${encodeURIComponent(address)}`

export const keepFile = async (address: string, file: Blob) =>
  (await open())?.put(toKey(address), new Response(file))

export const readFile = async (address: string) =>
  (await (await open())?.match(toKey(address)))?.blob()

export const removeFile = async (address: string) => (await open())?.delete(toKey(address))

export const removeAllFiles = async () => globalThis.caches?.delete(name)
