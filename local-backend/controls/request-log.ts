/*
 * Keeps the latest calls in memory so that tests can look them up by path and person. A call is
 * added when it arrives, with secrets hidden from the start, and gets its status later, when its
 * answer goes out.
 */
import type {FastifyRequest} from 'fastify'
import {pathOf} from '../origin'

const MAX_REQUESTS = 5_000

interface LoggedRequest {
  method: string
  path: string
  query: unknown
  headers: unknown
  body: unknown
  /** Missing while the answer is under way. */
  status?: number
  personId?: string
}

/**
 * The whole name has to match, in any case: refreshToken is hidden, passCodeOptional is not.
 */
const isSecret = (name: string) =>
  name.toLowerCase() !== 'tokensubject' &&
  /^(authorization|cookie|passCode|oneTimePassword|activationCode|.*token|.*recaptcha.*)$/i.test(
    name,
  )

const hideSecrets = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(hideSecrets)
  if (!value || typeof value !== 'object') return value
  // A part of a form with files refers back to the whole form.
  if ('fieldname' in value) {
    // A file is logged by name and type without its content, a plain field by its value. Returning
    // here also keeps the recursion from running in circles.
    const {filename, mimetype, value: text} = value as Record<string, unknown>
    return filename === undefined ? text : {filename, mimetype}
  }
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [
      name,
      isSecret(name) ? 'hidden' : hideSecrets(member),
    ]),
  )
}

export const createRequestLog = () => {
  let requests: LoggedRequest[] = []
  // Holds the same objects as the list, so a status set through it shows up there. Its weak keys
  // do not keep finished requests in memory.
  const unanswered = new WeakMap<FastifyRequest, LoggedRequest>()

  return {
    add: (request: FastifyRequest, personId: string | undefined) => {
      const {method, query, headers, body} = request
      const logged = {
        method,
        path: pathOf(request),
        query: hideSecrets(query),
        headers: hideSecrets(headers),
        body: hideSecrets(body),
        personId,
      }
      unanswered.set(request, logged)
      // With the list full, slice(-4999) drops the oldest entry before the new one is added, so
      // there are never more than 5,000.
      requests = [...requests.slice(1 - MAX_REQUESTS), logged]
    },
    answer: (request: FastifyRequest, status: number) => {
      const logged = unanswered.get(request)
      if (logged) logged.status = status
    },
    find: (path: RegExp, personId: string | undefined) =>
      requests.filter(
        request => path.test(request.path) && (!personId || request.personId === personId),
      ),
    clear: () => {
      requests = []
    },
  }
}
