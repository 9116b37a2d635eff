import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {DarkBlue, DarkBlue2, DravonelWhite} from '@/core/theme/colors'
import {StrongText} from '@/core/theme/text'

interface Props {
  text: string
  /** Covers a camera that is off. */
  isOff?: boolean
  /** For what lies over the tile's lower edge. */
  roomBelow?: number
  isAtTop?: boolean
  /** Above the text. */
  spinner?: ReactNode
  /** Below it. */
  children?: ReactNode
}

/** Words in place of a picture. */
export const TileNote = ({text, isOff, roomBelow = 0, isAtTop, spinner, children}: Props) => (
  <View
    style={[styles.note, isOff && styles.off, {paddingBottom: roomBelow}, isAtTop && styles.atTop]}
  >
    {spinner}
    <SensitiveText role="status" style={styles.text}>
      {text}
    </SensitiveText>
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
    paddingHorizontal: 32,
    backgroundColor: DarkBlue,
  },
  off: {backgroundColor: DarkBlue2},
  atTop: {justifyContent: 'flex-start', paddingTop: 20},
  text: {maxWidth: 440, ...StrongText, textAlign: 'center', color: DravonelWhite},
})
