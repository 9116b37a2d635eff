import {type ComponentType, useCallback, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Button} from '@/components/controls/Button'
import {DravonelWhite} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {Navigation, ScreenProps} from '@/navigation/types'
import {LoadingSpinner} from './'
import {ErrorBoundary} from './ErrorBoundary'
import {reloadIfOutdated} from './reload-if-outdated'

interface FailureProps {
  retry: () => void
  /** Missing for what is no screen of its own, such as a dialog. */
  navigation?: Navigation
}

function Failure({retry, navigation}: FailureProps) {
  const translate = useTranslate()
  return (
    <View style={styles.middle}>
      <Button
        text={translate('GENERIC_TRY_AGAIN')}
        buttonStyle="primary-color"
        size="medium"
        onPress={retry}
      />
      {navigation && (
        <Button
          text={translate('PHONE_AUTH_VERIFICATION_DID_NOT_RECEIVE_ALERT_BUTTON_BACK')}
          buttonStyle="secondary-white"
          size="medium"
          onPress={() => safelyGoBack(navigation)}
        />
      )}
    </View>
  )
}

/**
 * A screen whose code is fetched when it is first opened, or ahead by `fetchCode`. When that fails, or the screen can't
 * be drawn, one can try again or go back.
 */
export const lazyScreen = <P extends object>(load: () => Promise<ComponentType<P>>) => {
  let loaded: ComponentType<P> | undefined
  const fetchCode = async () => {
    loaded = await load()
  }

  // biome-ignore lint/correctness/noComponentHookFactories: called once per screen, when a module loads
  function LazyScreen(props: P) {
    const [Screen, setScreen] = useState(() => loaded)
    const [hasFailed, setFailed] = useState(false)

    const fetchScreen = useCallback(() => {
      setFailed(false)
      fetchCode().then(
        () => setScreen(() => loaded),
        () => reloadIfOutdated().then(() => setFailed(true)),
      )
    }, [])

    useEffect(() => {
      if (!loaded) fetchScreen()
    }, [fetchScreen])

    const {navigation} = props as Partial<ScreenProps>
    if (Screen) {
      return (
        <ErrorBoundary renderError={retry => <Failure retry={retry} navigation={navigation} />}>
          <Screen {...props} />
        </ErrorBoundary>
      )
    }
    if (hasFailed) return <Failure retry={fetchScreen} navigation={navigation} />
    return (
      <View style={styles.middle}>
        <View style={styles.spinner}>
          <LoadingSpinner />
        </View>
      </View>
    )
  }
  return Object.assign(LazyScreen, {fetchCode})
}

const styles = StyleSheet.create({
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: DravonelWhite,
  },
  /** Mostly the screen is there before anybody would miss it. */
  spinner: {animationKeyframes: {'0%, 60%': {opacity: 0}}, animationDuration: '500ms'},
})
