import type {Refusal} from '@/api-clients/operation'

/** The server's reason, which everyday calls reject with as JSON text. */
const readReason = (error: unknown) => {
  if (typeof error !== 'string') return undefined
  try {
    return (JSON.parse(error) as {apierror?: {status?: string}}).apierror?.status
  } catch {
    return undefined
  }
}

/** Whether a call was refused because what it was to add is there already. */
export const isConflict = (error: unknown) =>
  (error as Partial<Refusal> | undefined)?.statusCode === 409 || readReason(error) === 'CONFLICT'
