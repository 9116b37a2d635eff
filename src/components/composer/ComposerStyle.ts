import {StyleSheet} from 'react-native'

import {isNative, isWeb} from '@/core/device/platform'
import {
  Cerulean,
  DravonelBlack,
  DravonelWhite,
  LightGrey,
  LightGrey2,
  Transparent,
} from '@/core/theme/colors'
import {InputBottomPaddingAboveTabBar, InputBottomPaddingNoTabBar} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'

/**
 * Unlike a padding, a border doesn't scroll with the text: whole lines stay visible. Without a height of its own, the field
 * has two of them, however large people read.
 */
const edgesForLongTexts = {
  paddingVertical: 0,
  borderColor: Transparent,
  borderTopWidth: 11,
  borderBottomWidth: 11,
  outlineOffset: -2,
}

/** Browsers draw a ring around the field in which one writes, phones don't. */
const phoneEdge = {paddingVertical: 7, borderWidth: 1, borderColor: LightGrey}

export const ComposerStyle = StyleSheet.create({
  bar: {
    paddingTop: 8,
    paddingRight: 13,
    paddingBottom: isWeb ? InputBottomPaddingNoTabBar : InputBottomPaddingAboveTabBar,
    borderTopWidth: 1,
    borderTopColor: LightGrey2,
  },
  /** Of the window, or above the keyboard. */
  atBottom: {paddingBottom: InputBottomPaddingNoTabBar},
  alone: {paddingLeft: 13},
  line: {flexDirection: 'row', alignItems: 'flex-end'},
  /** Higher than its place, for the finger. */
  leftButton: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 45,
    height: 44,
    marginVertical: -2,
    // The window's edge is too near for a ring around it.
    outlineOffset: -2,
  },
  field: {
    flex: 1,
    minHeight: 40,
    maxHeight: 200,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: LightGrey,
    ...BodyText,
    color: DravonelBlack,
    ...(isWeb ? edgesForLongTexts : phoneEdge),
  },
  focused: {backgroundColor: DravonelWhite, ...(isNative && {borderColor: Cerulean})},
  resting: {opacity: 0.4, outlineWidth: 0},
})
