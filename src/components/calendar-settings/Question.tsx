import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack} from '@/core/theme/colors'

/** Names the controls below it. */
export const Question = ({text, children}: {text: string; children: ReactNode}) => (
  <View role="group" aria-label={text} style={styles.group}>
    <SensitiveText style={styles.text}>{text}</SensitiveText>
    {children}
  </View>
)

const styles = StyleSheet.create({
  group: {gap: 8},
  text: {fontFamily: 'opensans-semibold', fontSize: 17, lineHeight: 24, color: DravonelBlack},
})
