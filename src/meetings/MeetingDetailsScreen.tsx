/*
 * Shows one meeting by the id in the route, or what stands in its place until there is one.
 * usePollForMeetingData gives the meeting and its state, and each render picks one view from them,
 * so the screen keeps no state itself. The header with the way back is drawn here for the
 * substitute views alone; MeetingDetails takes over the whole screen.
 */
import {StyleSheet, View} from 'react-native'

import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, DravonelWhite} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {openTab} from '@/navigation/open-tab'
import {
  REPRESENTATIVE_MEETINGS,
  type REPRESENTATIVE_MEETINGS_DETAILS,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {MeetingDetails} from './MeetingDetails'
import {usePollForMeetingData} from './usePollForMeetingData'

export function MeetingDetailsScreen({
  navigation,
  route,
}: ScreenProps<typeof REPRESENTATIVE_MEETINGS_DETAILS>) {
  const {meeting, hasFailed, isDeleted, load} = usePollForMeetingData(route.params?.meetingId)
  const translate = useTranslate()
  // isDeleted outranks a meeting that is still held: a deleted one gives the notice below, even
  // with its data at hand.
  if (meeting && !isDeleted) return <MeetingDetails meeting={meeting} />
  return (
    <View style={styles.screen}>
      <Header
        leftIcon={ThemedBackIcon}
        leftOnPress={() => openTab(navigation, REPRESENTATIVE_MEETINGS)}
      />
      {isDeleted ? (
        <SensitiveText role="status" style={styles.text}>
          {translate('SCHEDULED_MEETINGS_EXPIRED_ERROR')}
        </SensitiveText>
      ) : hasFailed ? (
        <TryAgain load={load} />
      ) : (
        <LoadingSpinner />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: DravonelWhite},
  text: {padding: 28, ...BodyText, textAlign: 'center', color: DravonelBlack},
})
