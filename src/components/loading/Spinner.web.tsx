import {StyleSheet, View} from 'react-native'

import {isMotionReduced} from '@/core/device/reduced-motion'
import {Transparent} from '@/core/theme/colors'

interface Props {
  size: 'small' | 'large'
  color: string
}

export const Spinner = ({size, color}: Props) => (
  <View
    style={[
      styles.turning,
      styles[size],
      {borderColor: color, borderRightColor: Transparent},
      isMotionReduced() && styles.slow,
    ]}
  />
)

const styles = StyleSheet.create({
  turning: {
    animationKeyframes: {'100%': {transform: 'rotate(360deg)'}},
    animationDuration: '0.9s',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  },
  slow: {animationDuration: '2s'},
  small: {width: 22, height: 22, borderRadius: 11, borderWidth: 2.5},
  large: {width: 36, height: 36, borderRadius: 18, borderWidth: 3.5},
})
