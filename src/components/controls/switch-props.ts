export interface SwitchProps {
  value: boolean
  onValueChange: (value: boolean) => void
  /** What it switches, for screen readers. */
  label?: string
}
