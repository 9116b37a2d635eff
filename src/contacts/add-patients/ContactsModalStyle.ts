import {StyleSheet} from 'react-native'

import {DravonelBlack} from '@/core/theme/colors'

/** Shared by the dialogs about the phone's address book. */
export const ContactsModalStyle = StyleSheet.create({
  content: {alignItems: 'center', gap: 16},
  title: {
    fontFamily: 'opensans-semibold',
    fontSize: 21,
    lineHeight: 28,
    color: DravonelBlack,
    textAlign: 'center',
  },
  body: {
    maxWidth: 340,
    fontFamily: 'opensans-regular',
    fontSize: 17,
    lineHeight: 24,
    color: DravonelBlack,
    textAlign: 'center',
  },
  button: {alignSelf: 'stretch', marginTop: 8},
})
