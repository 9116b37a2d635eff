/*
 * Carries failures from where they are noticed to the answer. Code throws a Refusal, directly or
 * through found, and one of two handlers turns it into a reply. Both handlers first pass the error
 * through toRefusal, so errors of other kinds get a status and a code as well. They differ in the
 * shape of the answer.
 */
import {STATUS_CODES} from 'node:http'
import type {FastifyError, FastifyReply, FastifyRequest} from 'fastify'
import {html, sendPage} from './page'
import {languageOf, write} from './wording'

/** Ends a request with a status and the error code that the app tells apart. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly errorCode: string,
    /** Further members of the answer. */
    readonly details: Record<string, unknown> = {},
  ) {
    super(errorCode)
  }
}

/**
 * Only undefined counts as missing; null, 0 and an empty text are returned as they are.
 */
export const found = <T>(record: T | undefined, errorCode = 'NOT_FOUND'): T => {
  if (record === undefined) throw new Refusal(404, errorCode)
  return record
}

/**
 * A Refusal passes unchanged. Other errors keep their own status or get 500: one with 400 becomes
 * INVALID_INPUT, one without a status is logged and becomes INTERNAL_ERROR.
 */
const toRefusal = (error: FastifyError | Refusal) => {
  if (error instanceof Refusal) return error
  const status = error.statusCode ?? 500
  // People may leave while they upload.
  if (status >= 500 && error.code !== 'ECONNRESET') console.error(error)
  return new Refusal(status, status >= 500 ? 'INTERNAL_ERROR' : 'INVALID_INPUT', {
    message: error.message,
  })
}

/** "Bad Request" becomes "BAD_REQUEST". */
const statusName = (status: number) => STATUS_CODES[status]?.toUpperCase().replaceAll(' ', '_')

export const apiError = (status: number, errorCode: string) => ({
  apierror: {status: statusName(status), errorCode},
})

/** For people: links to pages reach patients by SMS. */
const sendBrokenLink = (request: FastifyRequest, reply: FastifyReply) => {
  const language = languageOf(request)
  const title = write(language, 'brokenLink')
  return sendPage(
    reply,
    title,
    html`<h1>${title}</h1><p>${write(language, 'askForNewLink')}</p>`,
    language,
  )
}

export const answerWithErrorCode = (
  error: FastifyError,
  request: FastifyRequest,
  reply: FastifyReply,
) => {
  const {status, errorCode, details} = toRefusal(error)
  // Routes marked as pages are opened by people in a browser, so they get readable HTML with the
  // same status instead of JSON.
  if (request.routeOptions.config.isPage) return sendBrokenLink(request, reply.code(status))
  return reply.code(status).send({errorCode, ...details})
}

export const answerWithApiError = (error: FastifyError, _: FastifyRequest, reply: FastifyReply) => {
  const {status, errorCode, details} = toRefusal(error)
  // Further details stand beside the apierror member, not inside it.
  return reply.code(status).send({...apiError(status, errorCode), ...details})
}
