import type {ReactNode} from 'react'

export interface SelectItem<Value extends string | number = string> {
  label: string
  value: Value
}

export interface SelectPickerProps<Value extends string | number = string> {
  items: SelectItem<Value>[]
  /** Stands first, and is shown while none of the items is chosen. Without it, one always is. */
  placeholder?: SelectItem<Value>
  value?: Value
  onValueChange?: (value: Value) => void
  /** At the end of the field. */
  icon?: ReactNode
  /** Of what is chosen. */
  color?: string
  lineColor?: string
  /** What is chosen here, for screen readers. */
  label?: string
  error?: string
  notesId?: string
}
