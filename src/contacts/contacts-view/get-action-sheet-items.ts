/*
 * Builds the entries of the header's menu around the given navigation. Two of them lead to a
 * screen when pressed, and the last has no onPress because it leads nowhere.
 */
import type {HeaderActionSheetItem} from '@/components/Header'
import {REPRESENTATIVES_ADD_PATIENTS, REPRESENTATIVES_BROADCAST} from '@/navigation/route-names'
import type {NavigateOnly} from '@/navigation/types'

/** What the header's button offers. */
export const getActionSheetItems = (navigation: NavigateOnly): HeaderActionSheetItem[] => [
  {
    id: 'import-contacts',
    translation: 'CONTACT_LIST_ACTION_SHEET_TITLE_ADD_AAPPAA',
    onPress: () => navigation.navigate(REPRESENTATIVES_ADD_PATIENTS),
  },
  {
    id: 'broadcast',
    translation: 'BROADCAST_MESSAGE',
    onPress: () => navigation.navigate(REPRESENTATIVES_BROADCAST),
  },
  {id: 'cancel', translation: 'GENERIC_CANCEL'},
]
