import {failLoudly} from '@/core/assert'
import {askAgain} from '@/core/async/ask-again'
import {fetchInTime} from '@/core/async/fetch-in-time'
import {fetchWithProgress} from '@/core/async/fetch-with-progress'
import {toServedPath} from '@/core/text/served-path'
import {toPathSegment} from '@/core/text/to-path-segment'
import {type Codec, plain, type RecordOf, text, withoutNulls} from './codec'
import {Refusal} from './refusal'
import {createForm} from './upload-form'

export interface Configuration {
  basePath: string
  accessToken?: (scheme: string, scopes: string[]) => string | Promise<string>
  headers?: Record<string, string>
  /** Runs after a 403, before the call is sent once more: servers answer an expired token with it. */
  onForbidden?: () => Promise<unknown>
}

const toRefusal = async (response: Response) =>
  new Refusal(response.status, (await response.json().catch(() => undefined)) ?? {})

/** Where there is nothing to tell, some servers answer with nothing at all. */
const readAnswer = async (response: Response) => {
  const content = await response.text()
  return content ? withoutNulls(JSON.parse(content)) : undefined
}

/** The login page of a Wi-Fi answers for every address, and with success. */
const isPage = async (response: Response) =>
  response.headers.get('content-type')?.startsWith('text/html') &&
  (await response.text()).trimStart().startsWith('<')

/** Browsers send the file's data; phones name a local file, which the platform reads itself. */
export type FormFile = Blob | {uri: string; name: string; type: string}

interface Parameter extends Codec<unknown> {
  place: 'path' | 'query' | 'header' | 'body' | 'form'
  headerName?: string
  isServed?: boolean
  isOptional?: boolean
}
type Parameters = Record<string, Parameter>

const inPath = {...text, place: 'path'} as const
/** A path that the server has given, which may have several parts. */
export const servedPath = {...inPath, isServed: true} as const
export const inHeader = {...text, place: 'header'} as const
export const inQuery = <T>(codec: Codec<T>) => ({...codec, place: 'query'}) as const
export const inBody = <T>(codec: Codec<T>) => ({...codec, place: 'body'}) as const
/** For servers that want a body where there is nothing to say. */
export const nullBody = {
  ...inBody({read: () => null, write: () => null}),
  isOptional: true,
} as const
/** A field of a form, which takes files, too. A list makes a field for each item. */
export const inForm = <T>(codec: Codec<T>) => ({...codec, place: 'form'}) as const
export const asFile = inForm(plain<FormFile>())

type Route = `${'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'} ${string}`
type InPath<R> = R extends `${string}{${infer Name}}${infer Rest}`
  ? Record<Name, typeof inPath> & InPath<Rest>
  : Record<never, never>

const parametersInPath = (route: string) =>
  Object.fromEntries(Array.from(route.matchAll(/{(\w+)}/g), ([, name]) => [name, inPath]))

interface Operation<P extends Parameters = Parameters, A = unknown> {
  route: Route
  parameters: P
  answer?: Codec<A>
  tokenScheme?: string
  /** What it ends or deletes is gone when the server doesn't find it: the answer to an earlier try was lost. */
  isRemoval?: boolean
}

/** One call of a server: where it goes, what the caller gives beside the names in its path, what comes back. */
export const operationWith =
  (tokenScheme?: string) =>
  <R extends Route, P extends Parameters, A = void>(
    route: R,
    parameters: P,
    answer?: Codec<A>,
  ): Operation<InPath<R> & P, A> => ({
    route,
    parameters: {...parametersInPath(route), ...parameters} as InPath<R> & P,
    answer,
    tokenScheme,
    isRemoval: route.startsWith('DELETE'),
  })

export const operation = operationWith('passCodeToken')
export const publicOperation = operationWith()

export class RequiredError extends Error {
  constructor(
    readonly field: string,
    operationName: string,
  ) {
    super(
      `Required parameter requestParameters.${field} was null or undefined when calling ${operationName}.`,
    )
  }
}

type Values = Record<string, unknown>

