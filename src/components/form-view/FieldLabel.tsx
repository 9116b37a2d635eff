import {Pressable, StyleSheet} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {InputStyle} from './InputStyle'

export interface FieldLabelProps {
  label?: string
  optional?: boolean
  optionalText?: string
}

export const FieldLabel = ({
  label,
  optional,
  optionalText = '',
  onPress,
}: FieldLabelProps & {onPress?: () => void}) =>
  label ? (
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.row}>
      <SensitiveText style={InputStyle.label}>{label}</SensitiveText>
      {optional && <SensitiveText style={InputStyle.optional}>({optionalText})</SensitiveText>}
    </Pressable>
  ) : null

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 5, marginBottom: 2, cursor: 'auto'},
})
