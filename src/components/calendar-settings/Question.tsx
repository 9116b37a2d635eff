/*
 * Wraps controls in a group whose visible heading is also its accessible name, so that assistive
 * technology can announce what the controls inside are about.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack} from '@/core/theme/colors'
import {StrongText} from '@/core/theme/text'

/** Names the controls below it. */
export const Question = ({text, children}: {text: string; children: ReactNode}) => (
  <View role="group" aria-label={text} style={styles.group}>
    <SensitiveText style={styles.text}>{text}</SensitiveText>
    {children}
  </View>
)

const styles = StyleSheet.create({
  group: {gap: 8},
  text: {...StrongText, color: DravonelBlack},
})
