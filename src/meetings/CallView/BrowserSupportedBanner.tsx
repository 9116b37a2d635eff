/*
 * Shows a note about browsers on the web if the user agent names neither Chrome nor CriOS. Closing
 * it sets state of this component alone, so it comes back when the component is mounted anew.
 */
import {useState} from 'react'
import {View} from 'react-native'

import {Touchable} from '@/components/controls/Touchable'
import {SensitiveText} from '@/components/SensitiveText'
import {isWeb} from '@/core/device/platform'
import {DravonelBlack} from '@/core/theme/colors'
import {HeaderZIndex} from '@/core/theme/sizes'
import {NoteText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'

// On iPhones Chrome calls itself CriOS.
const isRecommended = !isWeb || /Chrome|CriOS/.test(navigator.userAgent)

/** Tells which browser carries calls best, until somebody closes it. */
export function BrowserSupportedBanner() {
  const translate = useTranslate()
  const styles = useStyles()
  // The browser does not change while the app runs, so the check is made once, when the module
  // loads, and gives the first value here.
  const [isShown, setShown] = useState(!isRecommended)
  // Has to come after the hooks, which React expects in the same order at each render.
  if (!isShown) return null

  return (
    <View style={styles.place}>
      <View style={styles.box}>
        <SensitiveText style={styles.text}>{translate('BANNER_SUPPORTED_BROWSERS')}</SensitiveText>
        <Touchable onPress={() => setShown(false)}>
          <SensitiveText style={[styles.text, styles.close]}>
            {translate('GENERIC_CLOSE')}
          </SensitiveText>
        </Touchable>
      </View>
    </View>
  )
}

/**
 * The place spans the width except for 80 at either side, yet box-none lets presses beside the box
 * through to what lies beneath. The box itself can still be pressed, or it could not be closed.
 */
const useStyles = themedStyles(theme => ({
  place: {
    position: 'absolute',
    top: 35,
    left: 80,
    right: 80,
    zIndex: HeaderZIndex,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: theme.AttentionColor,
  },
  text: {flexShrink: 1, ...NoteText, color: DravonelBlack},
  close: {fontFamily: 'opensans-semibold', color: theme.PrimaryColor},
}))
