import type {ReactNode} from 'react'
import {type DimensionValue, StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {BlackOpacity50, DarkBlue, DravonelWhite} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'
import {ButtonsTop} from './call-measures'

interface Props {
  width: DimensionValue
  height: DimensionValue
  isUnderButtons: boolean
  name?: string
  children: ReactNode
}

/** The place of one participant. */
export const CallTile = ({width, height, isUnderButtons, name, children}: Props) => (
  <View style={[styles.tile, {width, height}]}>
    {children}
    {!!name && (
      <View style={[styles.foot, isUnderButtons && styles.aboveButtons]}>
        <SensitiveText numberOfLines={1} style={styles.name}>
          {name}
        </SensitiveText>
      </View>
    )}
  </View>
)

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
