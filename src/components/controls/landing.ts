/** What a finger or the mouse's button has come down on last, a button and the row around it, and when. */
const none = {event: undefined as unknown, targets: [] as string[], at: 0}
let landing = none
/** That of the press which is being dealt with. */
let current: {isByHand: boolean; at: number; isElsewhere: boolean} | undefined

export const noteLanding = (target: string, {nativeEvent}: {nativeEvent: unknown}) => {
  if (landing.event !== nativeEvent) landing = {event: nativeEvent, targets: [], at: Date.now()}
  landing.targets.push(target)
}

interface Press {
  /** None for a key, or for a screen reader in a browser. */
  detail?: number
  /** On phones, screen readers press without a place. */
  pageX?: number
}

/** Lends a press its landing, for no longer than it is dealt with: the next may be by a key. */
export const dealWithPress = (target: string, {detail, pageX}: Press, deal: () => void) => {
  const {targets, at} = landing
  const isByHand = detail !== 0 && pageX !== undefined
  const hasLanded = isByHand && targets.length > 0
  current = {
    isByHand,
    at: hasLanded ? at : Date.now(),
    isElsewhere: hasLanded && !targets.includes(target),
  }
  landing = none
  try {
    deal()
  } finally {
    current = undefined
  }
}

/**
 * When people have decided on what they press, and whether that was something else: the finger may stay there for a
 * while, and browsers press what lies under it in the end. Keys and screen readers press only what they are at.
 */
export const landingOfPress = () => current ?? {isByHand: true, at: Date.now(), isElsewhere: false}
