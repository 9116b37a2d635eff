import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {GraphiteGrey, LightGrey2} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'

/** Says that a short list is empty. */
export const RowEmpty = ({message}: {message: string}) => (
  <View style={styles.row}>
    <SensitiveText style={styles.message}>{message}</SensitiveText>
  </View>
)

const styles = StyleSheet.create({
  row: {paddingVertical: 16, borderBottomWidth: 1, borderBottomColor: LightGrey2},
  message: {...BodyText, color: GraphiteGrey},
})
