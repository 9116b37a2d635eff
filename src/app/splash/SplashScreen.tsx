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
  const [isGone, setGone] = useState(false)
  const {hasContent, opacity, contentOpacity, contentOffset} = useFade(isCovering, () => {
    setGone(true)
    onGone()
  })

  useEffect(() => {
    // By then the overlay is drawn, so that nothing flashes in between.
    timeout().then(hideNativeSplashScreen).catch(ignoreError)
  }, [])

  if (isGone) return null
  return (
    <Animated.View testID="splash" style={[styles.container, {opacity}]}>
      {isCovering && <StatusBar translucent barStyle="light-content" />}
      <Animated.View style={{opacity: contentOpacity, transform: [{translateY: contentOffset}]}}>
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
