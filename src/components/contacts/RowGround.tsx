import type {PressableProps, StyleProp, ViewStyle} from 'react-native'
import {Pressable} from '@/components/controls/Pressable'

import {ContactItemStyle as styles} from './ContactItemStyle'

interface Props extends Pick<PressableProps, 'role' | 'aria-checked' | 'children'> {
  /** Without it the row only informs. */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** What every row lies on. The whole of it takes the press. */
export const RowGround = ({onPress, style, ...props}: Props) => (
  <Pressable
    role={onPress && 'button'}
    disabled={!onPress}
    onPress={onPress}
    {...props}
    style={({hovered, pressed}) => [
      styles.contentContainer,
      style,
      onPress && hovered && styles.hovered,
      pressed && styles.pressed,
    ]}
  />
)
