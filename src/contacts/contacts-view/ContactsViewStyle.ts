/*
 * Holds the styles that ContactsView and ContactsLists share, with column widths taken from the
 * theme's sizes.
 */
import {StyleSheet} from 'react-native'

import {LightGrey, LightGrey2} from '@/core/theme/colors'
import {ContentColumn, PageColumn} from '@/core/theme/sizes'

export const ContactsViewStyle = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  lists: {flex: 1},
  column: ContentColumn,
  list: PageColumn,
  line: {height: 1, backgroundColor: LightGrey2},
})
