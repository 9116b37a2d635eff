/*
 * Shows a paragraph and, below it, the store badge that fits the phone's system. Both badges lead
 * to the same function, which takes care of the store or the app. Where neither platform flag is
 * set, the paragraph stands alone.
 */
import {StyleSheet, View} from 'react-native'
import {isWebAndroid, isWebiOS} from '@/core/device/platform'
import {getI18nInstance, useTranslate} from '@/core/translate'
import {Touchable} from './controls/Touchable'
import {FormView} from './form-view'
import {goToStoreOrLaunchApp} from './launch-app'
import {AppStore, GooglePlay} from './pictures/store-badges'

/** Leads people from a phone's browser to the app. */
export function GoNativeBlock() {
  const translate = useTranslate()
  // The badges are pictures with words in them, so they need a language. English steps in while
  // there is no translation instance or it has no language yet.
  const lang = getI18nInstance()?.language ?? 'en'

  return (
    <View style={styles.block}>
      <FormView.Description centered>
        {translate('MOBILE_WEB_BLOCK_PARAGRAPH')}
      </FormView.Description>
      {isWebAndroid && (
        <Touchable aria-label="Google Play" onPress={goToStoreOrLaunchApp}>
          <GooglePlay lang={lang} style={styles.googlePlay} />
        </Touchable>
      )}
      {isWebiOS && (
        <Touchable aria-label="App Store" onPress={goToStoreOrLaunchApp}>
          <AppStore lang={lang} style={styles.appStore} />
        </Touchable>
      )}
    </View>
  )
}

/**
 * Each badge has its own width and height, as the two pictures differ in their proportions.
 */
const styles = StyleSheet.create({
  block: {alignItems: 'center', gap: 24},
  googlePlay: {width: 180, height: 54},
  appStore: {width: 168, height: 56},
})
