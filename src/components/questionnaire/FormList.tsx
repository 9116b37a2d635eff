import {LegendList, type LegendListRef} from '@legendapp/list/react-native'
import {type ReactNode, type RefObject, useRef} from 'react'
import {StyleSheet, View} from 'react-native'

import {listKeyboard} from '@/components/list-keyboard'
import {sortRows, useSortedRows} from '@/components/sort-rows'
import {type FormItem, keyExtractor} from './form-items'

interface Props {
  items: FormItem[]
  renderItem: (item: FormItem) => ReactNode
  /** What the rows show beside their items. */
  extraData?: unknown
  /** Opens with the last item in view, and follows new ones. */
  startsAtEnd?: boolean
  /** Opens with this item in view instead. */
  startsAt?: number
  ref?: RefObject<LegendListRef | null>
}

/** A form as a conversation. Only the part in view is drawn, so that its length doesn't matter. */
export function FormList({
  items,
  renderItem,
  extraData,
  startsAtEnd = false,
  startsAt,
  ref,
}: Props) {
  const ownRef = useRef<LegendListRef>(null)
  const list = ref ?? ownRef
  return (
    <LegendList
      ref={list}
      data={items}
      keyExtractor={keyExtractor}
      extraData={extraData}
      renderItem={({item}) => <View style={styles.row}>{renderItem(item)}</View>}
      onReady={() => list.current && sortRows(list.current)}
      {...useSortedRows(list)}
      alignItemsAtEnd={startsAtEnd}
      initialScrollAtEnd={startsAtEnd && startsAt === undefined}
      initialScrollIndex={startsAt === undefined ? undefined : {index: startsAt, viewPosition: 1}}
      maintainScrollAtEnd={startsAtEnd}
      estimatedItemSize={140}
      recycleItems
      {...listKeyboard}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  )
}

/** In a wide window the form keeps to the column's middle. */
export const FormWidth = {alignSelf: 'center', width: '100%', maxWidth: 666} as const

const styles = StyleSheet.create({
  list: {flex: 1},
  content: {paddingVertical: 10},
  row: {...FormWidth, paddingVertical: 10, paddingHorizontal: 13},
})
