import {StyleSheet} from 'react-native'

import {DravonelWhite, LightGrey, LightGrey2} from '@/core/theme/colors'
import {ContentColumn} from '@/core/theme/sizes'

export const ContactsViewStyle = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  lists: {flex: 1},
  column: ContentColumn,
  list: {...ContentColumn, flexGrow: 1, backgroundColor: DravonelWhite},
  line: {height: 1, backgroundColor: LightGrey2},
})
