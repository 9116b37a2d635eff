/*
 * Holds the header's sizes and styles. The platform's extra height and the notch are read once,
 * when the module loads, and go into the measures for a header without a search field. measuresOf
 * turns one of the two base measures into minHeight and paddingTop for the current window, while
 * HeaderStyle holds what doesn't depend on it. Its entries are combined in style arrays, where the
 * later one wins: badgeWidth after side raises minWidth from 60 to 74.
 */
import {StyleSheet} from 'react-native'

import {isAndroid, isAndroidWithNotchValue, isIOS} from '@/core/device/platform'
import {
  DravonelBlack,
  DravonelWhite,
  GraphiteGrey,
  LightGrey2,
  Transparent,
} from '@/core/theme/colors'
import {
  HeaderHeight,
  HeaderPaddingTop,
  HeaderPaddingTopWithSearchBar,
  HeaderZIndex,
  NoOutlineInWeb,
} from '@/core/theme/sizes'
import {RowTitle} from '@/core/theme/text'

const heightBeyondHeader = isIOS ? 18 : isAndroid ? 3 : 0
const notch = isAndroidWithNotchValue()

/**
 * The notch is added to both values, so the room below the padding is the same with and without
 * one.
 */
const plain = {
  minHeight: HeaderHeight + heightBeyondHeader + notch,
  paddingTop: HeaderPaddingTop + notch,
}
const withSearch = {minHeight: HeaderHeight + 60, paddingTop: HeaderPaddingTopWithSearchBar}

/** Makes room for a status bar that is higher than usual, and for the content of a low window. */
export const measuresOf = (hasSearch: boolean, safeAreaTop: number, isLow: boolean) => {
  const {minHeight, paddingTop} = hasSearch ? withSearch : plain
  // Only the part of the safe area that paddingTop doesn't cover yet is added. If paddingTop is 20
  // and safeAreaTop 47, missing is 27 and both values grow by 27; with a safeAreaTop of 12 it is
  // 0, so the padding never shrinks.
  const missing = Math.max(0, safeAreaTop - paddingTop)
  // A low window takes 24 off the height alone; taking it off the padding would move the content
  // up into the safe area.
  return {minHeight: minHeight + missing - (isLow ? 24 : 0), paddingTop: paddingTop + missing}
}

const text = {...RowTitle, color: DravonelBlack}
const subtitle = {fontFamily: 'opensans-regular', fontSize: 14, lineHeight: 18, color: GraphiteGrey}

/**
 * The flexShrink of 1e6 in free dwarfs the 1 of middle, so an empty side gives up practically all
 * its width before the title loses any. In subHeaderCount the borderRadius of 9 is half the
 * lineHeight of 18, which rounds the ends fully.
 */
export const HeaderStyle = StyleSheet.create({
  header: {
    width: '100%',
    backgroundColor: DravonelWhite,
    zIndex: HeaderZIndex,
  },
  row: {
    flexGrow: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: 10,
  },
  divider: {height: 1, backgroundColor: LightGrey2},
  noDivider: {backgroundColor: Transparent},
  dividerBelowSearch: {marginTop: 16},

  side: {flexDirection: 'row', alignItems: 'center', minWidth: 60},
  right: {justifyContent: 'flex-end'},
  /** Longer words take a second line rather than the title's room. */
  besideTitle: {maxWidth: '45%'},
  withoutTitle: {maxWidth: '80%'},
  /** On both sides of the title, which keeps it in the middle. */
  badgeWidth: {minWidth: 74},
  /** A title that needs it takes the room of a side without buttons. */
  free: {minWidth: 0, flexBasis: 60, flexShrink: 1e6},
  freeBesideBadge: {flexBasis: 74},
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 44,
    minHeight: 44,
    paddingHorizontal: 9,
  },
  buttonText: {...text, flexShrink: 1},
  small: {fontSize: 15, lineHeight: 20},
  disabled: {color: GraphiteGrey},
  rightText: {textAlign: 'right'},

  middle: {
    ...NoOutlineInWeb,
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  middleLeft: {alignItems: 'flex-start'},
  /** Of the window, however long the words at its sides are. */
  inMiddle: {position: 'absolute', left: 160, right: 160, top: 0, bottom: 0},
  titleButton: {alignItems: 'flex-start', maxWidth: '100%', paddingHorizontal: 8, marginLeft: -9},
  titleRow: {flexDirection: 'row', alignItems: 'center', maxWidth: '100%', gap: 5},
  title: {...text, ...NoOutlineInWeb, textAlign: 'center', flexShrink: 1, minWidth: 0},
  left: {textAlign: 'left'},
  subTitle: {...subtitle, textAlign: 'center', alignSelf: 'stretch'},

  subHeaderContainer: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
  },
  subHeaderCount: {
    flexShrink: 0,
    minWidth: 18,
    paddingHorizontal: 6,
    borderRadius: 9,
    overflow: 'hidden',
    backgroundColor: GraphiteGrey,
    fontFamily: 'opensans-semibold',
    fontSize: 12,
    lineHeight: 18,
    color: DravonelWhite,
    textAlign: 'center',
  },
  subHeaderCountWhen0: {paddingHorizontal: 6},
  subHeaderCountWhenMore: {paddingHorizontal: 4},
  subHeaderWithCount: {...subtitle, flexShrink: 1},
})
