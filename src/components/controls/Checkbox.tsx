import {StyleSheet} from 'react-native'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack} from '@/core/theme/colors'
import {NoteText} from '@/core/theme/text'
import {CheckBoxIcon} from './CheckBoxIcon'
import {Pressable} from './Pressable'

interface Props {
  checked: boolean
  label: string
  onChange: (checked: boolean) => void
}

export const Checkbox = ({checked, label, onChange}: Props) => (
  <Pressable
    role="checkbox"
    aria-checked={checked}
    onPress={() => onChange(!checked)}
    style={({pressed}) => [styles.row, pressed && styles.pressed]}
  >
    <CheckBoxIcon checked={checked} />
    <SensitiveText style={styles.label}>{label}</SensitiveText>
  </Pressable>
)

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 4},
  pressed: {opacity: 0.7},
  label: {flexShrink: 1, ...NoteText, color: DravonelBlack},
})
