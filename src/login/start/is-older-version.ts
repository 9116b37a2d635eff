/** Compares versions such as "1.10.2" number by number. */
export const isOlderVersion = (installed: string, latest: string) => {
  const own = installed.split('.').map(Number)
  const parts = latest.split('.').map(Number)
  const difference = parts.map((part, place) => part - (own[place] ?? 0)).find(Boolean)
  return difference !== undefined && difference > 0
}
