/*
 * Fills the left side of the header with the workspace switcher, a button, both or neither. The
 * side is drawn even when empty, so the row keeps its three parts.
 */
import {View} from 'react-native'

import {useTranslate} from '@/core/translate'
import {HeaderButton} from './HeaderButton'
import {HeaderIconBadge} from './HeaderIconBadge'
import {HeaderStyle as styles} from './HeaderStyle'
import {ThemedBackIcon} from './ThemedBackIcon'
import type {HeaderProps} from './useHeader'

export function HeaderLeft(props: HeaderProps) {
  const translate = useTranslate()
  const {showOrgSwitcher, leftIcon, leftTitle} = props
  // The back icon has no words, so it gets a translated name unless the caller gives a label. Any
  // other icon has only the caller's label.
  const back =
    leftIcon === ThemedBackIcon ? translate('LOGIN_PROBLEMS_MODAL_BACK_BUTTON') : undefined

  // The double negation turns an empty title into false. An empty string would otherwise be handed
  // to the view as a child, and React Native allows strings only inside text.
  return (
    <View style={styles.side}>
      {showOrgSwitcher && <HeaderIconBadge />}
      {!!(leftIcon || leftTitle) && (
        <HeaderButton
          testID="headerLeftButton1"
          icon={leftIcon}
          title={leftTitle}
          label={props.leftLabel ?? back}
          hitSlop={{top: 20, bottom: 20, left: 15, right: 15}}
          onPress={props.leftOnPress}
        />
      )}
    </View>
  )
}
