import {StyleSheet, View} from 'react-native'

import {LoadingIndicator} from '@/components/loading/LoadingIndicator'
import type {ScreenProps} from '@/navigation/types'
import {MeetingDetails} from './MeetingDetails'
import {usePollForMeetingData} from './usePollForMeetingData'

export function MeetingDetailsScreen({route}: ScreenProps<{meetingId?: string}>) {
  const meeting = usePollForMeetingData(route.params?.meetingId)
  return (
    <View style={styles.screen}>
      {meeting ? <MeetingDetails meeting={meeting} /> : <LoadingIndicator />}
    </View>
  )
}

const styles = StyleSheet.create({screen: {flex: 1}})
