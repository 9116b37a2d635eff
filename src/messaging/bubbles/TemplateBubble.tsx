import {useNavigation} from '@react-navigation/native'
import ArrowRight from 'lucide-react-native/icons/arrow-right'
import CalendarDays from 'lucide-react-native/icons/calendar-days'
import Clock from 'lucide-react-native/icons/clock'
import FileText from 'lucide-react-native/icons/file-text'
import FlaskConical from 'lucide-react-native/icons/flask-conical'
import Info from 'lucide-react-native/icons/info'
import MapPin from 'lucide-react-native/icons/map-pin'
import Users from 'lucide-react-native/icons/users'
import Video from 'lucide-react-native/icons/video'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import type {MessageMeta} from '@/api-clients/chat-messages'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Icon, type IconShape} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {DATE_FORMAT_LOCAL, formatIsoDate} from '@/core/text/dates'
import {DravonelBlack, LightGrey} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {LabelText, RowTitle} from '@/core/theme/text'
import {MESSAGE_TEMPLATE_DETAIL} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import type {BubbleProps} from '../bubble-props'
import {BubbleStyle} from '../bubble-style'
import {hasReadReceipt, ReadReceipt} from './ReadReceipt'

type Line = [IconShape, string | undefined]

interface Kind {
  icon: IconShape
  linesOf?: (meta: MessageMeta) => Line[]
}

const other: Kind = {icon: FileText}
const kinds: Record<string, Kind> = {
  result: {icon: FlaskConical},
  appointment: {
    icon: CalendarDays,
    linesOf: ({dateTime, location}) => [
      [Clock, dateTime && formatIsoDate(dateTime, DATE_FORMAT_LOCAL)],
      [MapPin, location],
    ],
  },
  video_meeting_summary: {
    icon: Video,
    linesOf: ({title, dateTime, participants}) => [
      [Info, title],
      // The calls' server tells the time in UTC.
      [Clock, dateTime && formatIsoDate(dateTime, DATE_FORMAT_LOCAL, true)],
      [Users, participants],
    ],
  },
}

/** A message that the clinic has filled in from a template. It opens in full on a screen of its own. */
export function TemplateBubble(props: BubbleProps) {
  const {message, isFirstPerson} = props
  const navigation = useNavigation<Navigation>()
  const {PrimaryColor} = useTheme()
  const {width} = useWindowDimensions()
  const {text, meta = {}} = message
  const {icon, linesOf} = kinds[meta.templateType ?? ''] ?? other
  const lines = linesOf?.(meta).filter(([, words]) => words) ?? []

  return (
    <ReadReceipt {...props}>
      <Pressable
        role="link"
        onPress={() => navigation.navigate(MESSAGE_TEMPLATE_DETAIL, {message})}
        style={({pressed}) => [
          styles.card,
          width >= 390 && styles.wide,
          isFirstPerson ? BubbleStyle.own : BubbleStyle.other,
          hasReadReceipt(message) && BubbleStyle.joined,
          pressed && ButtonStyleSheet.pressed,
        ]}
      >
        <View style={styles.head}>
          <Icon of={icon} color={readableOnWhite(PrimaryColor)} />
          <SensitiveText numberOfLines={3} style={styles.title}>
            {text}
          </SensitiveText>
          <Icon of={ArrowRight} size={20} />
        </View>
        {lines.length > 0 && (
          <View style={styles.lines}>
            {lines.map(([lineIcon, words], index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a line is nothing but its place
              <View key={index} style={styles.line}>
                <Icon of={lineIcon} size={20} />
                <SensitiveText style={styles.words}>{words}</SensitiveText>
              </View>
            ))}
          </View>
        )}
      </Pressable>
    </ReadReceipt>
  )
}

const styles = StyleSheet.create({
  card: {
    maxWidth: '100%',
    paddingVertical: 13,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: LightGrey,
  },
  wide: {minWidth: 300},
  head: {flexDirection: 'row', alignItems: 'flex-start', gap: 10},
  title: {flex: 1, ...RowTitle, color: DravonelBlack, textDecorationLine: 'underline'},
  lines: {gap: 4, marginTop: 8},
  line: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 2},
  words: {flexShrink: 1, ...LabelText, color: DravonelBlack},
})