/** What is given here but missing in the table would never be sent, and nobody would notice. */
const assertAllSent = (name: string, given: unknown, sent: unknown) => {
  if (given === sent || typeof given !== 'object') return
  for (const [field, value] of Object.entries(given ?? {})) {
    if (value === undefined) continue
    const written = (sent as Values)[field]
    if (written === undefined) failLoudly(`The table of ${name} has no ${field}.`)
    assertAllSent(name, value, written)
  }
}

const toRequest = (name: string, {route, parameters}: Operation, values: Values) => {
  const [method = '', template = ''] = route.split(' ')
  const headers: Record<string, string> = {}
  const query: string[] = []
  let path = template
  let body: string | undefined
  let form: FormData | undefined
  const sent: Values = {}

  for (const [field, parameter] of Object.entries(parameters)) {
    if (values[field] == null && !parameter.isOptional) throw new RequiredError(field, name)
    const value = parameter.write(values[field])
    sent[field] = value
    if (parameter.place === 'body') {
      headers['Content-Type'] = 'application/json'
      body = JSON.stringify(value)
    }
    if (value == null) continue
    if (parameter.place === 'path') {
      const part = parameter.isServed
        ? toServedPath(String(value))
        : toPathSegment(String(value), field)
      path = path.replace(`{${field}}`, () => part)
    }
    if (parameter.place === 'query') query.push(`${field}=${encodeURIComponent(String(value))}`)
    if (parameter.place === 'header') headers[parameter.headerName ?? field] = String(value)
    if (parameter.place === 'form') {
      form ??= createForm()
      for (const part of [value].flat()) form.append(field, part as Blob)
    }
  }
  if (__DEV__) assertAllSent(name, values, sent)
  const address = query.length ? `${path}?${query.join('&')}` : path
  return {address, method, headers, body: form ?? body}
}

type Operations = Record<string, Operation>
/** Hears how many percent of a form have gone out. */
type OnProgress = (percent: number) => void
type Call<O> =
  O extends Operation<infer P, infer A>
    ? keyof P extends never
      ? () => Promise<A>
      : (requestParameters: RecordOf<P>, onProgress?: OnProgress) => Promise<A>
    : never

/** A class with one method for each operation. A refused call rejects with a `Refusal`. */
export const createApi = <O extends Operations>(operations: O) => {
  const call = async (
    configuration: Configuration,
    name: string,
    values: Values = {},
    onProgress?: OnProgress,
  ) => {
    const {tokenScheme, answer, isRemoval, ...operation} = operations[name] as Operation
    const {address, method, headers, body} = toRequest(name, operation, values)
    const sendOnce = async () => {
      const token = tokenScheme && (await configuration.accessToken?.(tokenScheme, []))
      if (token) headers.Authorization = `Bearer ${token}`
      const request = {method, headers: {...configuration.headers, ...headers}}
      const url = configuration.basePath + address
      return onProgress && body instanceof FormData
        ? fetchWithProgress(url, {...request, body}, onProgress)
        : fetchInTime(url, {...request, body})
    }
    const send = () => (method === 'GET' ? askAgain(sendOnce) : sendOnce())
    let response = await send()
    if (response.status === 403 && tokenScheme && configuration.onForbidden) {
      await configuration.onForbidden()
      response = await send()
    }
    if (response.status === 404 && isRemoval) return
    if (!response.ok) throw await toRefusal(response)
    if (!answer) {
      if (await isPage(response)) throw new Error(`${name} has not reached the server.`)
      return
    }
    const result = answer.read(await readAnswer(response))
    // A login that is renewed with nothing would be lost.
    if (result === undefined) throw new Error(`The answer to ${name} is empty.`)
    return result
  }

  class Api {
    constructor(configuration: Configuration) {
      for (const name of Object.keys(operations)) {
        const method = (values?: Values, onProgress?: OnProgress) =>
          call(configuration, name, values, onProgress)
        Object.assign(this, {[name]: method})
      }
    }
  }
  return Api as unknown as new (
    configuration: Configuration,
  ) => {[Name in keyof O]: Call<O[Name]>}
}
