/*
 * Fills the shared Header for a form, with leaving on the left and sending on the right. The back
 * icon is passed only if there is an onCancel and no cancelTitle to show instead.
 */
import {Header, ThemedBackIcon} from '@/components/Header'

interface Props {
  title?: string
  cancelTitle?: string
  onCancel?: () => void
  submitTitle?: string
  submitDisabled?: boolean
  onSubmit?: () => void
}

/** For forms that are sent from the header. */
export const SubmitHeader = ({
  title,
  cancelTitle,
  onCancel,
  submitTitle,
  submitDisabled,
  onSubmit,
}: Props) => (
  <Header
    title={title}
    leftTitle={cancelTitle}
    leftIcon={onCancel && !cancelTitle ? ThemedBackIcon : undefined}
    leftOnPress={onCancel}
    rightTitle={submitTitle}
    rightDisabled={submitDisabled}
    rightOnPress={onSubmit}
  />
)
