/*
 * Fills the screen with a hint on how to set up calls, and a button that leaves through
 * safelyGoBack. CallView shows it in place of the call on native platforms when videoService() is
 * 'none', so neither joining nor a session is begun.
 */
import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {SensitiveText} from '@/components/SensitiveText'
import {DarkBlue, DravonelWhite} from '@/core/theme/colors'
import {StrongText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'

/** For developers: phones can't call each other directly, as browsers do. */
export function NoVideoService({navigation}: ScreenProps) {
  const translate = useTranslate()
  // The hint is plain English in the markup, and only the button's text goes through translate.
  return (
    <View style={styles.screen}>
      <SensitiveText style={styles.text}>
        Calls on phones need a video service. Set "videoService" and "vonageKey" for this
        environment in src/core/settings/environment.ts, or open the app in a browser.
      </SensitiveText>
      <Button
        text={translate('GENERIC_CLOSE')}
        buttonStyle="primary-color"
        onPress={() => safelyGoBack(navigation)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 32,
    backgroundColor: DarkBlue,
  },
  text: {...StrongText, textAlign: 'center', color: DravonelWhite},
})
