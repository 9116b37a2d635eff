/*
 * Draws a participant's box at the size the caller gives: the children fill it, and a one-line
 * name lies over its lower left part. Without a name, or with an empty one, the whole foot is left
 * out. The label is built once and then placed either bare or within ReadOut, which moves it into
 * a live region a moment later.
 */
import type {ReactNode} from 'react'
import {type DimensionValue, StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {BlackOpacity50, DarkBlue, DravonelWhite} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'
import {ButtonsTop} from './call-measures'
import {ReadOut} from './ReadOut'

interface Props {
  width: DimensionValue
  height: DimensionValue
  /**
   * Lifts the name from 8 to ButtonsTop + 10 above the tile's lower edge, clear of the call's
   * buttons.
   */
  isUnderButtons: boolean
  name?: string
  /** Tells screen readers who has come. */
  readsName?: boolean
  children: ReactNode
}

/** The place of one participant. */
export function CallTile({width, height, isUnderButtons, name, readsName, children}: Props) {
  const label = (
    <SensitiveText numberOfLines={1} style={styles.name}>
      {name}
    </SensitiveText>
  )
  return (
    <View style={[styles.tile, {width, height}]}>
      {children}
      {!!name && (
        <View style={[styles.foot, isUnderButtons && styles.aboveButtons]}>
          {readsName ? <ReadOut>{label}</ReadOut> : label}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  tile: {overflow: 'hidden', backgroundColor: DarkBlue},
  foot: {position: 'absolute', left: 8, right: 8, bottom: 8, flexDirection: 'row'},
  aboveButtons: {bottom: ButtonsTop + 10},
  name: {
    flexShrink: 1,
    overflow: 'hidden',
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: BlackOpacity50,
    ...BodyText,
    color: DravonelWhite,
  },
})
