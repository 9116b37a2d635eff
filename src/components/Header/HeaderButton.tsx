import type {ReactElement} from 'react'
import type {Insets, StyleProp, TextStyle} from 'react-native'
import {Icon, type IconShape} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {SensitiveText} from '@/components/SensitiveText'
import {zuvoTestId} from '@/components/zuvo-test-id'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {HeaderStyle as styles} from './HeaderStyle'

interface Props {
  testID: string
  icon?: IconShape
  title?: string | ReactElement
  titleStyle?: StyleProp<TextStyle>
  label?: string
  disabled?: boolean
  hitSlop: Insets
  onPress?: () => void
}

export function HeaderButton({testID, icon, title, titleStyle, label, ...props}: Props) {
  const color = readableOnWhite(useTheme().PrimaryColor)
  return (
    <Touchable
      {...zuvoTestId(testID)}
      {...props}
      aria-label={!icon && typeof title === 'string' ? title : label}
      style={styles.button}
    >
      {icon ? (
        <Icon of={icon} color={color} />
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
