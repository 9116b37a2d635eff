export type Time = Date | string

/** How much of a period has passed, in whole per cent. Not a number where a time can't be read. */
export const calculateProgress = (startTime: Time, endTime: Time) => {
  const start = new Date(startTime).getTime()
  const span = Math.abs(new Date(endTime).getTime() - start)
  const share = (Date.now() - start) / Math.max(span, 1)
  return Math.min(Math.max(Math.round(share * 100), 0), 100)
}
