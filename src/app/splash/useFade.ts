/*
 * Moves the splash content in and out with two separate hooks on Animated values. Each hook
 * creates its values once, starts its timings in an effect after mounting and returns the values
 * for the caller's styles. useFadeIn begins transparent and 100 lower, while useFadeOut begins
 * fully visible and in place, so the latter expects content that has already arrived.
 */
import {useEffect, useRef, useState} from 'react'
import {Animated, Easing} from 'react-native'

import {isNative} from '@/core/device/platform'
import {isMotionReduced} from '@/core/device/reduced-motion'

const start = (
  value: Animated.Value,
  toValue: number,
  settings: Partial<Animated.TimingAnimationConfig>,
) => Animated.timing(value, {toValue, useNativeDriver: isNative, ...settings})

/** The logo rises into place while it appears. */
export const useFadeIn = () => {
  const [contentOpacity] = useState(() => new Animated.Value(0))
  const [contentOffset] = useState(() => new Animated.Value(100))

  useEffect(() => {
    const animation = Animated.parallel([
      start(contentOffset, 0, {duration: isMotionReduced() ? 0 : 300, easing: Easing.ease}),
      start(contentOpacity, 1, {duration: 150, delay: 150}),
    ])
    animation.start()
    // Unmounting midway halts both timings.
    return () => animation.stop()
  }, [contentOffset, contentOpacity])

  return {contentOpacity, contentOffset}
}

/** The logo sinks away and uncovers the screen beneath. */
export const useFadeOut = (onEnd: () => void) => {
  const [opacity] = useState(() => new Animated.Value(1))
  const [contentOpacity] = useState(() => new Animated.Value(1))
  const [contentOffset] = useState(() => new Animated.Value(0))
  const whenEnded = useRef(onEnd)

  useEffect(() => {
    // The callback waits for the whole group: the content is transparent after 60 ms, but onEnd
    // comes with the longest timings, after 100.
    Animated.parallel([
      start(contentOffset, isMotionReduced() ? 0 : 40, {
        duration: 100,
        easing: Easing.in(Easing.ease),
      }),
      start(contentOpacity, 0, {duration: 60}),
      start(opacity, 0, {duration: 100, easing: Easing.linear}),
    ]).start(() => whenEnded.current())
  }, [opacity, contentOpacity, contentOffset])

  return {opacity, contentOpacity, contentOffset}
}
