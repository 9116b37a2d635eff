export const DEFAULT_DURATION_MINUTES = 45
const longest = 720

/** The next whole hour. */
export const calculateDefaultStartTime = (now = new Date()) =>
  new Date(now.getFullYear(), now.getMonth(), now.getDate(), now.getHours() + 1)

/** The minute that has just begun can still be chosen: some appointments start at once. */
export const isPast = (start: Date, now = new Date()) => start.getTime() < now.getTime() - 60_000

/** The whole minutes that a text begins with, up to twelve hours. None for 0 and less. */
export const readDuration = (text: string) => {
  const minutes = Number.parseInt(text, 10)
  return minutes >= 1 ? Math.min(minutes, longest) : undefined
}
