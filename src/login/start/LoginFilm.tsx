import {useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {BackgroundVideoBanner} from '@/components/video-banner/BackgroundVideoBanner'
import {useVideoBanner} from '@/components/video-banner/useVideoBanner'
import {useReducedMotion} from '@/core/device/reduced-motion'

/** Takes the place of the start screen's picture once the film is there; until then, and without it, the picture stays. */
export function LoginFilm() {
  const {videoBanner} = useVideoBanner('login')
  const isStill = useReducedMotion()
  const [isLoaded, setLoaded] = useState(false)

  if (isStill || !videoBanner?.video) return null
  return (
    <View style={[styles.film, !isLoaded && styles.hidden]}>
      <BackgroundVideoBanner
        {...videoBanner}
        onLoad={() => setLoaded(true)}
        onError={() => setLoaded(false)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  film: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    transitionProperty: 'opacity',
    transitionDuration: '200ms',
  },
  hidden: {opacity: 0},
})
