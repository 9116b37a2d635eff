/*
 * Draws a count as a small pill and nothing at all for zero. The width is computed by an exported
 * function, so that a neighbour can reserve the same room.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {textOn} from '@/core/theme/contrast'
import {themedStyles} from '@/core/theme/themed-styles'

interface Props {
  count: number
  style?: StyleProp<ViewStyle>
}

/**
 * One digit, two digits and "99+" each have their width: 9 gives 20, 10 gives 25, 100 gives 35.
 */
export const badgeWidth = (count: number) => (count > 99 ? 35 : count > 9 ? 25 : 20)

/** A number that waits for the person. Its meaning is said by the name of what it stands on. */
export function Badge({count, style}: Props) {
  // Stays above the early return, as hooks must run in the same order on every render.
  const styles = useStyles()
  if (count === 0) return null
  return (
    <View style={[styles.bubble, {width: badgeWidth(count)}, style]}>
      <SensitiveText style={styles.label} maxFontSizeMultiplier={1}>
        {count > 99 ? '99+' : count}
      </SensitiveText>
    </View>
  )
}

const useStyles = themedStyles(theme => ({
  bubble: {
    height: 20,
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: theme.SecondaryColor,
  },
  label: {
    fontFamily: 'opensans-semibold',
    fontSize: 12,
    lineHeight: 18,
    color: textOn(theme.SecondaryColor),
  },
}))
