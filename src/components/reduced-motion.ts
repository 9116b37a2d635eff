import {AccessibilityInfo} from 'react-native'

let isReduced = false

const keep = (answer: boolean) => {
  isReduced = answer
}
AccessibilityInfo.isReduceMotionEnabled().then(keep)
AccessibilityInfo.addEventListener('reduceMotionChanged', keep)

/** Whether the person has asked the device for less movement: ask when an animation starts. */
export const isMotionReduced = () => isReduced
