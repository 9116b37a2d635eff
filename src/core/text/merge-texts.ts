interface Texts {
  /** As it was when this person began to change it. */
  from: string
  mine: string
  /** As somebody else has left it meanwhile. */
  stored: string
  /** What separates the two where both stand. */
  between?: string
}

/**
 * What to go on with when others have changed a text while it was edited. If both have written, both stand there, theirs
 * first, to be seen before they are saved.
 */
export const mergeTexts = ({from, mine, stored, between = '\n\n'}: Texts) => {
  if (mine === from || mine === stored) return stored
  return stored === from ? mine : [stored, mine].filter(Boolean).join(between)
}
