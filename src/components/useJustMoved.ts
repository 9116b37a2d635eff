import {useRef} from 'react'
import type {PointerEvent} from 'react-native'

/** People need so long to see that a row has moved. */
const REACTION_TIME = 200

const isOrderNew = (last: string[], next: string[]) =>
  last.length !== next.length || last.some((key, index) => key !== next[index])

/**
 * News sort a list anew: a message that of the patients. Whoever presses at that moment means the row that stood there
 * before. Gives a function that knows whether a row has taken another's place just now. `wish` tells which list is to be
 * seen: another one is meant to have other rows.
 */
export const useJustMoved = (keys: string[], wish = '') => {
  const rows = useRef({keys, wish, before: keys, movedAt: 0, enteredAt: 0})
  const {current} = rows
  if (current.wish !== wish) Object.assign(current, {wish, movedAt: 0})
  else if (isOrderNew(current.keys, keys)) {
    if (Date.now() - current.movedAt >= REACTION_TIME) current.before = current.keys
    current.movedAt = Date.now()
  }
  current.keys = keys

  const hasJustMoved = useRef((key: string) => {
    const {before, movedAt, enteredAt} = rows.current
    // Whoever comes with the mouse after that has seen where to go.
    if (enteredAt > movedAt || Date.now() - movedAt >= REACTION_TIME) return false
    const last = before[rows.current.keys.indexOf(key)]
    return last !== undefined && last !== key
  }).current

  return {
    hasJustMoved,
    /** For the view around the rows. */
    onPointerEnter({nativeEvent}: PointerEvent) {
      if (nativeEvent.pointerType === 'mouse') rows.current.enteredAt = Date.now()
    },
  }
}
