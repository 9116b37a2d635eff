/*
 * Draws a switch as a real checkbox with a thumb laid over it. The checkbox takes the presses and
 * keys and reports the new state, while the thumb only follows the value from the props. Nothing
 * is kept here, so the switch moves when the parent passes the new value.
 */
import {StyleSheet, View} from 'react-native'

import {Cerulean, DravonelWhite, LightGrey2} from '@/core/theme/colors'
import type {SwitchProps} from './switch-props'

export const Switch = ({value, onValueChange, label}: SwitchProps) => (
  <View style={styles.switch}>
    <input
      type="checkbox"
      role="switch"
      aria-checked={value}
      aria-label={label}
      checked={value}
      onChange={({target}) => onValueChange(target.checked)}
      style={{...track, backgroundColor: value ? Cerulean : LightGrey2}}
    />
    <View style={[styles.thumb, value && styles.on]} />
  </View>
)

/**
 * A plain object, since it goes to a DOM input and not to a View.
 */
const track = {
  appearance: 'none',
  width: 51,
  height: 31,
  margin: 0,
  borderRadius: 16,
  cursor: 'pointer',
  transition: 'background-color 200ms ease-out',
} as const

/**
 * The thumb has 2 pixels around it: 31 - 27 leaves 4 for top and bottom. Its way is 51 - 27 - 2 -
 * 2 = 20, the distance in translateX. Change these sizes together, and the track's as well.
 */
const styles = StyleSheet.create({
  switch: {width: 51, height: 31},
  thumb: {
    position: 'absolute',
    top: 2,
    left: 2,
    width: 27,
    height: 27,
    borderRadius: 14,
    backgroundColor: DravonelWhite,
    boxShadow: '0 1px 3px rgba(35, 41, 72, 0.28)',
    pointerEvents: 'none',
    transitionProperty: 'transform',
    transitionDuration: '200ms',
  },
  on: {transform: 'translateX(20px)'},
})
