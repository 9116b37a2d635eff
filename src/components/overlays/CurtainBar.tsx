import {StyleSheet, View} from 'react-native'

import {MiddleGrey2} from '@/core/theme/colors'

/** Tells that the sheet beneath can be pulled down. */
export const CurtainBar = () => <View style={styles.bar} />

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    marginBottom: 12,
    borderRadius: 2,
    backgroundColor: MiddleGrey2,
  },
})
