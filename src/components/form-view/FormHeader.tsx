import X from 'lucide-react-native/icons/x'
import type {StyleProp, ViewStyle} from 'react-native'

import {Header, ThemedBackIcon} from '@/components/Header'
import {DravonelBlack} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'

interface FormHeaderProps {
  title?: string
  leftTitle?: string
  rightTitle?: string
  onBack?: () => void
  onCancel?: () => void
  style?: StyleProp<ViewStyle>
  showBottomBorder?: boolean
}

export const FormHeader = ({
  title = '',
  leftTitle = '',
  rightTitle,
  onBack,
  onCancel,
  style,
  showBottomBorder = true,
}: FormHeaderProps) => (
  <Header
    title={title}
    leftTitle={leftTitle}
    leftIcon={onBack && !leftTitle ? ThemedBackIcon : undefined}
    leftOnPress={onBack}
    rightTitle={rightTitle}
    rightTitleStyle={{color: DravonelBlack}}
    rightIcon={onCancel && !rightTitle ? X : undefined}
    rightLabel={useTranslate()('GENERIC_CLOSE')}
    rightOnPress={onCancel}
    customStyle={style}
    showBottomBorder={showBottomBorder}
  />
)
