import type {ReactElement} from 'react'
import type {Insets, StyleProp, TextStyle} from 'react-native'
import {Touchable} from '@/components/controls/Touchable'
import {SensitiveText} from '@/components/SensitiveText'
import {zuvoTestId} from '@/components/zuvo-test-id'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {HeaderStyle as styles} from './HeaderStyle'
import type {HeaderIcon} from './useHeader'

interface Props {
  testID: string
  icon?: HeaderIcon
  title?: string | ReactElement
  titleStyle?: StyleProp<TextStyle>
  label?: string
  disabled?: boolean
  hitSlop: Insets
  onPress?: () => void
}

export function HeaderButton({testID, icon: Icon, title, titleStyle, label, ...props}: Props) {
  const color = readableOnWhite(useTheme().PrimaryColor)
  return (
    <Touchable
      {...zuvoTestId(testID)}
      {...props}
      aria-label={!Icon && typeof title === 'string' ? title : label}
      style={styles.button}
    >
      {Icon ? (
        <Icon color={color} size={24} strokeWidth={1.9} />
      ) : typeof title === 'string' ? (
        <SensitiveText
          numberOfLines={1}
          style={[styles.buttonText, titleStyle, props.disabled && styles.disabled]}
        >
          {title}
        </SensitiveText>
      ) : (
        title
      )}
    </Touchable>
  )
}
