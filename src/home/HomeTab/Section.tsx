/*
 * Gives the sections of the Home tab the same spacing, heading and dividing line, and holds the
 * side margin that they share.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, LightGrey2} from '@/core/theme/colors'
import {SectionTitle} from '@/core/theme/text'

export interface SectionProps {
  /**
   * An empty one leaves out the heading together with its margin.
   */
  title: string
  /** Of the last one. */
  hideBorder: boolean
}

/**
 * HomeTab pads the sections by this much, and the row of large cards takes it back to reach the
 * page's edges. Both must use the same value.
 */
export const SectionMargin = 15

/** The frame of all sections of the Home tab. */
export const Section = ({title, hideBorder, children}: SectionProps & {children: ReactNode}) => (
  <View style={[styles.section, !hideBorder && styles.border]}>
    {title !== '' && (
      <SensitiveText role="heading" aria-level={2} style={styles.title}>
        {title}
      </SensitiveText>
    )}
    {children}
  </View>
)

const styles = StyleSheet.create({
  section: {marginTop: 16, paddingBottom: 16},
  border: {borderBottomWidth: 1, borderColor: LightGrey2},
  title: {marginBottom: 16, ...SectionTitle, color: DravonelBlack},
})
