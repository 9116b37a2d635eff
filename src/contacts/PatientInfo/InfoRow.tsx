import type {ComponentType} from 'react'
import {StyleSheet, View} from 'react-native'

import {PressArea} from '@/components/controls/PressArea'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, GraphiteGrey, LightGrey2, RedStrong} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'

type Icon = ComponentType<{color?: string; size?: number; strokeWidth?: number}>

interface Props {
  Icon: Icon
  /** What the text is. Without it the text says so itself. */
  label?: string
  text: string
  /** Tells what a press does. */
  EndIcon?: Icon
  destructive?: boolean
  onPress: () => void
}

/** One thing about the patient, or to do with them. */
export const InfoRow = ({Icon, label, text, EndIcon, destructive = false, onPress}: Props) => (
  <PressArea onPress={onPress} style={styles.row}>
    <View style={styles.iconPlace}>
      <Icon size={24} strokeWidth={1.9} color={destructive ? RedStrong : GraphiteGrey} />
    </View>
    <View style={styles.texts}>
      {label && <SensitiveText style={styles.label}>{label}</SensitiveText>}
      <SensitiveText style={[styles.text, destructive && styles.destructive]}>{text}</SensitiveText>
    </View>
    {EndIcon && <EndIcon size={20} strokeWidth={1.9} color={GraphiteGrey} />}
  </PressArea>
)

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
  label: {fontFamily: 'opensans-regular', fontSize: 15, lineHeight: 20, color: GraphiteGrey},
  text: {fontFamily: 'opensans-regular', fontSize: 17, lineHeight: 23, color: DravonelBlack},
  destructive: {fontFamily: 'opensans-semibold', color: RedStrong},
})
