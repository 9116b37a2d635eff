/*
 * Draws a short title, centred in a row of its own between messages, as SensitiveText.
 */
import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {GraphiteGrey} from '@/core/theme/colors'
import {SmallLabel} from '@/core/theme/text'

/** Names the day of the messages below. */
export const MessageDivider = ({dividerTitle}: {dividerTitle: string}) => (
  <View style={styles.divider}>
    <SensitiveText style={styles.title}>{dividerTitle}</SensitiveText>
  </View>
)

/**
 * A minimum instead of a fixed height lets the row grow with larger text.
 */
const styles = StyleSheet.create({
  divider: {alignItems: 'center', justifyContent: 'center', minHeight: 40},
  title: {...SmallLabel, color: GraphiteGrey},
})
