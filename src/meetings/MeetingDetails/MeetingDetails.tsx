/*
 * Draws a meeting as a column of rows: title and date, the link with its share buttons, and the
 * people if there are guests. useMeetingDetails supplies the date, the handlers and the conditions
 * for the buttons, while names and layout are dealt with here. What comes of a handler doesn't
 * return through its result but as a system message, for which the banners stand under the header.
 */
import CalendarClock from 'lucide-react-native/icons/calendar-clock'
import Link from 'lucide-react-native/icons/link'
import Users from 'lucide-react-native/icons/users'
import type {ReactNode} from 'react'
import {ScrollView, StatusBar, StyleSheet, View} from 'react-native'
import {Button} from '@/components/controls/Button'
import {Icon, type IconShape} from '@/components/controls/Icon'
import {Header, ThemedBackIcon} from '@/components/Header'
import {SensitiveText} from '@/components/SensitiveText'
import {useArrivingFocus} from '@/components/useArrivingFocus'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import {formatToFullName} from '@/core/text/person-names'
import {DravonelBlack, GraphiteGrey, LightGrey, LightGrey2, RedStrong} from '@/core/theme/colors'
import {NoOutlineInWeb, PageColumn} from '@/core/theme/sizes'
import {BodyText, DialogTitle, StrongText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {formatParticipantName} from '@/meetings/meeting-facts'
import {MeetingDetailsBanners} from './MeetingDetailsBanners'
import {type MeetingDetailsProps, useMeetingDetails} from './useMeetingDetails'

/**
 * Applies to the organizer's name alone. Phones and mobile browsers cut it at 17, while in a
 * desktop browser the limit is infinite, so that no name exceeds it.
 */
const longestOwner = isWeb && !isMobileWeb ? Number.POSITIVE_INFINITY : 17

/**
 * A name of 17 stays whole. One of 18 loses its last character and gains three dots, which makes
 * it 20 long. Lengths are counted in UTF-16 units, so most emoji count as two or more.
 */
const shorten = (name: string) =>
  name.length > longestOwner ? `${name.slice(0, longestOwner)}...` : name

/** When a meeting is, who takes part, and the ways to invite further people. */
export function MeetingDetails(props: MeetingDetailsProps) {
  const {
    formattedDate,
    confirmationEnabled,
    showDeleteButton,
    handleClose,
    handleRemoveMeeting,
    handleShareLink,
    handleWhatsAppShare,
  } = useMeetingDetails(props)
  const {meeting} = props
  const translate = useTranslate()
  // Guests without a name are dropped, because the empty array in their place flattens to nothing.
  // Of three guests with one nameless, two remain, and the heading below counts three people, the
  // organizer included. The same list decides whether the row of people and the WhatsApp button
  // appear.
  const guests = (meeting.guests ?? []).flatMap(guest => formatParticipantName(guest) || [])
  // Without an owner both names are empty strings, so the formatter still gets two strings.
  const {firstName = '', lastName = ''} = meeting.owner ?? {}

  // Sharing the link is the primary button as long as there are no guests, and turns grey with the
  // first one. The WhatsApp button needs a guest as well as confirmationEnabled. useArrivingFocus
  // is a hook called within the tree, so the first row must not become conditional. Guests are
  // keyed by their index, which is enough for plain texts that keep no state of their own.
  return (
    <View style={styles.panel}>
      {/* It also lies over a call, which is dark. */}
      <StatusBar barStyle="dark-content" />
      <Header
        leftIcon={ThemedBackIcon}
        leftOnPress={handleClose}
        rightTitle={showDeleteButton ? translate('SCHEDULED_MEETINGS_DELETE_MEETING') : undefined}
        rightTitleStyle={styles.delete}
        rightOnPress={handleRemoveMeeting}
      />
      <MeetingDetailsBanners />
      <ScrollView contentContainerStyle={PageColumn}>
        <Row icon={CalendarClock}>
          <SensitiveText {...useArrivingFocus()} role="heading" style={styles.title}>
            {meeting.title}
          </SensitiveText>
          <SensitiveText style={[styles.text, styles.quiet]}>{formattedDate}</SensitiveText>
        </Row>
        <Row icon={Link}>
          <SensitiveText role="heading" style={styles.subtitle}>
            {translate('MEETING_LINK')}
          </SensitiveText>
          <SensitiveText selectable style={[styles.text, styles.quiet]}>
            {meeting.link}
          </SensitiveText>
          <View style={styles.buttons}>
            <Button
              text={translate('MEETING_SHARE')}
              size="small"
              buttonStyle={guests.length ? 'grey' : 'primary-color'}
              onPress={handleShareLink}
            />
            {confirmationEnabled && guests.length > 0 && (
              <Button
                text={translate('MEETING_SHARE_WHATSAPP')}
                size="small"
                buttonStyle="primary-color"
                onPress={handleWhatsAppShare}
              />
            )}
          </View>
        </Row>
        {guests.length > 0 && (
          <Row icon={Users}>
            <SensitiveText role="heading" style={styles.subtitle}>
              {translate('MEETING_PARTICIPANTS', {participantsNumber: guests.length + 1})}
            </SensitiveText>
            <SensitiveText style={[styles.text, styles.person]}>
              {shorten(formatToFullName(firstName, lastName))}{' '}
              <SensitiveText style={styles.quiet}>
                ({translate('SCHEDULED_MEETINGS_PARTICIPANT_STATUS_ORGANIZER')})
              </SensitiveText>
            </SensitiveText>
            {guests.map((name, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: two guests may have the same name
              <SensitiveText key={index} style={[styles.text, styles.person]}>
                {name}
              </SensitiveText>
            ))}
          </Row>
        )}
      </ScrollView>
    </View>
  )
}

interface RowProps {
  icon: IconShape
  children: ReactNode
}

/**
 * The icon is hidden from screen readers, as the heading beside it already says what the row is
 * about. The content takes the remaining width, so that long titles and links wrap. Although Row
 * is defined below MeetingDetails, it exists by the time that is drawn, since the module has then
 * been loaded to its end.
 */
const Row = ({icon, children}: RowProps) => (
  <View style={styles.row}>
    <Icon of={icon} aria-hidden />
    <View style={styles.content}>{children}</View>
  </View>
)

/**
 * In the arrays above, text comes before quiet because later styles win: the other way round, the
 * black of text would cover the grey. The title is what receives the focus on arrival, which is
 * why the style against the browser's outline belongs to it alone.
 */
const styles = StyleSheet.create({
  panel: {flex: 1, backgroundColor: LightGrey},
  delete: {color: RedStrong},
  row: {
    flexDirection: 'row',
    gap: 16,
    padding: 20,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
  },
  content: {flex: 1},
  title: {...DialogTitle, ...NoOutlineInWeb, color: DravonelBlack},
  subtitle: {...StrongText, color: DravonelBlack},
  text: {...BodyText, color: DravonelBlack},
  quiet: {color: GraphiteGrey},
  person: {marginTop: 8},
  buttons: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12},
})
