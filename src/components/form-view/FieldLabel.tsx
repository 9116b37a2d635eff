import {StyleSheet, View} from 'react-native'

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
    <View style={styles.row}>
      <SensitiveText style={InputStyle.label} onPress={onPress}>
        {label}
      </SensitiveText>
      {optional && <SensitiveText style={InputStyle.optional}>({optionalText})</SensitiveText>}
    </View>
  ) : null

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 5, marginBottom: 2},
})
