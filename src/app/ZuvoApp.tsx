import {useEffect, useState} from 'react'
import {AppState, StatusBar, StyleSheet, View} from 'react-native'
import {Provider} from 'react-redux'

import {lazyPart} from '@/components/loading/lazy-part'
import {ignoreError} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {isRooted} from '@/core/device/device'
import {isNative, isWeb} from '@/core/device/platform'
import {LightGrey} from '@/core/theme/colors'
import type {AppTheme} from '@/core/theme/default-theme'
import {ThemeProvider} from '@/core/theme/ThemeProvider'
import {selectAppTheme} from '@/state/local-settings'
import type {AppStore} from '@/state/store/store-access'
import {ConfiguredNavigationContainer} from './ConfiguredNavigationContainer'
import {clearNotifications} from './clear-notifications'
import {DeepLinkSessionRestorer} from './DeepLinkSessionRestorer'
import {loadTitleFont} from './load-fonts'
import {Root} from './Root'
import {RootNavigator} from './RootNavigator'
import {SplashScreen} from './splash/SplashScreen'

/** Clears what the phone shows in the app's name as soon as the app goes to the background. */
const useClearedNotifications = () =>
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'background') clearNotifications()
    })
    return () => subscription.remove()
  }, [])

const useAnnouncedTheme = (first: AppTheme) => {
  const [theme, setTheme] = useState(first)
  useEffect(() => {
    eventsService.on('APP_THEME_CHANGED', setTheme)
    return () => eventsService.off('APP_THEME_CHANGED', setTheme)
  }, [])
  return theme
}

const useDeviceIntegrity = () => {
  // Nobody can tell of a browser.
  const [isTrusted, setTrusted] = useState(isWeb)
  useEffect(() => {
    isRooted().then(rooted => setTrusted(!rooted))
  }, [])
  return isTrusted
}

const Overlays = lazyPart(async () => (await import('./Overlays')).Overlays)

/** What every screen runs inside. */
export function ZuvoApp({store, loading}: {store: AppStore; loading: boolean}) {
  const theme = useAnnouncedTheme(selectAppTheme(store.getState()))
  const isTrusted = useDeviceIntegrity()
  const [isUncovered, setUncovered] = useState(false)
  useClearedNotifications()

  const onUncovered = () => {
    setUncovered(true)
    loadTitleFont().catch(ignoreError)
  }

  // The phone's own splash screen is still up. In a browser, all but the screens can begin while the letters come.
  if (!isTrusted || (loading && isNative)) return null

  return (
    <Provider store={store}>
      <ThemeProvider theme={theme}>
        <Root>
          <StatusBar translucent barStyle="dark-content" />
          <View style={styles.content}>
            <SplashScreen isWaiting={loading} onGone={onUncovered} />
            <DeepLinkSessionRestorer>
              {!loading && (
                <ConfiguredNavigationContainer>
                  <RootNavigator />
                </ConfiguredNavigationContainer>
              )}
            </DeepLinkSessionRestorer>
          </View>
          {/* Nothing can open them before there is a screen, so they don't hold up the first one. */}
          {isUncovered && <Overlays />}
        </Root>
      </ThemeProvider>
    </Provider>
  )
}

const styles = StyleSheet.create({
  content: {flex: 1, width: '100%', height: '100%', backgroundColor: LightGrey},
})
