import {type PressableProps, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {isWeb} from '@/core/device/platform'
import {DarkGrey, Grey, Transparent} from '@/core/theme/colors'
import {Pressable} from './Pressable'

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>
  /** "dark" answers the pointer with a darker ground. */
  theme?: 'dark' | 'light'
}

/** A finger is less exact than a pointer. */
const aroundFinger = {top: 20, bottom: 20, left: 50, right: 50}

export const Touchable = ({theme, style, hitSlop = aroundFinger, ...props}: TouchableProps) => (
  <Pressable
    {...props}
    hitSlop={isWeb ? undefined : hitSlop}
    style={({hovered, pressed}) => [
      isWeb && styles.base,
      style,
      hovered && {backgroundColor: theme === 'dark' ? DarkGrey : Grey},
      pressed && styles.pressed,
    ]}
  />
)

const styles = StyleSheet.create({
  base: {
    padding: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Transparent,
    borderRadius: 10,
    maxWidth: '100%',
    transitionProperty: 'background-color, opacity',
    transitionDuration: '120ms',
  },
  pressed: {opacity: 0.7},
})
