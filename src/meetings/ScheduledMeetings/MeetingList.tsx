/*
 * Lists meetings under headers for their days and opens the one pressed. The items arrive ready
 * and in order; useJustMoved gets their keys on each render, and open asks it before a press gets
 * through to the parent. Dividers and meetings share one flat list, so both take part in the keys
 * and the separators.
 */
import type {Ref} from 'react'
import {FlatList, StyleSheet, View} from 'react-native'

import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {useJustMoved} from '@/components/useJustMoved'
import {LightGrey2} from '@/core/theme/colors'
import {SectionHeader} from '../SectionHeader'
import type {MeetingListItem} from './list-items'
import {MeetingItem} from './MeetingItem'

interface Props {
  meetingItems: MeetingListItem[]
  onPress: (meeting: Meeting) => void
  /** What the tutorial points at. */
  listRef: Ref<View>
  firstMeetingRef: Ref<View>
}

export function MeetingList({meetingItems, onPress, listRef, firstMeetingRef}: Props) {
  const {hasJustMoved} = useJustMoved(meetingItems.map(({listKey}) => listKey))
  // Nobody may get into another patient's call.
  const open = (meeting: Meeting) => {
    // The hook knows the items by listKey, so a meeting's listKey must equal its id for this
    // question to find it. A press on a row that has just moved is dropped, not delayed.
    if (!hasJustMoved(meeting.id ?? '')) onPress(meeting)
  }
  return (
    <View ref={listRef} style={styles.list}>
      <FlatList
        data={meetingItems}
        keyExtractor={({listKey}) => listKey}
        ItemSeparatorComponent={ListSeparator}
        renderItem={({item, index}) =>
          item.type === 'divider' ? (
            <SectionHeader text={item.displayDate} />
          ) : (
            // The first item is always the first day's divider.
            <View ref={index === 1 ? firstMeetingRef : undefined}>
              <MeetingItem meeting={item.meeting} onPress={open} />
            </View>
          )
        }
      />
    </View>
  )
}

const ListSeparator = () => <View style={styles.separator} />

const styles = StyleSheet.create({
  list: {flex: 1},
  separator: {height: 1, backgroundColor: LightGrey2},
})
