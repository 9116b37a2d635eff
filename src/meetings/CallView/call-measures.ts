import {initialWindowMetrics} from 'react-native-safe-area-context'

import {isIphoneWithNotch, isWeb} from '@/core/device/platform'

/** What phones show at the window's edges. */
export const PhonesTopBar = initialWindowMetrics?.insets.top ?? 0
const phonesOwnBar = initialWindowMetrics?.insets.bottom ?? 0

/** From the window's lower edge to the round buttons, and to what must stay clear of them. */
export const ButtonsBottom = isWeb ? 28 : Math.max(28, phonesOwnBar + 14)
export const ButtonsTop = ButtonsBottom + 56
/** Of a name that stands above the buttons. */
export const NameTop = ButtonsTop + 10 + 32

/** Of the buttons in the upper corners, and of the banners. */
export const CornerTop = Math.max(isIphoneWithNotch() ? 54 : 32, PhonesTopBar + 4)

const fade = (from: string, to: string) => {
  const gradient = `linear-gradient(${from}, ${to})`
  return isWeb ? {backgroundImage: gradient} : {experimental_backgroundImage: gradient}
}
export const FadeDown = fade('rgba(0, 0, 0, 0.5)', 'rgba(0, 0, 0, 0)')
export const FadeUp = fade('rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.6)')
