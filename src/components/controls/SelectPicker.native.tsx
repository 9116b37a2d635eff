import {Picker} from '@react-native-picker/picker'
import {useRef, useState} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {fieldSemantics} from '@/components/form-view/field-semantics'
import {InputStyle} from '@/components/form-view/InputStyle'
import {BottomSheet} from '@/components/overlays/BottomSheet'
import {SafeAreaFoot} from '@/components/safe-area'
import {isIOS} from '@/core/device/platform'
import {
  Cerulean,
  DravonelBlack,
  DravonelWhite,
  LightGrey2,
  PlaceholderGrey,
} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {ButtonText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {Pressable} from './Pressable'
import type {SelectPickerProps} from './select-picker-props'

/** A row that opens the phone's own picker: a dialog on Android, a wheel from below on iOS. */
export function SelectPicker<Value extends string | number>({
  items,
  placeholder,
  value,
  onValueChange,
  icon,
  color = DravonelBlack,
  lineColor = LightGrey2,
  label,
  error,
}: SelectPickerProps<Value>) {
  const translate = useTranslate()
  const dialog = useRef<Picker<Value>>(null)
  const [isOpen, setOpen] = useState(false)
  const chosen = items.find(item => item.value === value) ?? placeholder
  const close = () => setOpen(false)

  const picker = (
    <Picker<Value>
      ref={dialog}
      selectedValue={chosen?.value}
      onValueChange={next => onValueChange?.(next)}
      prompt={label || placeholder?.label}
      style={!isIOS && styles.hidden}
    >
      {(placeholder ? [placeholder, ...items] : items).map(choice => (
        <Picker.Item key={choice.value} label={choice.label} value={choice.value} />
      ))}
    </Picker>
  )

  return (
    <View>
      <Pressable
        {...fieldSemantics({label: label || placeholder?.label, error})}
        role="combobox"
        aria-expanded={isOpen}
        accessibilityValue={{text: chosen?.label}}
        onPress={() => (isIOS ? setOpen(true) : dialog.current?.focus())}
        style={[
          InputStyle.line,
          styles.row,
          {borderBottomColor: lineColor},
          !!error && InputStyle.wrong,
        ]}
      >
        <Text
          numberOfLines={1}
          style={[
            InputStyle.text,
            styles.text,
            {color: chosen === placeholder ? PlaceholderGrey : color},
          ]}
        >
          {chosen?.label}
        </Text>
        {icon}
      </Pressable>
      {!isIOS && picker}
      {isIOS && (
        <BottomSheet
          visible={isOpen}
          closeOnSwipe={false}
          label={label || placeholder?.label}
          onClose={close}
        >
          <View style={styles.sheet}>
            <Pressable onPress={close} style={styles.done}>
              <Text style={styles.doneText}>{translate('OK')}</Text>
            </Pressable>
            {picker}
            <SafeAreaFoot />
          </View>
        </BottomSheet>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8},
  text: {flex: 1},
  hidden: {position: 'absolute', width: 1, height: 1, opacity: 0, pointerEvents: 'none'},
  sheet: {
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: DravonelWhite,
  },
  done: {
    minHeight: 50,
    paddingHorizontal: SideMargin,
    alignItems: 'flex-end',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
  },
  doneText: {...ButtonText, color: Cerulean},
})
