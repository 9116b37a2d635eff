import type {DimensionValue} from 'react-native'
import {initialWindowMetrics} from 'react-native-safe-area-context'

import {isWeb} from '@/core/device/platform'

/** What the phone's own bar covers at the lower edge, for what lies over the whole window. */
export const SafeAreaBottom = (
  isWeb ? 'env(safe-area-inset-bottom)' : (initialWindowMetrics?.insets.bottom ?? 0)
) as DimensionValue

export const SafeAreaTop = initialWindowMetrics?.insets.top ?? 0
