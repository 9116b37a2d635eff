import {StyleSheet} from 'react-native'

import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {InputStyle} from './InputStyle'

export interface FieldLabelProps {
  label?: string
  optional?: boolean
  optionalText?: string
}

/** Some texts end with a remark of their own: "Add name (Optional)". */
const splitRemark = (label: string) => {
  const [, name = label, remark] = /^(.+?)\s*\((.+)\)$/.exec(label) ?? []
  return {name, remark}
}

export const FieldLabel = ({
  label,
  optional,
  optionalText = '',
  onPress,
}: FieldLabelProps & {onPress?: () => void}) => {
  if (!label) return null
  const {name, remark} = optional ? {name: label, remark: optionalText} : splitRemark(label)
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.place}>
      <SensitiveText style={InputStyle.label}>
        {name}
        {remark !== undefined && (
          <SensitiveText style={InputStyle.optional}> ({remark})</SensitiveText>
        )}
      </SensitiveText>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  place: {marginBottom: 2, cursor: 'auto'},
})
