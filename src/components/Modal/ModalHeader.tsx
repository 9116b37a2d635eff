import X from 'lucide-react-native/icons/x'
import {StyleSheet} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {Header, type HeaderProps} from '@/components/Header'
import {Transparent} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {useCloseModal} from './Modal'

type Props = Pick<
  HeaderProps,
  | 'title'
  | 'leftIcon'
  | 'leftOnPress'
  | 'rightTitle'
  | 'rightOnPress'
  | 'rightDisabled'
  | 'showBottomBorder'
  | 'searchComponent'
>

/** Grey, unlike a way on or back. */
const CloseIcon = () => <Icon of={X} />

/** The screen header in the shape of a sheet's upper edge, with a way to close unless it is given another. */
export function ModalHeader({leftIcon, leftOnPress, showBottomBorder = false, ...props}: Props) {
  const translate = useTranslate()
  const close = useCloseModal()
  return (
    <Header
      {...props}
      leftIcon={leftIcon ?? CloseIcon}
      leftOnPress={leftOnPress ?? close}
      leftLabel={leftIcon ? undefined : translate('GENERIC_CLOSE')}
      showBottomBorder={showBottomBorder}
      customStyle={[styles.header, props.searchComponent && styles.withSearch]}
    />
  )
}

const styles = StyleSheet.create({
  header: {
    minHeight: 56,
    paddingTop: 4,
    borderTopWidth: 1,
    borderTopColor: Transparent,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
  },
  withSearch: {minHeight: 116},
})
