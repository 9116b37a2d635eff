/*
 * Holds the looks of the person rows in one sheet, so that inbox, pickers and plain lists line up.
 * A row is built from the outside in: the ground with its hover and press states, then the
 * picture, the column of texts, and last the date, badge, checkbox or tag at the end. Text styles
 * spread a shared font first and set their colour after it, an order that lets the colour here
 * win. In the name's line only the name may shrink, so a long one is cut while the word for
 * pending stays whole.
 */
import {StyleSheet} from 'react-native'

import {DravonelBlack, GraphiteGrey, Grey, HummingBird} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {NoteText, RowTitle, SmallLabel} from '@/core/theme/text'

/**
 * Two styles below share this object, so a change here alters both. The radius is half of the
 * least height, which gives a tag of one line round ends: 12 for 24. The const assertion keeps
 * words such as "flex-start" as literal types, which the style sheet asks for.
 */
const tag = {
  alignSelf: 'flex-start',
  minHeight: 24,
  justifyContent: 'center',
  paddingHorizontal: 10,
  borderRadius: 12,
} as const

/** Shared by all rows that show a person. */
export const ContactItemStyle = StyleSheet.create({
  contentContainer: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: SideMargin,
    outlineOffset: -2,
    transitionProperty: 'background-color, opacity',
    transitionDuration: '120ms',
  },
  contentIndividual: {alignItems: 'flex-start'},
  contentRepresentative: {alignItems: 'center'},
  requesterContainer: {backgroundColor: HummingBird},
  hovered: {backgroundColor: Grey},
  pressed: {opacity: 0.7},

  picture: {width: 40, height: 40},

  textContainer: {flex: 1, minWidth: 0},
  nameContainer: {flexDirection: 'row', alignItems: 'baseline', gap: 6},
  name: {flexShrink: 1, ...RowTitle, color: DravonelBlack},
  pending: {...NoteText, flexShrink: 0, lineHeight: 22, color: GraphiteGrey},
  nin: {...NoteText, color: DravonelBlack},
  assignedReps: {...NoteText, color: GraphiteGrey},
  unassigned: {...NoteText, color: '#a14a06'},
  customLabel: {...NoteText, color: GraphiteGrey},

  messageContainer: {alignItems: 'flex-end', gap: 6},
  date: {
    fontFamily: 'opensans-semibold',
    fontSize: 13,
    lineHeight: 22,
    color: DravonelBlack,
    textAlign: 'right',
  },
  dateNoBadge: {fontFamily: 'opensans-regular', color: GraphiteGrey},
  messageBadge: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 10,
  },
  messageBadgeNumber: {fontFamily: 'opensans-semibold', fontSize: 12, lineHeight: 16},
  messageBadgeNumber100: {fontSize: 9},

  checkBox: {alignSelf: 'center'},
  /** Small words at the row's end. Whoever uses them gives the ground or the text a colour of the theme. */
  pendingLabelView: tag,
  pendingLabel: {...SmallLabel, color: DravonelBlack},
  connectLabelView: tag,
  connectButton: SmallLabel,
})
