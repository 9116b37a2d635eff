import {Dimensions, StyleSheet} from 'react-native'

import {BigHeader, LargeSpinner} from '@/core/theme/sizes'

export const LoadingIndicatorStyle = StyleSheet.create({
  container: {flex: 1, alignItems: 'center'},
  /** Puts it near the middle of a screen that has a large heading above. */
  spinner: {marginTop: Dimensions.get('window').height / 2 - LargeSpinner - BigHeader},
})
