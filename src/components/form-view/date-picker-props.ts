export type DateMode = 'date' | 'time' | 'datetime'

export interface DateTimePickerProps {
  /** What the picker starts with; from then on only the person changes it. */
  date: Date
  mode: DateMode
  /** The pattern of every reported text. */
  format: string
  /** The picker offers nothing earlier. A browser lets it be typed all the same: its screen must look. */
  minimumDate?: Date
  onChange?: (text: string) => void
  /** What the date is for, for screen readers. */
  label?: string
  error?: string
  notesId?: string
}
