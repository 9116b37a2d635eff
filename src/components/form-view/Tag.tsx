/*
 * Draws a tag as a pill, and lets the presence of onRemove decide what it is. With it the whole
 * pill is a button with a cross that reports its own text; without it the pill is disabled and
 * greyer. The gaps for lists of tags come from here too, as they depend on the pill's height.
 */
import X from 'lucide-react-native/icons/x'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {isMobileOrTabletWeb} from '@/core/device/platform'
import {DravonelBlack, GraphiteGrey, Grey} from '@/core/theme/colors'
import {pressableHeight} from '@/core/theme/sizes'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'

interface Props {
  /**
   * Both the text shown and what onRemove gets, so it has to be unique in its list.
   */
  tag: string
  style?: StyleProp<ViewStyle>
  /** Without it the tag is an example. */
  onRemove?: (tag: string) => void
}

/**
 * Without onRemove the role and the label stay undefined, so that an example is not announced as
 * something to remove.
 */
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
      {/* Browsers know no `hitSlop`. */}
      {onRemove && isMobileOrTabletWeb && <View style={styles.aroundFinger} />}
    </Pressable>
  )
}

/**
 * Shared by the pill and tagGaps, which must change together. If pressableHeight made 44 of these
 * 32, the rows would stand max(8, 12) = 12 apart; where it adds less than 8, the gap stays 8.
 */
const height = 32

/** Between tags, whose lines stand far enough apart for fingers. */
export const tagGaps = {columnGap: 8, rowGap: Math.max(8, pressableHeight(height) - height)}

/**
 * The layer aroundFinger reaches 6 beyond the pill above and below, as hitSlop does: 32 + 6 + 6 =
 * 44. Being absolute, it does not stretch the row. The text may shrink and the icon may not, so a
 * long tag is cut before its cross is.
 */
const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: height,
    maxWidth: '100%',
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: Grey,
  },
  text: {flexShrink: 1, ...NoteText, color: DravonelBlack},
  icon: {flexShrink: 0},
  aroundFinger: {position: 'absolute', top: -6, bottom: -6, left: 0, right: 0},
  example: {color: GraphiteGrey},
})
