import ArrowLeft from 'lucide-react-native/icons/arrow-left'

import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'

export const ThemedBackIcon = () => (
  <ArrowLeft size={24} strokeWidth={1.9} color={readableOnWhite(useTheme().PrimaryColor)} />
)
