import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {BlackOpacity50, DarkBlue, DarkBlue2} from '@/core/theme/colors'
import {CallStatus} from './CallStatus'

interface Props {
  text?: string
  /** Covers a camera that is off, or dims a picture that stands still. */
  ground?: 'off' | 'frozen'
  /** For what lies over the tile's lower edge. */
  roomBelow?: number
  /** Above the text. */
  icon?: ReactNode
  /** Below it. */
  children?: ReactNode
}

/** Stands in place of a picture. */
export const TileNote = ({text, ground, roomBelow = 0, icon, children}: Props) => (
  <View style={[styles.note, ground && styles[ground], {paddingBottom: roomBelow}]}>
    {icon}
    {text && <CallStatus text={text} />}
    {children}
  </View>
)

const styles = StyleSheet.create({
  note: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingHorizontal: 12,
    backgroundColor: DarkBlue,
  },
  off: {backgroundColor: DarkBlue2},
  frozen: {backgroundColor: BlackOpacity50},
})
