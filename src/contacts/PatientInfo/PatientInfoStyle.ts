/*
 * Styles shared by the patient screen and its sections, which keep to one side margin so that
 * headings, cards and fields line up.
 */
import {StyleSheet} from 'react-native'

import {DravonelBlack, LightGrey, LightGrey2} from '@/core/theme/colors'
import {PageColumn, SideMargin} from '@/core/theme/sizes'
import {GroupTitle, PersonName} from '@/core/theme/text'

/**
 * Order matters around the spreads: what comes after one overrides it. So color wins over
 * GroupTitle and PersonName, and paddingBottom over PageColumn, while a marginTop inside
 * PersonName would win over the one before it.
 */
export const PatientInfoStyle = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  scroll: {flex: 1},
  column: {...PageColumn, paddingBottom: 40},
  name: {
    alignItems: 'center',
    paddingVertical: 24,
    paddingHorizontal: SideMargin,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
  },
  fullName: {
    maxWidth: '100%',
    marginTop: 10,
    ...PersonName,
    textAlign: 'center',
    color: DravonelBlack,
  },
  unassigned: {marginTop: 4},
  heading: {
    marginTop: 32,
    marginBottom: 8,
    paddingHorizontal: SideMargin,
    ...GroupTitle,
    color: DravonelBlack,
  },
  line: {borderBottomWidth: 1, borderBottomColor: LightGrey2},
  cards: {gap: 12, paddingHorizontal: SideMargin},
  inset: {paddingHorizontal: SideMargin},
  end: {marginTop: 24, borderTopWidth: 1, borderTopColor: LightGrey2},
})
