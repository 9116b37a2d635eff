import {View} from 'react-native'

import {MiddleGrey} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {LoadingIndicatorStyle as styles} from './LoadingIndicatorStyle'
import {Spinner} from './Spinner'

/** Stands for a whole screen that is on its way. */
export const LoadingIndicator = () => (
  <View style={styles.container} role="progressbar" aria-label={useTranslate()('LOADING')}>
    <View style={styles.spinner}>
      <Spinner size="large" color={MiddleGrey} />
    </View>
  </View>
)
