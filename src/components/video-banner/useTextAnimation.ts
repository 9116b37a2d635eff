/*
 * Runs a loop of timers that sets a text, fades it in, holds it and fades it out, until the
 * component is gone or a lone text has appeared. The loop starts with the first report that the
 * film plays, and takes its timing from that report alone.
 */
import {useEffect, useRef, useState} from 'react'
import {Animated} from 'react-native'
import {timeout} from '@/core/async/timeout'
import {isNative} from '@/core/device/platform'
import type {VideoBanner} from '@/state/records/content'
import type {PlaybackStatus} from './film-props'

const FADE = 500

export type Slides = NonNullable<VideoBanner['animatedText']>

/** Lets the slides' texts come and go over a film, in step with it. */
export const useTextAnimation = (slides: Slides = []) => {
  const [fadeAnimation] = useState(() => new Animated.Value(0))
  const [currentText, setCurrentText] = useState('')
  const isStarted = useRef(false)
  const isOver = useRef(false)

  useEffect(
    () => () => {
      isOver.current = true
    },
    [],
  )

  const fade = (toValue: number) =>
    new Promise<unknown>(resolve =>
      Animated.timing(fadeAnimation, {toValue, duration: FADE, useNativeDriver: isNative}).start(
        resolve,
      ),
    )

  const showSlides = async (alreadyPlayed: number, rest: number) => {
    let late = alreadyPlayed
    while (!isOver.current) {
      for (const {text = '', durationMilliseconds = 0} of slides) {
        setCurrentText(text)
        await fade(1)
        if (slides.length === 1 || isOver.current) return
        // Both fades are part of a slide's time: 3000 ms leave 2000 between them. The first slide
        // is also cut by what the film had already played.
        await timeout(Math.max(0, durationMilliseconds - 2 * FADE - late))
        await fade(0)
        late = 0
      }
      await timeout(Math.max(0, rest))
    }
  }

  const onPlaybackStatusUpdate = ({isPlaying, position, duration}: PlaybackStatus) => {
    // A second loop would write to the same text and opacity, so later reports are ignored.
    if (isStarted.current || slides.length === 0 || !isPlaying) return
    isStarted.current = true
    // What the film lasts beyond its texts is waited out after each round, so that both start
    // again together: 6000 less 5000 leaves 1000. With an unknown duration there is no such wait.
    const shown = slides.reduce((sum, {durationMilliseconds = 0}) => sum + durationMilliseconds, 0)
    showSlides(position, duration > 0 ? duration - shown : 0)
  }

  return {fadeAnimation, currentText, onPlaybackStatusUpdate}
}
