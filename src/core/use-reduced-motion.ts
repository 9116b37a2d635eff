import {useEffect, useState} from 'react'
import {AccessibilityInfo} from 'react-native'

/** Whether the person has asked the device for less movement. */
export const useReducedMotion = () => {
  const [isReduced, setReduced] = useState(false)

  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setReduced)
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced)
    return () => subscription.remove()
  }, [])

  return isReduced
}
