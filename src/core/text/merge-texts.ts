interface Texts {
  /** As it was when this person began to change it. */
  from: string
  mine: string
  /** As it stands now. */
  stored: string
  /** What separates the two where both stand. */
  between?: string
}

const isSame = (one: string, other: string) => one.trim() === other.trim()

/**
 * What to go on with when a text may have changed elsewhere while it was edited. If it has, both stand there, the other
 * first: neither is lost, and nobody overwrites a colleague's words unseen.
 */
export const mergeTexts = ({from, mine, stored, between = '\n\n'}: Texts) => {
  if (isSame(mine, from)) return stored
  if (isSame(stored, from) || isSame(stored, mine)) return mine
  return [stored, mine].filter(Boolean).join(between)
}
