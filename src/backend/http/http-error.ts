/** The server refused a request. */
export class HttpError extends Error {
  name = 'HttpError'

  constructor(
    readonly statusCode: number,
    readonly statusText: string,
    /** The decoded body of the answer. */
    readonly response?: unknown,
    /** The server's reason, as JSON text. */
    readonly reason?: string,
  ) {
    super(`${statusCode} ${statusText}`)
  }
}

export class HttpClientError extends HttpError {
  name = 'HttpClientError'
}

export class HttpServerError extends HttpError {
  name = 'HttpServerError'
}

const errorsByClass: Record<number, typeof HttpError> = {4: HttpClientError, 5: HttpServerError}

export const createError = ({status, statusText}: Response, body: unknown, reason?: string) => {
  const ErrorOfClass = errorsByClass[Math.floor(status / 100)] ?? HttpError
  return new ErrorOfClass(status, statusText, body, reason)
}
