/*
 * Draws one button of the header, either as an icon or as words. An icon takes precedence: when
 * both are given, the title isn't shown. The visible form also decides the accessible name, which
 * is the label for an icon and the title for words.
 */
import type {Insets, StyleProp, TextStyle} from 'react-native'
import {Icon, type IconShape} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {SensitiveText} from '@/components/SensitiveText'
import {zuvoTestId} from '@/components/zuvo-test-id'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {HeaderStyle as styles} from './HeaderStyle'
import {useIsNarrow} from './useIsNarrow'

interface Props {
  testID: string
  icon?: IconShape
  title?: string
  titleStyle?: StyleProp<TextStyle>
  /**
   * Matters only beside an icon. An icon without a label leaves the button without a name for
   * screen readers.
   */
  label?: string
  disabled?: boolean
  hitSlop: Insets
  onPress?: () => void
}

/**
 * What remains in the props, namely disabled, hitSlop and onPress, goes to the touchable as it is.
 */
export function HeaderButton({testID, icon, title, titleStyle, label, ...props}: Props) {
  // Used for the icon only. The workspace's primary colour may be too pale for a white bar, so it
  // goes through the contrast helper first.
  const color = readableOnWhite(useTheme().PrimaryColor)
  const isNarrow = useIsNarrow()
  return (
    <Touchable
      {...zuvoTestId(testID)}
      {...props}
      aria-label={icon ? label : title}
      style={styles.button}
    >
      {icon ? (
        <Icon of={icon} color={color} />
      ) : (
        <SensitiveText
          numberOfLines={2}
          style={[
            styles.buttonText,
            isNarrow && styles.small,
            titleStyle,
            props.disabled && styles.disabled,
          ]}
        >
          {title}
        </SensitiveText>
      )}
    </Touchable>
  )
}
