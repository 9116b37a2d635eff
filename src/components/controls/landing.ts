/** What a finger or the mouse's button has come down on last, and when. */
let landing = {target: '', at: 0}
/** That of the press which is being dealt with. */
let landedAt: number | undefined

export const noteLanding = (target: string) => {
  landing = {target, at: Date.now()}
}

interface Press {
  /** None for a key, or for a screen reader in a browser. */
  detail?: number
  /** On phones, screen readers press without a place. */
  pageX?: number
}

/** Lends a press its landing, for no longer than it is dealt with: the next may be by a key. */
export const dealWithPress = (target: string, {detail, pageX}: Press, deal: () => void) => {
  const isByHand = detail !== 0 && pageX !== undefined
  landedAt = isByHand && landing.target === target ? landing.at : undefined
  try {
    deal()
  } finally {
    landedAt = undefined
  }
}

/** When people have decided on what they press. The finger may stay there for a while. */
export const timeOfPress = () => landedAt ?? Date.now()
