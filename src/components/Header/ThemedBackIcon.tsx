/*
 * Draws a left arrow in the theme's PrimaryColor, passed through readableOnWhite first.
 */
import ArrowLeft from 'lucide-react-native/icons/arrow-left'

import {Icon} from '@/components/controls/Icon'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'

export const ThemedBackIcon = () => (
  <Icon of={ArrowLeft} color={readableOnWhite(useTheme().PrimaryColor)} />
)
