export function assert(condition: unknown, message = 'condition is falsy'): asserts condition {
  if (!condition) throw new Error(message)
}

/** For a mistake in the code. Callers that ignore errors would hide it, so the console hears of it, too. */
export const failLoudly = (message: string): never => {
  console.error(message)
  throw new Error(message)
}

export const assertNonNull = <T>(value: T, message = 'value is undefined or null') => {
  if (value === undefined || value === null) throw new Error(message)
  return value as NonNullable<T>
}
