/** Without a time it waits about one turn, so that pending updates are drawn first. */
export const timeout = (milliseconds = 0) =>
  new Promise<void>(resolve => setTimeout(resolve, milliseconds))
