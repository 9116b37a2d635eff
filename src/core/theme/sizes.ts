import {
  isAndroid,
  isIOS,
  isIphoneWithNotch,
  isMobileOrTabletWeb,
  isNative,
  isWeb,
} from '@/core/device/platform'
import {DravonelWhite, LightGrey2} from './colors'

// Fixed when the app loads, in points.
const hasNotch = isIphoneWithNotch()

const byPlatform = (notchedIphone: number, iphone: number, android: number, web: number) => {
  if (isIOS) return hasNotch ? notchedIphone : iphone
  return isAndroid ? android : web
}

export const SideMargin = 20
export const ContentMaxWidth = 960
/** In a wide window, the ground shows beside it. */
export const ContentColumn = {
  alignSelf: 'center',
  width: '100%',
  maxWidth: ContentMaxWidth,
} as const
/** White between two lines, which lie outside of a narrow window. */
export const WhiteColumn = {
  ...ContentColumn,
  backgroundColor: DravonelWhite,
  boxShadow: `-1px 0 ${LightGrey2}, 1px 0 ${LightGrey2}`,
} as const
/** The same, down to the window's foot. */
export const PageColumn = {...WhiteColumn, flexGrow: 1} as const

export const HeaderHeight = byPlatform(86, 70, 80, 80)
export const HeaderPaddingTop = byPlatform(42, 18, 27.5, 0)
export const HeaderPaddingTopWithSearchBar = byPlatform(41, 22, 30.5, 0)
/** The header and the banners lie above what scrolls beneath them. */
export const HeaderZIndex = 200

export const LargeSpinner = 36
export const AnimationDuration = 200
export const ModalListBottomMargin = 200

export const InputBottomPaddingAboveTabBar = 18
export const InputBottomPaddingNoTabBar = 10

export const MessageBorderRadius = 20
export const MessageTopBottomPadding = 8

/** For an element that shows its focus in another way. */
export const NoOutlineInWeb = isWeb ? {outlineStyle: 'none' as never} : {}

/** The least height of something to press: a finger needs more room than a pointer. */
export const pressableHeight = (height: number) =>
  isNative || isMobileOrTabletWeb ? Math.max(44, height) : height
