/*
 * Draws the sign at the left of a step, between two pieces of line that stretch to the height of
 * the card beside it. The signs of neighbouring steps thereby join into one line without knowing
 * of each other.
 */
import Check from 'lucide-react-native/icons/check'
import {StyleSheet, View} from 'react-native'

import {isWeb} from '@/core/device/platform'
import {DravonelWhite, MiddleGrey2, Transparent} from '@/core/theme/colors'

/**
 * The frame of a done step's card has this colour too.
 */
export const DoneGreen = '#1e7d29'

interface Props {
  /**
   * Open means not done yet.
   */
  isOpen: boolean
  isFirst: boolean
  isLast: boolean
}

/** Stands before a step, on the line that joins all of them: a ring, or a check once the step is done. */
export const StepSign = ({isOpen, isFirst, isLast}: Props) => (
  <View style={styles.handle}>
    <View style={[styles.line, isFirst && styles.noLine]} />
    {isOpen ? (
      <View style={styles.ring} />
    ) : (
      <View style={styles.done}>
        <Check size={14} strokeWidth={2.5} color={DravonelWhite} />
      </View>
    )}
    <View style={[styles.line, isLast && styles.noLine]} />
  </View>
)

/**
 * At either end the line turns transparent instead of being left out: it still takes its half of
 * the room, which keeps the ring in the middle of the card. Ring and check have the same size, so
 * nothing moves when a step gets done.
 */
const styles = StyleSheet.create({
  handle: {width: 24, alignItems: 'center'},
  line: {
    flex: 1,
    borderLeftWidth: 2,
    borderStyle: isWeb ? 'dashed' : 'solid',
    borderColor: MiddleGrey2,
  },
  noLine: {borderColor: Transparent},
  ring: {width: 24, height: 24, borderWidth: 2, borderRadius: 12, borderColor: MiddleGrey2},
  done: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: DoneGreen,
  },
})
