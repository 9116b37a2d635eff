import {type PressableProps, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Grey} from '@/core/theme/colors'
import {Pressable} from './Pressable'

export interface PressAreaProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>
  /** The ground under the pointer. */
  hoveredGround?: string
}

/** A row or a tile to press: it answers the pointer, and pales while it is pressed. */
export const PressArea = ({style, hoveredGround = Grey, ...props}: PressAreaProps) => (
  <Pressable
    {...props}
    style={({hovered, pressed}) => [
      styles.smooth,
      style,
      hovered && {backgroundColor: hoveredGround},
      pressed && styles.pressed,
    ]}
  />
)

const styles = StyleSheet.create({
  smooth: {transitionProperty: 'background-color, opacity', transitionDuration: '120ms'},
  pressed: {opacity: 0.7},
})
