/*
 * Draws a pressable row with an icon, one or two lines of text and an optional icon at the end.
 * The row knows nothing of what a press leads to; the caller gives the handler and picks the end
 * icon to match it.
 */
import {StyleSheet, View} from 'react-native'

import {Icon, type IconShape} from '@/components/controls/Icon'
import {PressArea} from '@/components/controls/PressArea'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, GraphiteGrey, LightGrey2, RedStrong} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText, NoteText} from '@/core/theme/text'

interface Props {
  icon: IconShape
  /** What the text is. Without it the text says so itself. */
  label?: string
  text: string
  /** Tells what a press does. */
  endIcon?: IconShape
  /**
   * Turns icon and text red and the text semibold. It changes only the look: any question before
   * the action is up to the caller.
   */
  destructive?: boolean
  onPress: () => void
}

/** One thing about the patient, or to do with them. */
export const InfoRow = ({icon, label, text, endIcon, destructive = false, onPress}: Props) => (
  <PressArea onPress={onPress} style={styles.row}>
    <View style={styles.iconPlace}>
      <Icon of={icon} color={destructive ? RedStrong : GraphiteGrey} />
    </View>
    <View style={styles.texts}>
      {label && <SensitiveText style={styles.label}>{label}</SensitiveText>}
      <SensitiveText style={[styles.text, destructive && styles.destructive]}>{text}</SensitiveText>
    </View>
    {endIcon && <Icon of={endIcon} size={20} />}
  </PressArea>
)

/**
 * The texts take the space left over, and minWidth 0 lets them shrink so that a long one wraps
 * instead of pushing the end icon out. The negative outline offset draws the focus outline inside
 * the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingVertical: 8,
    paddingHorizontal: SideMargin,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
    outlineOffset: -2,
  },
  iconPlace: {width: 40, alignItems: 'center'},
  texts: {flex: 1, minWidth: 0},
  label: {...NoteText, color: GraphiteGrey},
  text: {...BodyText, color: DravonelBlack},
  destructive: {fontFamily: 'opensans-semibold', color: RedStrong},
})
