export const MINUTE = 60_000
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

/** The backend's own time, which tests can move. */
export const createClock = () => {
  let offsetMs = 0
  return {
    now: () => new Date(Date.now() + offsetMs),
    after: (ms: number) => new Date(Date.now() + offsetMs + ms),
    move: (ms: number) => {
      offsetMs = ms
    },
  }
}
export type Clock = ReturnType<typeof createClock>
