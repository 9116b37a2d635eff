import {StyleSheet, View} from 'react-native'

import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {DravonelWhite} from '@/core/theme/colors'
import {openTab} from '@/navigation/open-tab'
import {REPRESENTATIVE_MEETINGS} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {MeetingDetails} from './MeetingDetails'
import {usePollForMeetingData} from './usePollForMeetingData'

export function MeetingDetailsScreen({navigation, route}: ScreenProps<{meetingId?: string}>) {
  const {meeting, hasFailed, load} = usePollForMeetingData(route.params?.meetingId)
  if (meeting) return <MeetingDetails meeting={meeting} />
  return (
    <View style={styles.screen}>
      {/* A link may lead to an appointment that was deleted. */}
      <Header
        leftIcon={ThemedBackIcon}
        leftOnPress={() => openTab(navigation, REPRESENTATIVE_MEETINGS)}
      />
      {hasFailed ? <TryAgain load={load} /> : <LoadingSpinner />}
    </View>
  )
}

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: DravonelWhite}})
