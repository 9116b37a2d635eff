import ChevronRight from 'lucide-react-native/icons/chevron-right'
import UserPlus from 'lucide-react-native/icons/user-plus'
import {View} from 'react-native'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, Grey} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {SideMargin} from '@/core/theme/sizes'
import {useTheme} from '@/core/theme/ThemeProvider'
import {RowTitle} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'

interface Props {
  disabled: boolean
  onPress: () => void
}

/** Leads to somebody whom the workspace doesn't know yet. */
export function AddByPhoneNumberItem({disabled, onPress}: Props) {
  const styles = useStyles()
  const {PrimaryColor} = useTheme()
  return (
    <Pressable
      disabled={disabled}
      onPress={onPress}
      style={({hovered, pressed}) => [
        styles.row,
        hovered && styles.hovered,
        pressed && ButtonStyleSheet.pressed,
        disabled && styles.disabled,
      ]}
    >
      <View style={styles.tile}>
        <Icon of={UserPlus} size={20} color={readableOnWhite(PrimaryColor)} />
      </View>
      <SensitiveText style={styles.text}>
        {useTranslate()('MEETING_BUTTON_ADD_PATIENT')}
      </SensitiveText>
      <Icon of={ChevronRight} size={20} />
    </Pressable>
  )
}

const useStyles = themedStyles(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: SideMargin,
    outlineOffset: -2,
  },
  hovered: {backgroundColor: Grey},
  disabled: {opacity: 0.5},
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: theme.LighterColor2,
  },
  text: {flex: 1, ...RowTitle, color: DravonelBlack},
}))
