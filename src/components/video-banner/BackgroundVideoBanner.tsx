import {useState} from 'react'
import {Animated, StyleSheet, View} from 'react-native'

import {Spinner} from '@/components/loading/Spinner'
import {isWeb} from '@/core/device/platform'
import {DarkBlue, DravonelWhite, Grey} from '@/core/theme/colors'
import type {VideoBanner} from '@/state/records/content'
import {Film} from './Film'
import {useTextAnimation} from './useTextAnimation'

interface Props extends Partial<VideoBanner> {
  onLoad?: () => void
  onError?: (error: unknown) => void
}

/** A silent film that fills its parent, with a few large words that come and go. */
export function BackgroundVideoBanner({video, animatedText, onLoad, onError}: Props) {
  const [isWaiting, setWaiting] = useState(true)
  const {fadeAnimation, currentText, onPlaybackStatusUpdate} = useTextAnimation(animatedText)

  return (
    <View style={styles.panel}>
      {isWaiting && <Spinner size="large" color={Grey} />}
      {video?.url && (
        <View style={styles.frame}>
          <View style={styles.film}>
            <Film
              url={video.url}
              onLoad={() => {
                setWaiting(false)
                onLoad?.()
              }}
              onError={error => {
                setWaiting(false)
                onError?.(error)
              }}
              onPlaybackStatusUpdate={onPlaybackStatusUpdate}
            />
          </View>
        </View>
      )}
      <View style={styles.shade} />
      <View style={styles.words}>
        <Animated.Text style={[styles.text, {opacity: fadeAnimation}]}>{currentText}</Animated.Text>
      </View>
    </View>
  )
}

/** For what stands on the lower part of a film. */
const shade =
  'linear-gradient(rgba(0, 0, 0, 0) 60%, rgba(0, 0, 0, 0.5) 70%, rgba(9, 12, 21, 0.9) 100%)'

const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    // The ground of the films.
    backgroundColor: DarkBlue,
  },
  /** Whole in a wide window; a narrow one shows its middle. */
  frame: {
    position: 'absolute',
    height: '100%',
    maxWidth: '100%',
    aspectRatio: 1.6,
    overflow: 'hidden',
  },
  /** The outermost pixels would show as a pale line on the ground. */
  film: {position: 'absolute', inset: -2},
  shade: {
    ...StyleSheet.absoluteFill,
    ...(isWeb ? {backgroundImage: shade} : {experimental_backgroundImage: shade}),
  },
  words: {
    position: 'absolute',
    top: 24,
    left: 24,
    right: 24,
    bottom: '33.3%',
    justifyContent: 'center',
  },
  text: {fontFamily: 'quincy-medium', fontSize: 56, lineHeight: 60, color: DravonelWhite},
})
