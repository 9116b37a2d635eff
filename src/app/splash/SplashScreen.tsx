import {useEffect, useState} from 'react'
import {ActivityIndicator, Animated, StatusBar, StyleSheet} from 'react-native'
import {useSelector} from 'react-redux'

import logo from '@/_assets/images/logo.svg'
import {Picture} from '@/components/pictures/Picture'
import {ignoreError} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {DravonelBlack, Pink} from '@/core/theme/colors'
import {useTextsReady} from '@/core/translate'
import {selectSplashScreenVisible} from '@/state/splash-screen'
import {hideNativeSplashScreen} from './native-splash-screen'
import {useFade} from './useFade'

/** Covers the first screen until something is there to see. It takes no touches. */
export function SplashScreen({isWaiting, onGone}: {isWaiting: boolean; onGone: () => void}) {
  const textsReady = useTextsReady()
  const isCovering = useSelector(selectSplashScreenVisible) || !textsReady || isWaiting
  const [hasContent, setContent] = useState(false)
  const [isGone, setGone] = useState(false)
  const {ground, content} = useFade(isCovering, () => {
    setGone(true)
    onGone()
  })

  useEffect(() => {
    if (!isCovering) return
    const timer = setTimeout(() => setContent(true), unseen)
    return () => clearTimeout(timer)
  }, [isCovering])

  useEffect(() => {
    // By then the overlay is drawn, so that nothing flashes in between.
    timeout().then(hideNativeSplashScreen).catch(ignoreError)
  }, [])

  if (isGone) return null
  return (
    <Animated.View testID="splash" style={[styles.container, ground]}>
      {isCovering && <StatusBar translucent barStyle="light-content" />}
      <Animated.View style={content}>
        {hasContent && (
          <>
            <Picture source={logo} style={styles.logo} />
            <ActivityIndicator size={spinnerSize} color={DravonelBlack} />
          </>
        )}
      </Animated.View>
    </Animated.View>
  )
}

const spinnerSize = 40
/** The logo can't be seen before, so it is built only then: mostly the first screen is there earlier. */
const unseen = 150

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    inset: 0,
    zIndex: 10_000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Pink,
    pointerEvents: 'none',
  },
  logo: {width: 170, height: 58, marginBottom: 20},
})
