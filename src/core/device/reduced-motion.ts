import {useSyncExternalStore} from 'react'
import {AccessibilityInfo} from 'react-native'

import {isWeb} from './platform'

// A browser answers at once, so the splash screen's logo knows too; a phone takes a moment.
let isReduced = isWeb && matchMedia('(prefers-reduced-motion: reduce)').matches
const listeners = new Set<() => void>()

const keep = (answer: boolean) => {
  isReduced = answer
  for (const listener of listeners) listener()
}
AccessibilityInfo.isReduceMotionEnabled().then(keep)
AccessibilityInfo.addEventListener('reduceMotionChanged', keep)

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

/** Whether the person has asked the device for less movement: ask when an animation starts. */
export const isMotionReduced = () => isReduced

/** The same, for what goes on moving. */
export const useReducedMotion = () => useSyncExternalStore(subscribe, isMotionReduced)
