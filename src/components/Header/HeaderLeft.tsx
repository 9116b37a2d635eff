import {View} from 'react-native'

import {useTranslate} from '@/core/translate'
import {HeaderButton} from './HeaderButton'
import {HeaderIconBadge} from './HeaderIconBadge'
import {HeaderStyle as styles} from './HeaderStyle'
import {ThemedBackIcon} from './ThemedBackIcon'
import type {HeaderProps} from './useHeader'

const hitSlop = {top: 20, bottom: 20, left: 15, right: 15}

export function HeaderLeft(props: HeaderProps) {
  const translate = useTranslate()
  const {showOrgSwitcher, leftIcon, leftTitle, leftSecondIcon} = props
  const back =
    leftIcon === ThemedBackIcon ? translate('LOGIN_PROBLEMS_MODAL_BACK_BUTTON') : undefined

  return (
    <View style={styles.side}>
      {showOrgSwitcher && <HeaderIconBadge />}
      {!!(leftIcon || leftTitle) && (
        <HeaderButton
          testID="headerLeftButton1"
          icon={leftIcon}
          title={leftTitle}
          titleStyle={props.leftTitleStyle}
          label={props.leftLabel ?? back}
          hitSlop={hitSlop}
          onPress={props.leftOnPress}
        />
      )}
      {leftSecondIcon && (
        <HeaderButton
          testID="headerLeftButton2"
          icon={leftSecondIcon}
          label={props.leftSecondLabel}
          hitSlop={hitSlop}
          onPress={props.leftSecondOnPress}
        />
      )}
    </View>
  )
}
