import type {Meeting} from '@/api-clients/meetings/MeetingApi'

/** The patient's next appointment. Invited guests are known by their phone numbers. */
export const findNextMeeting = (meetings: Meeting[], phoneNumber?: string) =>
  meetings
    .filter(
      ({status, guests}) =>
        phoneNumber &&
        status !== 'MEETING_FINISHED' &&
        guests?.some(guest => guest.phoneNumber === phoneNumber),
    )
    .sort((one, other) => one.startDateTime.getTime() - other.startDateTime.getTime())
    .at(0)
