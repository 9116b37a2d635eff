/**
 * Gives phones the web timer's interface, but starts nothing and returns undefined.
 */
interface IdleTimer {
  dispose: () => void
}

/** Phones lock themselves. */
export const startIdleTimerWeb = (_onIdle: () => void): IdleTimer | undefined => undefined
