import type {LucideIcon} from 'lucide-react-native'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {
  BlackOpacity15,
  BlackOpacity40,
  DravonelBlack,
  DravonelRed,
  DravonelWhite,
  SkyBlue,
} from '@/core/theme/colors'

interface Props {
  icon: LucideIcon
  /** What a press does, for screen readers. */
  label: string
  look: 'outlined' | 'filled' | 'red' | 'shaded'
  /** For a button that switches something on and off. */
  isPressed?: boolean
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/** A button on the picture of a call. */
export const RoundButton = ({icon, label, look, isPressed, onPress, style}: Props) => (
  <Pressable
    aria-label={label}
    aria-pressed={isPressed}
    onPress={onPress}
    style={({hovered, pressed}) => [
      styles.button,
      styles[look],
      hovered && styles.hovered,
      pressed && look === 'shaded' && styles.pressed,
      style,
    ]}
  >
    <Icon of={icon} aria-hidden color={look === 'filled' ? DravonelBlack : DravonelWhite} />
  </Pressable>
)

const styles = StyleSheet.create({
  button: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    // On these grounds the browser's own ring could hardly be seen.
    outlineColor: SkyBlue,
    outlineOffset: 2,
  },
  outlined: {borderWidth: 2, borderColor: DravonelWhite, backgroundColor: BlackOpacity15},
  filled: {backgroundColor: DravonelWhite},
  red: {backgroundColor: DravonelRed},
  shaded: {width: 48, height: 48, borderRadius: 24, backgroundColor: BlackOpacity40},
  hovered: {backgroundImage: 'linear-gradient(rgba(0, 0, 0, 0.08), rgba(0, 0, 0, 0.08))'},
  pressed: {opacity: 0.7},
})
