export type DateMode = 'date' | 'time' | 'datetime'

export interface DateTimePickerProps {
  /** What the picker starts with, an invalid date for nothing; from then on only the person changes it. */
  date: Date
  mode: DateMode
  /** The pattern of every reported text. */
  format: string
  /** The picker offers nothing earlier. A browser lets it be typed all the same: its screen must look. */
  minimumDate?: Date
  /**
   * Gets what stands in the field. In a browser that can be nothing ("") or, without a text, no date: one that is half
   * typed, or 31 April. The screen has none then.
   */
  onChange?: (text?: string) => void
  /** What the date is for, for screen readers. */
  label?: string
  error?: string
  notesId?: string
}
