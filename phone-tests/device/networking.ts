/*
 * Carries the app's requests to the local backend and brings the answers back as the events React
 * Native's `fetch` listens for. A request is brought into one shape for both systems, its address
 * is turned to the backend, and its body is put together from text, form parts or a blob.
 * Response, data and completion are then told in this order. Contents asked for as blobs stay here
 * in a map, which the blob and file reader modules share, and the app holds only their ids.
 */
import {
  apiEndpoint,
  stockPhotos,
  strapiApi,
  translationsEndpoint,
} from '@/core/settings/environment'
import type {Foreign} from './engine'

/**
 * Only the part before the language is compared, so one pair of addresses serves all languages.
 */
const [beforeLanguage = ''] = translationsEndpoint('production').split('{lng}')
const [localBeforeLanguage = ''] = translationsEndpoint('development').split('{lng}')
const localBackend = apiEndpoint('development')

/** The app is that of the stores, but the local backend plays its servers: these in folders, all others at its root. */
const folders = [
  [beforeLanguage, localBeforeLanguage],
  [strapiApi('production'), strapiApi('development')],
  [stockPhotos('production').address, stockPhotos('development').address],
] as const

const toLocal = (url: string) => {
  // Without a matching folder only the origin is exchanged, and a path such as `/meetings?day=1`
  // stays as it is.
  const [server, folder] = folders.find(([server]) => url.startsWith(server)) ?? [
    new URL(url).origin,
    localBackend,
  ]
  return url.replace(server, folder)
}

/**
 * Holds either text or the address of a file. If `string` is there it wins, even when it is empty.
 */
interface Part {
  headers: Record<string, string> | [string, string][]
  string?: string
  uri?: string
}

/** The app's own drawings, and whatever somebody has picked. */
const readFile = (uri = '') => (uri.endsWith('.svg') ? '<svg />' : `the file ${uri}`)

/**
 * The boundary is the fixed word `part`, the same that `ask` names in the content type. Each part
 * is its boundary, its headers, an empty line and its content, and `--part--` closes the form.
 */
const toForm = (parts: Part[]) => {
  const chunks = parts.flatMap(({headers, string, uri}) => [
    '--part\r\n',
    ...(Array.isArray(headers) ? headers : Object.entries(headers)).map(
      ([name, value]) => `${name}: ${value}\r\n`,
    ),
    '\r\n',
    string ?? readFile(uri),
    '\r\n',
  ])
  return Buffer.concat([...chunks, '--part--\r\n'].map(chunk => Buffer.from(chunk)))
}

/** How the phone asks servers: React Native's own `fetch`, forms and files run above it. */
export const createNetworking = (emit: (event: string, data: unknown[]) => void) => {
  const blobs = new Map<string, Buffer>()
  // Lets an abort find its request by number. Entries are removed when the request is over,
  // however it ended.
  const running = new Map<number, AbortController>()
  // Counts blobs and requests together, so numbers have gaps but none is given twice.
  let count = 0

  const toBody = ({string, formData, blob, base64}: Foreign) => {
    if (formData) return toForm(formData)
    if (blob) return blobs.get(blob.blobId)
    return base64 ? Buffer.from(base64, 'base64') : string
  }
  const keep = (content: Buffer) => {
    const blobId = `blob-${++count}`
    blobs.set(blobId, content)
    return {blobId, offset: 0, size: content.length}
  }
  const ask = ({url, method, headers, data}: Foreign, signal: AbortSignal) =>
    url.startsWith('file:')
      ? new Response(readFile(url))
      : fetch(toLocal(url), {
          method,
          headers: {
            ...headers,
            ...(data.formData && {'content-type': 'multipart/form-data; boundary=part'}),
          },
          body: toBody(data),
          signal,
        })
  const send = async (id: number, request: Foreign) => {
    const controller = new AbortController()
    running.set(id, controller)
    try {
      const answer = await ask(request, controller.signal)
      const {status, headers} = answer
      emit('didReceiveNetworkResponse', [id, status, Object.fromEntries(headers), request.url])
      const content = Buffer.from(await answer.arrayBuffer())
      const encoding = request.responseType === 'base64' ? 'base64' : 'utf8'
      // For a blob only the id, offset and size are sent, and the content stays in `blobs`.
      emit('didReceiveNetworkData', [
        id,
        request.responseType === 'blob' ? keep(content) : content.toString(encoding),
      ])
      emit('didCompleteNetworkResponse', [id, null, false])
    } catch (error) {
      // An aborted request ends silently. Any other failure completes it with the error as text,
      // so that the app's `fetch` does not wait forever.
      if (!controller.signal.aborted) emit('didCompleteNetworkResponse', [id, String(error), false])
    }
    running.delete(id)
  }

  return {
    Networking: {
      /** Android and iOS pass on the same in their own ways. */
      sendRequest: (...args: Foreign[]) => {
        // An object in front means that the app expects to be told the number of its request.
        // Otherwise it brings its own among the arguments.
        if (typeof args[0] === 'object') {
          const [request, tellId] = args
          // The app must know the number before the first event bears it. `send` emits only after
          // it has waited for an answer.
          tellId(++count)
          return send(count, request)
        }
        const [method, url, id, headers, data, responseType] = args
        return send(id, {method, url, headers: Object.fromEntries(headers), data, responseType})
      },
      abortRequest: (id: number) => running.get(id)?.abort(),
    },
    BlobModule: {
      getConstants: () => ({BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs'}),
      // Joins texts and earlier blobs in their order under an id the app has chosen. A blob that
      // is no longer kept adds no bytes.
      createFromParts: (parts: Foreign[], id: string) =>
        blobs.set(
          id,
          Buffer.concat(
            parts.map(({type, data}) =>
              type === 'string' ? Buffer.from(data) : (blobs.get(data.blobId) ?? Buffer.alloc(0)),
            ),
          ),
        ),
      release: (id: string) => blobs.delete(id),
    },
    FileReaderModule: {
      readAsText: async ({blobId}: Foreign) => blobs.get(blobId)?.toString('utf8'),
      readAsDataURL: async ({blobId, type}: Foreign) =>
        `data:${type};base64,${blobs.get(blobId)?.toString('base64')}`,
    },
  }
}
