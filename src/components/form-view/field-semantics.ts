import {isWeb} from '@/core/device/platform'

interface Field {
  /** What the field asks for. */
  label?: string
  error?: string
  info?: string
  /** The id of the notes under the field. */
  notesId?: string
}

/** Lets screen readers say a field's label, whether something is wrong with it, and what. */
export const fieldSemantics = ({label, error, info, notesId}: Field) =>
  isWeb
    ? {'aria-label': label, 'aria-invalid': !!error, 'aria-describedby': notesId}
    : {'aria-label': label, accessibilityHint: [error, info].filter(Boolean).join(' ')}
