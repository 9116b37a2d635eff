import X from 'lucide-react-native/icons/x'
import {StyleSheet} from 'react-native'

import {Header, type HeaderProps} from '@/components/Header'
import {GraphiteGrey, Transparent} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {useCloseModal} from './Modal'

interface Props
  extends Pick<
    HeaderProps,
    | 'title'
    | 'leftTitle'
    | 'leftTitleStyle'
    | 'leftIcon'
    | 'leftOnPress'
    | 'rightTitle'
    | 'rightTitleStyle'
    | 'rightIcon'
    | 'rightOnPress'
    | 'showBottomBorder'
    | 'searchComponent'
  > {
  rightDisabled?: boolean
}

/** The screen header in the shape of a sheet's upper edge, with a way to close unless it is given another. */
export function ModalHeader({
  leftIcon,
  leftOnPress,
  rightTitleStyle,
  rightOnPress,
  rightDisabled = false,
  showBottomBorder = false,
  ...props
}: Props) {
  const translate = useTranslate()
  const close = useCloseModal()
  const closes = !leftIcon && !props.leftTitle
  return (
    <Header
      {...props}
      leftIcon={closes ? X : leftIcon}
      leftOnPress={leftOnPress ?? close}
      leftLabel={closes ? translate('GENERIC_CLOSE') : undefined}
      rightTitleStyle={[rightTitleStyle, rightDisabled && styles.disabled]}
      rightOnPress={rightDisabled ? undefined : rightOnPress}
      showBottomBorder={showBottomBorder}
      customStyle={[styles.header, props.searchComponent && styles.withSearch]}
    />
  )
}

const styles = StyleSheet.create({
  disabled: {color: GraphiteGrey},
  header: {
    minHeight: 56,
    marginTop: 0,
    paddingTop: 4,
    borderTopWidth: 1,
    borderTopColor: Transparent,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
  },
  withSearch: {minHeight: 116},
})
