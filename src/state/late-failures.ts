import type {Facts} from './system-message'

/** Something that somebody has sent or asked for has failed, and they were gone by then. */
export interface Failure {
  /** Whom to tell. The next person at this device hears nothing. */
  userId?: string
  /** Where it was. */
  organizationId?: string
  /** What it was about, in words. */
  title: (string | undefined)[]
  /** Without one, the text asks to try again. */
  failureKey?: string
  facts?: Facts
  /** Another try at the same ends it. */
  about: unknown
  /** The id of what it was done to, which may also end it. */
  thing?: string
  /** Several of one conversation, or in the same words, are told as one. */
  group: unknown
  /** Perhaps only the answer was lost. */
  hasArrived?: () => Promise<boolean>
}

let failures: Failure[] = []

/** What somebody has seen, done since, or been told. */
export const endFailures = (ended: unknown) => {
  failures = failures.filter(({about, thing, group}) => ![about, thing, group].includes(ended))
}

export const noteFailure = (failure: Failure) => {
  endFailures(failure.about)
  failures.push(failure)
}

/** What is to be told next. */
export const findLateFailure = (userId?: string) =>
  failures.find(failure => failure.userId === userId)
