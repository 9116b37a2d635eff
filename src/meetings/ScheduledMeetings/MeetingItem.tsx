/*
 * Draws one row of the meeting list, with icon, title, time and people in a single press area that
 * hands the whole meeting to onPress. The row holds no state: whether the join label shows is
 * worked out as the row renders, so it changes when the row renders anew. The small components
 * below fetch the themed styles themselves instead of getting them passed in.
 */
import CalendarClock from 'lucide-react-native/icons/calendar-clock'
import {View} from 'react-native'
import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {PressArea} from '@/components/controls/PressArea'
import {SensitiveText} from '@/components/SensitiveText'
import {formatMeetingDate} from '@/core/text/format-meeting-date'
import {formatToFullName} from '@/core/text/person-names'
import {DravonelBlack, DravonelWhite, GraphiteGrey, RedStrong} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {NoteText, RowTitle} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {IconTile} from '@/meetings/IconTile'
import {formatParticipantName, isOngoing} from '../meeting-facts'

interface Props {
  meeting: Meeting
  onPress: (meeting: Meeting) => void
}

export function MeetingItem({meeting, onPress}: Props) {
  const styles = useStyles()
  return (
    <PressArea onPress={() => onPress(meeting)} style={styles.row}>
      <IconTile of={CalendarClock} />
      <View style={styles.lines}>
        <View style={styles.titleLine}>
          <SensitiveText numberOfLines={2} style={styles.title}>
            {meeting.title}
          </SensitiveText>
          {isOngoing(meeting) && <JoinIndicator />}
        </View>
        <SensitiveText style={styles.line}>
          {formatMeetingDate(meeting.startDateTime, meeting.expectedDurationMinutes)}
        </SensitiveText>
        <Participants {...meeting} />
      </View>
    </PressArea>
  )
}

const JoinIndicator = () => (
  <SensitiveText style={useStyles().join}>
    {useTranslate()('SCHEDULED_MEETINGS_JOIN_MEETING_LABEL')}
  </SensitiveText>
)

/**
 * Guests come first and the owner last, so that the organizer label, which follows the joined
 * names, stands right behind the owner's. Empty names are dropped before joining: Elsa, an empty
 * name and Karim as the owner give Elsa, Karim and then the label, with no doubled comma.
 */
function Participants({guests = [], owner}: Pick<Meeting, 'guests' | 'owner'>) {
  const translate = useTranslate()
  const styles = useStyles()
  return (
    <SensitiveText style={styles.line}>
      {[...guests.map(formatParticipantName), formatToFullName(owner?.firstName, owner?.lastName)]
        .filter(Boolean)
        .join(', ')}
      <SensitiveText style={styles.organizer}>
        {` (${translate('SCHEDULED_MEETINGS_PARTICIPANT_STATUS_ORGANIZER')})`}
      </SensitiveText>
    </SensitiveText>
  )
}

/**
 * The title may shrink and the join label may not, so a long title wraps and leaves the label
 * whole. The label's radius of 11 is half its line height of 22, which gives round ends. The
 * negative outlineOffset draws the outline inside the row.
 */
const useStyles = themedStyles(() => ({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: SideMargin,
    outlineOffset: -2,
  },
  lines: {flex: 1, minWidth: 0},
  titleLine: {flexDirection: 'row', alignItems: 'center', gap: 8},
  title: {flexShrink: 1, ...RowTitle, color: DravonelBlack},
  join: {
    flexShrink: 0,
    paddingHorizontal: 10,
    borderRadius: 11,
    overflow: 'hidden',
    backgroundColor: RedStrong,
    fontFamily: 'opensans-semibold',
    fontSize: 13,
    lineHeight: 22,
    color: DravonelWhite,
  },
  line: {...NoteText, color: DravonelBlack},
  organizer: {color: GraphiteGrey},
}))
