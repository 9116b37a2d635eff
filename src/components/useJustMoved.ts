import {NavigationRouteContext} from '@react-navigation/native'
import {createContext, use, useLayoutEffect, useRef} from 'react'
import type {PointerEvent} from 'react-native'

import {landingOfPress} from './controls/landing'

/** People need so long to see that a row has moved. */
const REACTION_TIME = 500
/** And so long to find their way when their choice has ended the search, and everybody is back. */
const RETURN_TIME = 1_000

/** Those that follow each other closely are one: a finger may land between them. */
interface Moves {
  since: number
  movedAt: number
  /** What people need after the last. */
  pause: number
}
const none: Moves = {since: 0, movedAt: 0, pause: 0}

const areNew = ({since, movedAt, pause}: Moves, time = Date.now()) =>
  // The clock may have been set back since.
  since <= time && time - movedAt < pause

const addMove = (moves: Moves, pause: number): Moves => {
  const now = Date.now()
  return {since: areNew(moves) ? moves.since : now, movedAt: now, pause}
}

let lastShift: Moves & {screen?: string} = none
/** Called when something above the lists of a screen comes or goes. */
export const noteShift = (screen?: string) => {
  lastShift = {screen, ...addMove(lastShift, REACTION_TIME)}
}

/** For a list that knows: whether the row of this key has just moved or, without a key, all that stand there. */
export const JustMoved = createContext((_key?: string): boolean => false)

/**
 * News sort a list anew: a message that of the patients. Whoever presses at that moment means the row that stood there
 * before. Gives a function that knows whether a row has taken another's place just now. Whoever types a search expects
 * other rows. In a picker its end may come as a surprise, because a choice clears it, too.
 */
export const useJustMoved = (keys: string[], search = '', isPicker = true) => {
  const screen = use(NavigationRouteContext)?.key
  const rows = useRef({keys, search, moved: new Map<string, Moves>(), returned: none, enteredAt: 0})
  // Once they are drawn, which takes a slow phone its time.
  useLayoutEffect(() => {
    const {current} = rows
    const {moved} = current
    if (current.search !== search) {
      moved.clear()
      current.returned = isPicker && !search ? addMove(none, RETURN_TIME) : none
    } else {
      for (const [index, key] of keys.entries()) {
        const last = current.keys[index]
        // Where nobody stood yet, nobody has moved.
        if (last !== undefined && last !== key) {
          moved.set(key, addMove(moved.get(key) ?? none, REACTION_TIME))
        }
      }
    }
    Object.assign(current, {keys, search})
  })

  const hasJustMoved = useRef((key = '') => {
    const {moved, returned, enteredAt} = rows.current
    const {isByHand, at, isElsewhere} = landingOfPress()
    // After a search the list is at its top again, so that nobody stands where they stood. Whoever comes with the mouse
    // only then has seen it.
    if (areNew(returned, at) && returned.movedAt >= enteredAt) return true
    // The focus moves along with its row.
    if (!isByHand) return false
    const shift = lastShift.screen === screen ? lastShift : none
    const own = moved.get(key) ?? none
    if (areNew(shift, at) || areNew(own, at)) return true
    // The row has slid under the finger.
    const isSlide = ({movedAt}: Moves) => movedAt >= at && movedAt <= Date.now()
    return isElsewhere && [shift, returned, own].some(isSlide)
  }).current

  return {
    hasJustMoved,
    /** For the view around the rows of a picker. */
    onPointerEnter({nativeEvent}: PointerEvent) {
      if (nativeEvent.pointerType === 'mouse') rows.current.enteredAt = Date.now()
    },
  }
}
