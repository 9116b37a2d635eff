import {type ComponentType, useCallback, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Button} from '@/components/controls/Button'
import {DravonelWhite} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {LoadingSpinner} from './'

/** A screen whose code is fetched when it is first opened, with a way to try again when that fails. */
export const lazyScreen = <P extends object>(load: () => Promise<ComponentType<P>>) => {
  let loaded: ComponentType<P> | undefined

  // biome-ignore lint/correctness/noComponentHookFactories: called once per screen, when a module loads
  return function LazyScreen(props: P) {
    const translate = useTranslate()
    const [Screen, setScreen] = useState(() => loaded)
    const [hasFailed, setFailed] = useState(false)

    const fetchScreen = useCallback(() => {
      setFailed(false)
      load().then(
        component => {
          loaded = component
          setScreen(() => component)
        },
        () => setFailed(true),
      )
    }, [])

    useEffect(() => {
      if (!loaded) fetchScreen()
    }, [fetchScreen])

    if (Screen) return <Screen {...props} />
    return (
      <View style={styles.middle}>
        {hasFailed ? (
          <Button
            text={translate('GENERIC_TRY_AGAIN')}
            buttonStyle="primary-color"
            size="medium"
            onPress={fetchScreen}
          />
        ) : (
          <View style={styles.spinner}>
            <LoadingSpinner />
          </View>
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: DravonelWhite,
  },
  /** Mostly the screen is there before anybody would miss it. */
  spinner: {animationKeyframes: {'0%, 60%': {opacity: 0}}, animationDuration: '500ms'},
})
