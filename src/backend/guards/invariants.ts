import {ignoreError} from '@/core/async/do-nothing'
import {selectOrganizationUuid, selectRoleIndependentUserUuid} from '@/state/login-state'
import type {RootState} from '@/state/store/root-reducer'
import {currentState} from '@/state/store/store-access'

// Against late answers: `load` and `storeSaved` keep them out of the store, `withOrganizationInvariant` ends a chain of
// steps when the workspace is left, `rememberAuthor` keeps it from sending anything in somebody else's name, and
// `useIsHere`, or a screen's own `isFocused`, tells whether it may still lead on.

/** A late answer, dropped because somebody else is signed in by now or another workspace is open. */
export class ViolatedInvariantError extends Error {}

export const isViolatedInvariantError = (error: unknown) => error instanceof ViolatedInvariantError

/** Settles like the promise as long as the key is still the same by then; otherwise its outcome is dropped. */
export const withInvariant = async <T>(promise: Promise<T>, getKey: () => unknown): Promise<T> => {
  const before = getKey()
  const check = () => {
    const after = getKey()
    if (after !== before) {
      throw new ViolatedInvariantError(`Invariant violated: ${before} vs ${after}`)
    }
  }
  try {
    const result = await promise
    check()
    return result
  } catch (error) {
    if (!isViolatedInvariantError(error)) check()
    throw error
  }
}

export const withStateInvariant = <T>(promise: Promise<T>, getKey: (state: RootState) => unknown) =>
  withInvariant(promise, () => getKey(currentState()))

export const withLoggedInStateInvariant = <T>(promise: Promise<T>) =>
  withStateInvariant(promise, state => `${selectRoleIndependentUserUuid(state)}`)

export const openWorkspace = (state: RootState) =>
  `${selectRoleIndependentUserUuid(state)}:${selectOrganizationUuid(state)}`

export const withOrganizationInvariant = <T>(promise: Promise<T>) =>
  withStateInvariant(promise, openWorkspace)

/**
 * For what is sent in somebody's name after a look at the server: fails when nobody or somebody else is signed in by then.
 * A plain failure, of which the author hears after a PIN lock.
 */
export const rememberAuthor = () => {
  const author = selectRoleIndependentUserUuid(currentState())
  return () => {
    if (selectRoleIndependentUserUuid(currentState()) !== author)
      throw new Error('Its author has left')
  }
}

/**
 * Takes one step after another. A step that fails is left out: the others help without it. Once the workspace is left,
 * none follows.
 */
export const takeStepsHere = async (steps: (() => Promise<unknown>)[]) => {
  const here = openWorkspace(currentState())
  for (const step of steps) {
    if (openWorkspace(currentState()) !== here) return
    await step().catch(ignoreError)
  }
}
