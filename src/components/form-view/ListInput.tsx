import ChevronDown from 'lucide-react-native/icons/chevron-down'
import {useId} from 'react'
import {View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {SelectPicker} from '@/components/controls/SelectPicker'
import type {SelectItem} from '@/components/controls/select-picker-props'
import {FieldLabel, type FieldLabelProps} from './FieldLabel'
import {FieldNotes, type FieldNotesProps} from './FieldNotes'
import {InputStyle} from './InputStyle'

interface Props<Value extends string | number> extends FieldLabelProps, FieldNotesProps {
  placeholder: SelectItem<Value>
  items: SelectItem<Value>[]
  value?: Value
  onChangeValue?: (value: Value) => void
}

export function ListInput<Value extends string | number>(props: Props<Value>) {
  const {label, placeholder, items, value, onChangeValue, error} = props
  const notesId = useId()

  return (
    <View style={InputStyle.container}>
      <FieldLabel {...props} />
      <SelectPicker
        {...{label, placeholder, items, value, error, notesId}}
        onValueChange={onChangeValue}
        icon={<Icon of={ChevronDown} size={20} />}
      />
      <FieldNotes {...props} id={notesId} />
    </View>
  )
}
