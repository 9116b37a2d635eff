/** What a refused call fails with: the status, and the server's reason as far as it gave one. */
export class Refusal extends Error {
  errorCode?: string
  /** What kind of reason it is, where a server names it: "CONFLICT" may come with any status code. */
  status?: string

  constructor(
    readonly statusCode: number,
    {
      apierror,
      ...reason
    }: {apierror?: {errorCode?: string; status?: string}; errorCode?: string} = {},
  ) {
    super(`The server answered ${statusCode}.`)
    // Some servers wrap the code.
    Object.assign(this, {errorCode: apierror?.errorCode, status: apierror?.status}, reason)
  }

  /** For the log: a reason in words may name people. */
  toString() {
    return `The server answered ${this.statusCode} ${this.errorCode ?? ''}`
  }
}

/** The server's reason for a failure; none when it gave none, or was never reached. */
export const errorCodeOf = (error: unknown) => (error as Partial<Refusal> | undefined)?.errorCode

/** Whether the server has said no, and so has done nothing. After any other failure it may have acted. */
export const isRefused = (error: unknown): error is Refusal =>
  error instanceof Refusal && error.statusCode < 500

/** Whether the server's no will stand. Whoever asks too often is only to wait. */
export const isFinal = (error: unknown) => isRefused(error) && error.statusCode !== 429

/** Whether what a call is about doesn't exist, or no longer. */
export const isNotFound = (error: unknown) => error instanceof Refusal && error.statusCode === 404

/** Whether a call was refused because what it was to add is there already. */
export const isConflict = (error: unknown) =>
  error instanceof Refusal && (error.statusCode === 409 || error.status === 'CONFLICT')
