/**
 * Lets a parent show a view and hear when it closes.
 */
export interface MeetingSettingsProps {
  visible: boolean
  onClose: () => void
}
