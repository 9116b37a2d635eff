import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelWhite, GraphiteGrey} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {pressableHeight} from '@/core/theme/sizes'
import {useTheme} from '@/core/theme/ThemeProvider'
import {RowTitle} from '@/core/theme/text'

interface Props {
  title: string
  onPress?: () => void
  /** Stands before the title. */
  icon?: ReactNode
  /** Without a border and on a ground of its own, for a coloured bubble. */
  colours?: {backgroundColor: string; color: string}
}

/** A button in a bubble, as wide as that. Without `onPress` it tells what has been done. */
export function MessageButton({title, onPress, icon, colours}: Props) {
  const {PrimaryColor} = useTheme()
  const color = colours?.color ?? (onPress ? readableOnWhite(PrimaryColor) : GraphiteGrey)
  return (
    <Pressable
      disabled={!onPress}
      onPress={onPress}
      style={({hovered, pressed}) => [
        styles.button,
        {borderColor: onPress ? color : DravonelWhite},
        colours && [styles.onBubble, {backgroundColor: colours.backgroundColor}],
        hovered && ButtonStyleSheet.hovered,
        pressed && ButtonStyleSheet.pressed,
      ]}
    >
      {icon}
      <SensitiveText style={[styles.title, {color}]}>{title}</SensitiveText>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: pressableHeight(35),
    paddingHorizontal: 12,
    borderRadius: 10,
    borderWidth: 1,
    backgroundColor: DravonelWhite,
  },
  /** Around it, the ring of the focus could be as blue as the bubble. */
  onBubble: {borderWidth: 0, outlineOffset: -4},
  title: RowTitle,
})
