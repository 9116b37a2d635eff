/*
 * Renders the right end of the header: up to two buttons, or an empty placeholder when rightIcon,
 * rightTitle and rightSecondIcon are all missing. The main button's press comes in as onPress;
 * rightOnPress and actionSheetItems are accepted with the other props but not read here.
 */
import {View} from 'react-native'

import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {HeaderButton} from './HeaderButton'
import {HeaderStyle as styles} from './HeaderStyle'
import type {HeaderProps} from './useHeader'

interface Props extends HeaderProps {
  onPress?: () => void
}

export function HeaderRight({onPress, ...props}: Props) {
  // The theme is read before the early return, since hooks have to run in the same order on every
  // render.
  const color = readableOnWhite(useTheme().PrimaryColor)
  const {rightIcon, rightTitle, rightSecondIcon, showOrgSwitcher} = props
  if (!rightIcon && !rightTitle && !rightSecondIcon) {
    // An empty side starts from a basis of 60, or 74 with showOrgSwitcher, and may shrink to
    // nothing for a long title.
    return <View style={[styles.free, showOrgSwitcher && styles.freeBesideBadge]} />
  }

  return (
    <View
      style={[
        styles.side,
        styles.right,
        showOrgSwitcher && styles.badgeWidth,
        props.title ? styles.besideTitle : styles.withoutTitle,
      ]}
    >
      {rightSecondIcon && (
        <HeaderButton
          testID="headerRightButton2"
          icon={rightSecondIcon}
          label={props.rightSecondLabel}
          hitSlop={{top: 20, bottom: 20, left: 10, right: 10}}
          onPress={props.rightSecondOnPress}
        />
      )}
      {(rightIcon || rightTitle) && (
        <HeaderButton
          // "Next" that becomes "Share" is another button, which a second press must not reach.
          key={rightTitle}
          testID="headerRightButton1"
          icon={rightIcon}
          title={rightTitle}
          titleStyle={[styles.rightText, {color}, props.rightTitleStyle]}
          label={props.rightLabel}
          disabled={props.rightDisabled}
          hitSlop={{top: 20, bottom: 20, left: 15, right: 15}}
          onPress={onPress}
        />
      )}
    </View>
  )
}
