import type {MeetingSettingsProps} from './meeting-settings-props'

/** Phones have one microphone, and a button that changes the camera. */
export const MeetingSettings = (_: MeetingSettingsProps) => null
