let isLeadingAway = false

/**
 * For a notification and the end of a call, which close what lies in their way. Nobody has left it by that: forms keep
 * what is written in them for the next opening.
 */
export const leadAway = <Result>(navigate: () => Result) => {
  isLeadingAway = true
  try {
    return navigate()
  } finally {
    isLeadingAway = false
  }
}

/** While a screen hears that it is to be removed. */
export const isLedAway = () => isLeadingAway
