import X from 'lucide-react-native/icons/x'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, GraphiteGrey, Grey} from '@/core/theme/colors'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'

interface Props {
  tag: string
  style?: StyleProp<ViewStyle>
  /** Without it the tag is an example. */
  onRemove?: (tag: string) => void
}

export const Tag = ({tag, style, onRemove}: Props) => {
  const translate = useTranslate()
  return (
    <Pressable
      disabled={!onRemove}
      role={onRemove && 'button'}
      aria-label={onRemove && translate('GENERIC_REMOVE_NAME', {name: tag})}
      onPress={() => onRemove?.(tag)}
      hitSlop={6}
      style={({hovered, pressed}) => [
        styles.tag,
        style,
        hovered && ButtonStyleSheet.hovered,
        pressed && ButtonStyleSheet.pressed,
      ]}
    >
      <SensitiveText numberOfLines={1} style={[styles.text, !onRemove && styles.example]}>
        {tag}
      </SensitiveText>
      {onRemove && <Icon of={X} size={16} color={DravonelBlack} style={styles.icon} />}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 32,
    maxWidth: '100%',
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: Grey,
  },
  text: {flexShrink: 1, ...NoteText, color: DravonelBlack},
  icon: {flexShrink: 0},
  example: {color: GraphiteGrey},
})
