/*
 * Shows a single explanatory text under a header, with no setting to change on the page itself.
 * The main page links here only while useMore finds that push messages are not authorized, and the
 * back icon navigates to that page by its route name.
 */
import {StyleSheet, View} from 'react-native'

import {Header, ThemedBackIcon} from '@/components/Header'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, DravonelWhite} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {MORE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'

/** For phones that show no push messages: only their own settings can change that. */
export function Notifications({navigation}: ScreenProps) {
  const translate = useTranslate()
  return (
    <View style={styles.screen}>
      <Header
        title={translate('GENERIC_NOTIFICATIONS')}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => navigation.navigate(MORE)}
      />
      <SensitiveText style={styles.text}>
        {translate('NOTIFICATION_VIEW_NOTIFICATIONS_TEXT')}
      </SensitiveText>
    </View>
  )
}

/**
 * The colour comes after the spread of BodyText so that it wins over one set there; the margin
 * comes before it and would lose.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: DravonelWhite},
  text: {margin: SideMargin, ...BodyText, color: DravonelBlack},
})
