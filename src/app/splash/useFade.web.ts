/*
 * Fades the splash overlay through style lists that change with isCovering, and leaves the motion
 * to CSS animations and transitions. The end is reported by a timer, whose 100 ms have to match
 * the transition of the ground.
 */
import {useEffect, useRef} from 'react'
import {StyleSheet} from 'react-native'

import {isMotionReduced} from '@/core/device/reduced-motion'

/** The same movements as on phones, by the browser's own means: they stay smooth while the app is busy starting. */
export const useFade = (isCovering: boolean, onGone: () => void) => {
  const whenGone = useRef(onGone)

  useEffect(() => {
    if (isCovering) return
    const timer = setTimeout(() => whenGone.current(), 100)
    // If covering resumes or the overlay unmounts within the 100 ms, onGone isn't called.
    return () => clearTimeout(timer)
  }, [isCovering])

  const isStill = isMotionReduced()
  return {
    ground: [styles.ground, !isCovering && styles.gone],
    content: [
      styles.content,
      !isStill && styles.rising,
      !isCovering && styles.gone,
      !isCovering && !isStill && styles.sunk,
    ],
  }
}

/**
 * Where rising applies, its two keyframe lists replace the one of content, and durations and
 * delays pair up with them by position: opacity takes 150 ms after a wait of 150, the movement 300
 * ms at once.
 */
const styles = StyleSheet.create({
  ground: {
    transitionProperty: 'opacity',
    transitionDuration: '100ms',
    transitionTimingFunction: 'cubic-bezier(0.22, 1, 0.36, 1)',
  },
  content: {
    animationKeyframes: {'0%': {opacity: 0}},
    animationDuration: '150ms',
    animationDelay: '150ms',
    animationFillMode: 'backwards',
    transitionProperty: 'opacity, transform',
    transitionDuration: '60ms, 100ms',
  },
  rising: {
    animationKeyframes: [{'0%': {opacity: 0}}, {'0%': {transform: 'translateY(100px)'}}],
    animationDuration: '150ms, 300ms',
    animationDelay: '150ms, 0ms',
  },
  gone: {opacity: 0},
  sunk: {transform: [{translateY: 40}]},
})
