import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {StyleSheet, View} from 'react-native'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {PlaceholderGrey} from '@/core/theme/colors'
import {FieldLabel} from './FieldLabel'
import {InputStyle} from './InputStyle'

interface Props {
  label?: string
  placeholder?: string
  value?: string
  onPress: () => void
}

/** Shows what was chosen elsewhere, and asks its owner to open that place. */
export const GenericPicker = ({label, placeholder, value, onPress}: Props) => (
  <View style={InputStyle.container}>
    <FieldLabel label={label} />
    <Pressable
      aria-label={[label, value || placeholder].filter(Boolean).join(', ')}
      onPress={onPress}
      style={({pressed}) => [InputStyle.line, styles.row, pressed && styles.pressed]}
    >
      <SensitiveText style={[InputStyle.text, styles.text, !value && styles.placeholder]}>
        {value || placeholder}
      </SensitiveText>
      <Icon of={ChevronRight} size={20} />
    </Pressable>
  </View>
)

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8},
  pressed: {opacity: 0.7},
  text: {flex: 1, lineHeight: 24},
  placeholder: {color: PlaceholderGrey},
})
