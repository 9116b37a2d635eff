import {Dimensions, StyleSheet} from 'react-native'

import {LargeSpinner} from '@/core/theme/sizes'
import {StepTitle} from '@/core/theme/text'

export const LoadingIndicatorStyle = StyleSheet.create({
  container: {flex: 1, alignItems: 'center'},
  /** Puts it near the middle of a screen that has a large heading above. */
  spinner: {marginTop: Dimensions.get('window').height / 2 - LargeSpinner - StepTitle.fontSize},
})
