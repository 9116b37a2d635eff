import {StyleSheet} from 'react-native'

import {DravonelWhite, LightGrey, LightGrey2} from '@/core/theme/colors'

/** In a wide window, the grey ground shows beside it. */
const column = {alignSelf: 'center', width: '100%', maxWidth: 960} as const

export const ContactsViewStyle = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  lists: {flex: 1},
  column,
  list: {...column, flexGrow: 1, backgroundColor: DravonelWhite},
  line: {height: 1, backgroundColor: LightGrey2},
})
