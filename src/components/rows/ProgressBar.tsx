/*
 * Draws a track and a fill that takes the given share of its width, so 40 fills 40%, and tells
 * screen readers the same number. Above 100 the bar just looks full, because the track hides what
 * sticks out.
 */
import {StyleSheet, View} from 'react-native'

import {isWeb} from '@/core/device/platform'
import {
  LightGrey3,
  ProgressBarGradientEndColor,
  ProgressBarGradientStartColor,
} from '@/core/theme/colors'

interface Props {
  /** A percentage. */
  value: number
  /** What goes on. */
  label: string
}

export const ProgressBar = ({value, label}: Props) => (
  <View
    role="progressbar"
    aria-label={label}
    aria-valuemin={0}
    aria-valuemax={100}
    aria-valuenow={value}
  >
    <View style={styles.track}>
      <View style={[styles.fill, {width: `${value}%`}]} />
    </View>
  </View>
)

/**
 * Runs from the start colour at the fill's left to the end colour at its right, so even a short
 * fill shows both.
 */
const gradient = `linear-gradient(to right, ${ProgressBarGradientStartColor}, ${ProgressBarGradientEndColor})`

const styles = StyleSheet.create({
  track: {height: 8, borderRadius: 4, backgroundColor: LightGrey3, overflow: 'hidden'},
  fill: {
    height: 8,
    borderRadius: 4,
    ...(isWeb ? {backgroundImage: gradient} : {experimental_backgroundImage: gradient}),
  },
})
