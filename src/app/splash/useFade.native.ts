import {useEffect, useRef, useState} from 'react'
import {Animated, Easing} from 'react-native'

import {isMotionReduced} from '@/core/device/reduced-motion'

const animate = (
  value: Animated.Value,
  toValue: number,
  settings: Partial<Animated.TimingAnimationConfig>,
) => Animated.timing(value, {toValue, useNativeDriver: true, ...settings})

/** The logo rises into place while it appears; in the end it sinks away and uncovers the screen beneath. */
export const useFade = (isCovering: boolean, onGone: () => void) => {
  const [opacity] = useState(() => new Animated.Value(1))
  const [contentOpacity] = useState(() => new Animated.Value(0))
  const [contentOffset] = useState(() => new Animated.Value(100))
  const whenGone = useRef(onGone)

  useEffect(() => {
    if (isCovering) {
      Animated.parallel([
        animate(contentOffset, 0, {duration: isMotionReduced() ? 0 : 300, easing: Easing.ease}),
        animate(contentOpacity, 1, {duration: 150, delay: 150}),
      ]).start()
      return
    }
    Animated.parallel([
      animate(contentOffset, isMotionReduced() ? 0 : 40, {
        duration: 100,
        easing: Easing.in(Easing.ease),
      }),
      animate(contentOpacity, 0, {duration: 60}),
      // The screen beneath arrives with it, and whatever arrives slows down.
      animate(opacity, 0, {duration: 100, easing: Easing.out(Easing.poly(5))}),
    ]).start(() => whenGone.current())
  }, [isCovering, opacity, contentOpacity, contentOffset])

  return {
    ground: {opacity},
    content: {opacity: contentOpacity, transform: [{translateY: contentOffset}]},
  }
}
