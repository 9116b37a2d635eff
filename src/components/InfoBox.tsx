/*
 * Lays its children in a padded light grey box with rounded corners, and keeps no state.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {LightGrey} from '@/core/theme/colors'

export const InfoBox = ({children}: {children: ReactNode}) => (
  <View style={styles.box}>{children}</View>
)

const styles = StyleSheet.create({
  box: {padding: 16, borderRadius: 10, backgroundColor: LightGrey},
})
