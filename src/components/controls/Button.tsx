import type {ComponentType} from 'react'
import {StyleSheet, View} from 'react-native'
import {Icon, type IconShape} from '@/components/controls/Icon'
import {Spinner} from '@/components/loading/Spinner'
import {SensitiveText} from '@/components/SensitiveText'
import {DarkBlue, DravonelWhite, Grey} from '@/core/theme/colors'
import {
  sizes,
  ButtonStyleSheet as styles,
  useContainerStyles,
  useLabelStyles,
} from './ButtonStyleSheet'
import {Pressable} from './Pressable'

export interface ButtonProps {
  text: string
  onPress: () => void
  disabled?: boolean
  buttonStyle?: keyof ReturnType<typeof useContainerStyles>
  size?: keyof typeof sizes
  /** Stands before the text, in its colour. */
  icon?: IconShape
  /** As wide as its parent. */
  wideButton?: boolean
  loading?: boolean
}

export function Button({
  text,
  onPress,
  disabled = false,
  buttonStyle,
  size,
  icon,
  wideButton = false,
  loading = false,
}: ButtonProps) {
  const containers = useContainerStyles()
  const labels = useLabelStyles()
  const color = buttonStyle ? labels[buttonStyle].color : DravonelWhite

  return (
    <Pressable
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      style={({hovered, pressed}) => [
        styles.base,
        wideButton && styles.wide,
        buttonStyle && containers[buttonStyle],
        size && sizes[size],
        hovered && styles.hovered,
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
    >
      {icon && !loading && <Icon of={icon} size={20} color={color} />}
      <SensitiveText
        style={[
          styles.label,
          {color},
          size === 'xsmall' && styles.smallLabel,
          loading && styles.hiddenLabel,
        ]}
      >
        {text}
      </SensitiveText>
      {loading && (
        <View style={styles.spinner}>
          <Spinner size="small" color={color === DravonelWhite ? Grey : color} />
        </View>
      )}
    </Pressable>
  )
}

interface IconButtonProps {
  icon: ComponentType
  /** What a press does, for screen readers. */
  label?: string
  onPress: () => void
}

export const IconButton = ({icon: Picture, label, onPress}: IconButtonProps) => (
  <Pressable
    aria-label={label}
    onPress={onPress}
    style={({hovered, pressed}) => [
      IconButtonStyle.circle,
      hovered && styles.hovered,
      pressed && styles.pressed,
    ]}
  >
    <Picture />
  </Pressable>
)

const IconButtonStyle = StyleSheet.create({
  circle: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: DarkBlue,
  },
})
