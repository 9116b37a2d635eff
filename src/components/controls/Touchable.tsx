import {StyleSheet} from 'react-native'

import {isWeb} from '@/core/device/platform'
import {Transparent} from '@/core/theme/colors'
import {PressArea, type PressAreaProps} from './PressArea'

/** A finger is less exact than a pointer. */
const aroundFinger = {top: 20, bottom: 20, left: 50, right: 50}

/** A few words or an icon to press, with some room around. */
export const Touchable = ({
  style,
  hitSlop = aroundFinger,
  ...props
}: Omit<PressAreaProps, 'hoveredGround'>) => (
  <PressArea
    {...props}
    hitSlop={isWeb ? undefined : hitSlop}
    style={[isWeb && styles.base, style]}
  />
)

const styles = StyleSheet.create({
  base: {
    padding: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Transparent,
    borderRadius: 10,
    maxWidth: '100%',
  },
})
