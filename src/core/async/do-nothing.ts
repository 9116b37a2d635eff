/** For a callback that is required where nothing is to happen. */
export const noOps = () => null

/** Ends a background task whose failure nobody waits for. */
export const ignoreError = (_reason: unknown) => undefined
