import {failLoudly} from '@/core/assert'

type Handlers<S, P> = {[Type in keyof P]: (state: S, payload: P[Type]) => S}

const knownTypes = new Set<string>()

/** A misspelt action would change nothing without a word. Those of Redux itself begin with "@@". */
export const assertKnownType = (type: string) => {
  if (!knownTypes.has(type) && !type.startsWith('@@')) failLoudly(`No slice knows ${type}.`)
}

/** A slice as a table from action type to next state. Any other action gives back the same object, so nothing redraws. */
export const createReducer = <S, P>(initial: S, handlers: Handlers<S, P>) => {
  for (const type of Object.keys(handlers)) knownTypes.add(type)
  return (state: S | undefined, action: {type: string; payload?: unknown}): S => {
    const current = state === undefined ? initial : state
    const next = Object.hasOwn(handlers, action.type) && handlers[action.type as keyof P]
    return next ? next(current, action.payload as P[keyof P]) : current
  }
}
