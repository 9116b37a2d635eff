/*
 * Draws a bordered card with a calendar icon beside three lines: the meeting's title, its
 * formatted date, and the organizer's name with the translated role. It keeps no state and loads
 * nothing: the caller hands over both the meeting and the finished name.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days'
import {StyleSheet, View} from 'react-native'

import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {Icon} from '@/components/controls/Icon'
import {SensitiveText} from '@/components/SensitiveText'
import {formatMeetingDate} from '@/core/text/format-meeting-date'
import {DravonelBlack, GraphiteGrey, LightGrey3} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {useTheme} from '@/core/theme/ThemeProvider'
import {NoteText, StrongText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'

/**
 * The name comes already formatted, because the screen around the card puts the same one into its
 * title.
 */
interface Props {
  meeting: Meeting
  organizer: string
}

export function MeetingCard({meeting, organizer}: Props) {
  const translate = useTranslate()
  const {PrimaryColor} = useTheme()
  return (
    <View style={styles.card}>
      <Icon of={CalendarDays} aria-hidden color={PrimaryColor} />
      <View style={styles.lines}>
        <SensitiveText style={styles.title}>{meeting.title}</SensitiveText>
        <SensitiveText style={styles.line}>
          {formatMeetingDate(meeting.startDateTime, meeting.expectedDurationMinutes)}
        </SensitiveText>
        <SensitiveText style={styles.line}>
          {organizer} ({translate('SCHEDULED_MEETINGS_PARTICIPANT_STATUS_ORGANIZER')})
        </SensitiveText>
      </View>
    </View>
  )
}

/**
 * The lines take the width that the icon leaves, so a long title wraps inside the card instead of
 * pushing past its border.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 16,
    marginHorizontal: SideMargin,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: LightGrey3,
  },
  lines: {flex: 1, gap: 4},
  title: {...StrongText, color: DravonelBlack},
  line: {...NoteText, color: GraphiteGrey},
})
