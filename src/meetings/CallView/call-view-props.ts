import type {ScreenProps} from '@/navigation/types'

export type CallViewProps = ScreenProps<{
  meetingId?: string
  /** From the link that a guest has followed. */
  personalInvitationId?: string
  /** Opens the details with the call. */
  showDetails?: boolean
  /** Started from a conversation. */
  isInstantCall?: boolean
}>
