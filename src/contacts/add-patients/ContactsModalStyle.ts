import {StyleSheet} from 'react-native'

import {DravonelBlack} from '@/core/theme/colors'
import {BodyText, DialogTitle} from '@/core/theme/text'

/** Shared by the dialogs about the phone's address book. */
export const ContactsModalStyle = StyleSheet.create({
  content: {alignItems: 'center', gap: 16},
  title: {...DialogTitle, color: DravonelBlack, textAlign: 'center'},
  body: {maxWidth: 340, ...BodyText, color: DravonelBlack, textAlign: 'center'},
  button: {alignSelf: 'stretch', marginTop: 8},
})
