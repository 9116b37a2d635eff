import {fetchInTime} from '@/core/async/fetch-in-time'
import {fetchWithProgress} from '@/core/async/fetch-with-progress'
import {createError} from './http-error'

type Headers = Record<string, string>

/** Asks for an analytics report of the outcome. */
export interface Metrics {
  event: string
  /** Who makes the call, or null. Without this member there is no report. */
  userId?: string | null
  properties?: Record<string, string | number>
}

/** What happens around a request. `options` holds the hooks of everyday calls. */
export interface RequestOptions {
  onRequest?: (headers: Headers) => Headers
  /** Runs after a 403, before the request is sent once more. */
  onForbidden?: () => Promise<unknown>
  onResponse?: (metrics?: Metrics) => void
  /** What it throws is what the request fails with. */
  onError?: (error: unknown, metrics?: Metrics) => void
  /** Hears how many percent of an upload have gone out. */
  onProgress?: (percent: number) => void
  metrics?: Metrics
}

export const CONTENT_TYPE_KEY = 'content-type'
const jsonContentType = 'application/json; charset=utf-8'

const parseBody = (text: string, {status}: Response) => {
  try {
    return JSON.parse(text)
  } catch (error) {
    // Many calls are answered by an empty 200.
    if (status === 200) return null
    throw error
  }
}

const decode = async (response: Response) => {
  const contentType = response.headers.get(CONTENT_TYPE_KEY)
  if (contentType === 'application/octet-stream') {
    const content = await response.blob()
    if (response.ok) return URL.createObjectURL(content)
    throw createError(response, content)
  }
  const text = await response.text()
  const isText = contentType === 'text/plain;charset=UTF-8'
  const body = isText ? text : parseBody(text, response)
  if (response.ok) return body
  throw createError(response, body, !isText && body ? JSON.stringify(body) : undefined)
}

const withoutBody = ['GET', 'HEAD', 'DELETE']

/** Gives a function that sends requests of one method. Uploads name their own headers and send the form as it is. */
export const createRequest =
  ({method = 'GET', headers = {[CONTENT_TYPE_KEY]: jsonContentType} as Headers} = {}) =>
  async <Answer>(
    url: string,
    data: unknown = null,
    {onRequest, onForbidden, onResponse, onError, onProgress, metrics}: RequestOptions = {},
  ): Promise<Answer> => {
    const isJson = headers[CONTENT_TYPE_KEY] === jsonContentType
    const body = isJson ? JSON.stringify(data) : (data as FormData)
    const send = () => {
      const sent = onRequest ? onRequest(headers) : headers
      if (onProgress && body instanceof FormData) {
        return fetchWithProgress(url, {method, headers: sent, body}, onProgress)
      }
      return fetchInTime(url, {
        method,
        headers: sent,
        body: withoutBody.includes(method) ? undefined : body,
      })
    }
    try {
      let response = await send()
      if (response.status === 403 && onForbidden) {
        await onForbidden()
        response = await send()
      }
      // The answer to an earlier try was lost.
      const isGone = method === 'DELETE' && response.status === 404
      const answer = isGone ? null : await decode(response)
      onResponse?.(metrics)
      return answer
    } catch (error) {
      onError?.(error, metrics)
      throw error
    }
  }

export const getRequest = createRequest()
export const postRequest = createRequest({method: 'POST'})
/** Without a content type of ours, the platform adds one that says where the parts of the form begin. */
export const postForm = createRequest({method: 'POST', headers: {}})
export const putRequest = createRequest({method: 'PUT'})
export const patchRequest = createRequest({method: 'PATCH'})
export const deleteRequest = createRequest({method: 'DELETE'})
