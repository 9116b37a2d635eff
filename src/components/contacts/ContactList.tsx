import {LegendList, type LegendListProps, type LegendListRef} from '@legendapp/list/react-native'
import {StyleSheet} from 'react-native'

import {listKeyboard} from '@/components/list-keyboard'
import {useSortedRows} from '@/components/sort-rows'
import {JustMoved, useJustMoved} from '@/components/useJustMoved'
import {useTopOfSearch} from '@/components/useTopOfSearch'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import type {Contact} from '@/state/records/contact'

interface Props
  extends Pick<
    LegendListProps<Contact>,
    | 'renderItem'
    | 'ListHeaderComponent'
    | 'ListEmptyComponent'
    | 'ListFooterComponent'
    | 'ItemSeparatorComponent'
    | 'contentContainerStyle'
  > {
  contacts: Contact[]
  /** By which they were found. */
  search?: string
  /** Whether a choice ends the search. */
  isPicker?: boolean
}

/**
 * People in a list that may hold a whole phone book. React Native's own list can lose count when a row moves to the
 * top, and then draws thousands of them, one batch after the other.
 */
export const ContactList = ({
  contacts,
  search,
  isPicker,
  contentContainerStyle,
  ...props
}: Props) => {
  const list = useTopOfSearch<LegendListRef>(search)
  const {hasJustMoved, onPointerEnter} = useJustMoved(
    contacts.map(({id}) => id),
    search,
    isPicker,
  )
  return (
    <JustMoved value={hasJustMoved}>
      <LegendList
        {...props}
        {...useSortedRows(list)}
        onPointerEnter={onPointerEnter}
        ref={list}
        data={contacts}
        // What is selected, for example: a new function may draw the same people differently.
        extraData={props.renderItem}
        keyExtractor={({id}) => id}
        estimatedItemSize={92}
        style={styles.list}
        contentContainerStyle={[styles.content, contentContainerStyle]}
        ListHeaderComponentStyle={styles.part}
        ListFooterComponentStyle={styles.part}
        {...listKeyboard}
        showsVerticalScrollIndicator={isWeb && !isMobileWeb}
      />
    </JustMoved>
  )
}

// In browsers neither this list nor its parts lay out what they hold as React Native does.
const column = {display: 'flex', flexDirection: 'column'} as const

const styles = StyleSheet.create({
  list: {flex: 1, width: '100%'},
  /** This list centres no column by its `alignSelf`. Phones draw one with such margins only as wide as its words. */
  content: {...column, width: '100%', marginLeft: 'auto', marginRight: 'auto'},
  part: column,
})
